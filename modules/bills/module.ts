export default { './Main': () => import('./BillPayment') }
