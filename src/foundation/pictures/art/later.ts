import { addLater, drawings } from '.'
import { campaign } from './campaign'
import { rows } from './rows'
import { wallet } from './wallet'

// Loaded soon after the start, or when a picture of theirs is drawn before: what is added here costs the start nothing.
addLater({ ...rows, ...wallet, ...campaign })

/** Every drawing by the name under which screens ask for it. */
export { drawings }
