export default { './CustomerFeedback': () => import('./CustomerFeedback') }
