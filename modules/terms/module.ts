export default { './Main': () => import('./Terms') }
