export { Picture, type PictureName, type PictureProps, type PictureSource } from './Picture'
export { prepareDrawings } from './svg'
