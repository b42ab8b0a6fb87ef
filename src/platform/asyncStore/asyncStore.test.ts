import { asyncStore } from '.'

test('what is written, read and deleted in quick succession happens in that order', async () => {
  void asyncStore.setItem('draft', 'long '.repeat(200_000))
  void asyncStore.setItem('draft', 'short')
  expect(await asyncStore.getItem('draft')).toBe('short')
  const again = asyncStore.setItem('draft', 'again')
  await Promise.all([again, asyncStore.removeItem('draft')])
  expect(await asyncStore.getItem('draft')).toBeNull()
})
