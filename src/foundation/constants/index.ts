/**
 * The fixed tables as features reach them. Library modules import the single files instead, since this index
 * also loads the storage and the theme.
 */
export * from '@/foundation/storage/items'
export { IMAGES } from '@/foundation/theme/images'
export { API_CONST } from './api'
export { constants } from './app'
export * as ENUM from './enum'
export * from './enum'
export { ModulesApp, portsModule } from './moduleApps'
export { CONST_STORAGE } from './storageKeys'
