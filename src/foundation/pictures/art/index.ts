import { brand } from './brand'
import type { Drawing } from './kit'
import { lines } from './lines'
import { marks } from './marks'
import { scenes } from './scenes'
import { tabs } from './tabs'
import { tiles } from './tiles'

/** What the first screens, the tab bar, the home tab and all failures show. `./later` adds the rest. */
const first = { ...lines, ...tabs, ...marks, ...tiles, ...scenes, ...brand }
export type FirstName = keyof typeof first

export const drawings: Record<string, Drawing> = first

let areAllThere = false

export function addLater(others: Readonly<Record<string, Drawing>>): void {
  Object.assign(drawings, others)
  areAllThere = true
}

export const hasPicture = (name: string): boolean => Object.hasOwn(drawings, name)

/** Whether the drawing may be among those that load later. */
export const isLate = (name: string): boolean => !areAllThere && !hasPicture(name)
