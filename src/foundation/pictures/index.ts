export { Picture, type PictureProps, type PictureSource } from './Picture'
export { hasPicture } from './svg'
