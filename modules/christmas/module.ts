export default { './Main': () => import('./Game') }
