export default {
  './YelfoApp': () => import('./YelfoApp'),
  './OutboundCall': () => import('./OutboundCall'),
  './HistoryCall': () => import('./HistoryCall'),
  './HotlineCallScreen': () => import('./HotlineCallScreen'),
  './NotifyHotlineCall': () => import('./NotifyHotlineCall'),
  './HotlineList': () => import('./HotlineList'),
}
