import { links } from './index.web'

test('a page that the browser refuses to open beside the app takes its place', async () => {
  jest.spyOn(window, 'open').mockReturnValue(null)
  await links.open(`${window.location.origin}/#partner`)
  expect(window.location.hash).toBe('#partner')
})
