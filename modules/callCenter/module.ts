export default { './HotlineList': () => import('./HotlineList') }
