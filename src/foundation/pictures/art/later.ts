import { addLater, drawings, type FirstName } from '.'
import { campaign } from './campaign'
import { rows } from './rows'
import { wallet } from './wallet'

// Loaded soon after the start, or when a picture of theirs is drawn before: what is added here costs the start nothing.
const later = { ...rows, ...wallet, ...campaign }
addLater(later)

export type PictureName = FirstName | keyof typeof later

/** Every drawing by the name under which screens ask for it. */
export { drawings }
