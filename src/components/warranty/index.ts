/** What feature modules draw warranties with; they are given this module whole. */
export * from './products'
export * from './repairs'
export * from './results'
