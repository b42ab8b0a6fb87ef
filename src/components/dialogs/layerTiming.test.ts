import { layerTiming } from './layerTiming'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function start() {
  const told: string[] = []
  const layer = layerTiming({
    onPhase: (phase) => told.push(phase),
    onDismiss: () => told.push('dismissed'),
    onSettled: (isShown) => told.push(isShown ? 'here' : 'gone'),
  })
  return {
    ...layer,
    /** What was told in the next milliseconds. */
    after(ms: number) {
      jest.advanceTimersByTime(ms)
      return told.splice(0).join(' ')
    },
  }
}

test('a layer that is created shown waits for the keyboard to go; one that is shown later does not', () => {
  const created = start()
  created.update(true)
  expect(created.after(199)).toBe('opening')
  expect(created.after(1)).toBe('shown here')

  const later = start()
  later.update(false)
  later.update(true)
  expect(later.after(0)).toBe('shown here')
  later.update(false)
  expect(later.after(69)).toBe('closing')
  expect(later.after(1)).toBe('hidden dismissed gone')
})

test('a layer hides by itself, sooner when it was created shown', () => {
  const created = start()
  created.update(true, true)
  created.after(200)
  expect(created.after(1499)).toBe('')
  expect(created.after(71)).toBe('closing hidden dismissed gone')

  const later = start()
  later.update(false, true)
  later.update(true, true)
  later.after(0)
  expect(later.after(2999)).toBe('')
  expect(later.after(71)).toBe('closing hidden dismissed gone')
})

test('a layer that is no longer wanted before it appears stays away', () => {
  const layer = start()
  layer.update(true)
  layer.update(false)
  expect(layer.after(1000)).toBe('opening hidden gone')
})

test('a loader that is wanted again while it goes comes back, and its end is told all the same', () => {
  const layer = start()
  layer.update(false)
  layer.update(true)
  layer.update(false)
  layer.after(30)
  layer.update(true)
  expect(layer.after(1000)).toBe('hidden gone shown here')
})

test('a layer that the customer taps away comes back only when its owner shows it anew', () => {
  const layer = start()
  layer.update(false)
  layer.update(true)
  layer.after(0)
  layer.dismiss()
  layer.dismiss()
  layer.update(true)
  expect(layer.after(1000)).toBe('closing hidden dismissed gone')
  layer.update(true)
  expect(layer.after(0)).toBe('shown here')
})
