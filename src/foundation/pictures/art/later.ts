import { addLater, drawings, type FirstName } from '.'
import { campaign } from './campaign'
import { rows } from './rows'
import { wallet } from './wallet'

// These drawings load soon after the start, or when one of them is first needed. So what is added here doesn't make the
// start slower.
const later = { ...rows, ...wallet, ...campaign }
addLater(later)

export type PictureName = FirstName | keyof typeof later

/** Every drawing by the name under which screens ask for it. */
export { drawings }
