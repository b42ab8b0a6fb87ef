export { Picture, type PictureProps, type PictureSource } from './Picture'
export { prepareDrawings } from './svg'
