import { brand } from './brand'
import { campaign } from './campaign'
import type { Drawing } from './kit'
import { lines } from './lines'
import { marks } from './marks'
import { rows } from './rows'
import { scenes } from './scenes'
import { tabs } from './tabs'
import { tiles } from './tiles'
import { wallet } from './wallet'

/** Every drawing by the name under which screens ask for it. */
export const drawings: Readonly<Record<string, Drawing>> = {
  ...lines,
  ...tabs,
  ...marks,
  ...tiles,
  ...scenes,
  ...rows,
  ...wallet,
  ...campaign,
  ...brand,
}
