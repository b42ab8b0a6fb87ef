export default {
  './HotlineList': () => import('./HotlineList'),
  './OutboundCall': () => import('./OutboundCall'),
  './NotifyHotlineCall': () => import('./NotifyHotlineCall'),
}
