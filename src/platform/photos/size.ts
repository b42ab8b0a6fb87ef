import type { ResizeOptions } from './types'

type Size = { width: number; height: number }

/** Size of the scaled picture in whole pixels, its proportions kept. */
export function scaledSize(
  source: Size,
  { width, height, mode, onlyScaleDown }: Pick<ResizeOptions, 'width' | 'height' | 'mode' | 'onlyScaleDown'>,
): Size {
  const shares = [width / source.width, height / source.height]
  const fitting = mode === 'cover' ? Math.max(...shares) : Math.min(...shares)
  const share = onlyScaleDown ? Math.min(fitting, 1) : fitting
  return {
    width: Math.max(1, Math.round(source.width * share)),
    height: Math.max(1, Math.round(source.height * share)),
  }
}
