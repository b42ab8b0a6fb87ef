export { addAlphaToHexColor } from './addAlphaToHexColor'
export { QuorloColor } from './namedColors'
export { ThemeQuorlo, ThemeTms, ThemeYelfo } from './palettes'
