/**
 * All fixed tables in one place, for features and feature modules. Library code imports the single files, since this one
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
