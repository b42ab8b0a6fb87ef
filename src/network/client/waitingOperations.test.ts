import { WaitingOperations } from './waitingOperations'

function setUp() {
  const waiting = new WaitingOperations()
  const events: string[] = []
  const join = (name: string) =>
    waiting.wait().subscribe({
      next: () => events.push(`${name} goes on`),
      error: (error: Error) => events.push(`${name}: ${error.message}`),
    })
  return { waiting, events, join }
}

test('operations go on once, in the order in which they came, except those that were given up', () => {
  const { waiting, events, join } = setUp()
  join('first')
  join('impatient').unsubscribe()
  join('last')
  waiting.release()
  waiting.release()
  expect(events).toEqual(['first goes on', 'last goes on'])
})

test('an operation that has to wait again waits for the next release', () => {
  const { waiting, events, join } = setUp()
  waiting.wait().subscribe(() => join('again'))
  waiting.release()
  expect(events).toEqual([])
  waiting.release()
  expect(events).toEqual(['again goes on'])
})

test('all can be ended', () => {
  const { waiting, events, join } = setUp()
  join('first')
  waiting.end(new Error('signed out'))
  waiting.release()
  expect(events).toEqual(['first: signed out'])
})
