export default { './Guarantee': () => import('./Guarantee') }
