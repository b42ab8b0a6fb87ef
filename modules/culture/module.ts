export default { './CultureKRV': () => import('./Culture') }
