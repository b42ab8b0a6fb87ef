import { loading, loading4, material_wave_loading, progessbar } from './loaders'
import { animationSuccess, scanning, success, update } from './states'

export type { Animation } from './lottie'

/** Sources for animation views. Feature modules get the whole table, so every name stays. */
export const animations = {
  material_wave_loading,
  loading,
  loading3: loading,
  success,
  progessbar,
  animationSuccess,
  update,
  scanning,
  loading4,
}
