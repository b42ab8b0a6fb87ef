export default { './NearbyStore': () => import('./NearbyStore') }
