import type { VectorImage as Contract } from './types'

export const VectorImage: Contract = ({ markup, width = '100%', height = '100%', ...image }) => (
  <svg
    {...image}
    width={width}
    height={height}
    aria-hidden
    // biome-ignore lint/security/noDangerouslySetInnerHtml: the app's own markup
    dangerouslySetInnerHTML={{ __html: markup }}
  />
)
