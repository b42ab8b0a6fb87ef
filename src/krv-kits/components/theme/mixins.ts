import { device, mixinsFor } from '@/foundation/theme/mixins'

/** The kit's components are drawn for a wider frame than the app's screens. */
const DESIGN_WIDTH = 412

export const Mixins = mixinsFor(device, DESIGN_WIDTH)

/**
 * For views that the app itself draws with the kit, in place of a feature module. They leave no extra room for an
 * iPhone's notch.
 */
export const HostMixins = mixinsFor({ ...device, hasNotch: false }, DESIGN_WIDTH)

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const SCALE_18 = Mixins.scaleSize(18)
export const SCALE_16 = Mixins.scaleSize(16)
export const SCALE_12 = Mixins.scaleSize(12)
export const SCALE_8 = Mixins.scaleSize(8)
