import { links } from '@/platform/links'
import { openTelephone, openUrl } from './links'

let canOpen: jest.SpyInstance
let open: jest.SpyInstance

beforeEach(() => {
  canOpen = jest.spyOn(links, 'canOpen')
  open = jest.spyOn(links, 'open').mockResolvedValue()
})

test.each([
  ['https://shop.example', true, true],
  ['https://shop.example', false, false],
  ['vudiver://vudiver/Profile', false, true],
  ['other://x?to=vudiver://vudiver/Profile', false, false],
  ['javascript:alert(1)//vudiver://vudiver/', true, false],
  [' java\nscript:alert(1)', true, false],
  ['FILE:///etc/passwd', true, false],
  ['intent://x', true, false],
])('%j, which the system opens: %s, is opened: %s', async (url, isKnown, isOpened) => {
  canOpen.mockResolvedValue(isKnown)
  await openUrl(url)
  expect(open.mock.calls).toEqual(isOpened ? [[url]] : [])
})

test('a link that fails is ignored', async () => {
  canOpen.mockRejectedValueOnce(new Error())
  await openUrl('https://shop.example')
  canOpen.mockResolvedValue(true)
  open.mockRejectedValueOnce(new Error())
  await openUrl('https://shop.example')
})

test('only texts are dialled', async () => {
  await openTelephone(19001000)
  expect(open).not.toHaveBeenCalled()
  await openTelephone(' 19001000 ')
  expect(open).toHaveBeenCalledWith('tel:19001000')
})
