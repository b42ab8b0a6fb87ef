import { createHash } from 'node:crypto'
import { test as base, expect } from '@playwright/test'
import { goOnAfterFailures } from './reflexes'
import { isBadDay } from './steps'

/** Every journey fails when the page tried something that its content policy forbids. */
export const test = base.extend<{ contentPolicy: undefined; installation: undefined }>({
  // A bad day is the same again for the same phone, so each journey keeps its own. A second try takes another one: the
  // back-end lets only a few customers sign in on each, and the first try has left some.
  installation: [
    async ({ context }, use, { titlePath, repeatEachIndex, retry }) => {
      const name = [...titlePath, repeatEachIndex, ...(retry ? ['again', retry] : [])].join(' ')
      const id = createHash('md5').update(name).digest('hex')
      await context.addInitScript((id) => {
        if (!localStorage.getItem('installation')) localStorage.setItem('installation', id)
      }, id)
      if (isBadDay) context.on('page', goOnAfterFailures)
      await use(undefined)
    },
    { auto: true },
  ],
  contentPolicy: [
    async ({ context }, use) => {
      const refused: string[] = []
      context.on('console', (message) => {
        if (message.text().includes('Content Security Policy')) refused.push(message.text())
      })
      await use(undefined)
      expect(refused).toEqual([])
    },
    { auto: true },
  ],
})

export { expect }
