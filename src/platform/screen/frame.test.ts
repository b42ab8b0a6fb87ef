import { showInFrame } from './frame.web'

test.each([
  [390, false],
  [600, false],
  [1280, true],
])('a window %i points wide shows the app in a frame: %s', (width, isFramed) => {
  document.body.innerHTML = '<div id="root"></div>'
  window.innerWidth = width
  expect(showInFrame()).toBe(isFramed)
  expect(document.querySelectorAll('iframe')).toHaveLength(isFramed ? 1 : 0)
})
