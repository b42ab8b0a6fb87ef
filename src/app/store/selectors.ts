/** The selectors that downloaded feature modules are given. */
export { getMapState } from '@/features/campaigns/state/mapSelector'
export { createDeepEqualSelector, getCustomerInformation } from '@/foundation/store/selectors'
