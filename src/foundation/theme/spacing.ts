import { Mixins } from './mixins'

export const Spacing = {
  SCALE_8: Mixins.scaleSize(8),
  SCALE_12: Mixins.scaleSize(12),
  SCALE_16: Mixins.scaleSize(16),
  SCALE_18: Mixins.scaleSize(18),
}
