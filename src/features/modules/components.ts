/** The component library as feature modules receive it, with the members that ask the back-end themselves. */

// biome-ignore-start lint/style/noRestrictedImports: modules choose from all of these while they run
export * from '@/components'
export { ModalInitUser } from '@/features/account/parts/ModalInitUser'
export { ModalAddress } from '@/features/addresses/parts/ModalAddress'
export { ModalCreateNewAddress } from '@/features/addresses/parts/ModalCreateNewAddress'
export { ChartPoint, ItemPoint } from '@/features/points/parts/forModules'
// biome-ignore-end lint/style/noRestrictedImports: as above
