export * as storage from './items'
