import { fireEvent, render, screen } from '@testing-library/react'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { linkOf } from '@/foundation/text/spans'
import { Colors } from '@/foundation/theme/colors'
import { links } from '@/platform/links'
import { systemAlert } from '@/platform/systemAlert'
import { Amount } from './Amount'
import { callNumber, MyText } from './MyText'
import { textStyleOf } from './styles'

const storeWith = (phones: string[]) => {
  const state = { audioCallReducer: { hotlineList: phones.map((phone) => ({ phone })) } }
  return { getState: () => state, subscribe: () => () => {}, dispatch: (action: never) => action }
}
const show = (element: ReactElement, phones: string[] = []) =>
  render(<Provider store={storeWith(phones) as never}>{element}</Provider>)

const rgb = (hex: string) =>
  `rgb(${[1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16)).join(', ')})`
const colorOf = (text: string) => {
  let element: Element | null = screen.getByText(text)
  while (element && !getComputedStyle(element).color) element = element.parentElement
  return element && getComputedStyle(element).color
}

let open: jest.SpyInstance
let canOpen: jest.SpyInstance
beforeEach(() => {
  open = jest.spyOn(links, 'open').mockResolvedValue()
  canOpen = jest.spyOn(links, 'canOpen').mockResolvedValue(true)
})

const settled = () => new Promise((resolve) => setTimeout(resolve))

test.each([
  [{}, { fontSize: 14, lineHeight: 18, fontFamily: 'Inter-Regular' }],
  [{ addSize: 2 }, { fontSize: 16, lineHeight: (16 * 18) / 14 }],
  [
    { addSize: 2, category: 'body.2' },
    { fontSize: 14, lineHeight: 17 },
  ],
  [{ category: 'H6' }, { fontSize: 19, fontFamily: 'Inter-Medium' }],
  [
    { category: 'h7', typeFont: 'bold' },
    { fontSize: 14, fontFamily: 'Inter-Regular' },
  ],
  [{ category: 'constructor' }, { fontSize: 14, fontFamily: 'Inter-Regular' }],
  [{ typeFont: 'extra-bold' }, { fontFamily: 'Inter-Regular' }],
  [{ typeFont: 'extraBold' }, { fontFamily: 'Inter-ExtraBold' }],
  [{ category: 'body.1', style: [{ fontWeight: '600' as const }] }, { fontFamily: 'Inter-SemiBold' }],
  [{ category: 'bold.body', style: { fontWeight: '400' as const } }, { fontFamily: 'Inter-SemiBold' }],
])('%j looks like %j', (look, expected) => {
  expect(textStyleOf(look)).toMatchObject(expected)
})

test('a text follows its changes also while the browser translates the page', () => {
  const { container, rerender } = render(<MyText text="Đang gửi" />)
  const translated = document.createElement('font')
  translated.textContent = 'Sending'
  screen.getByText('Đang gửi').firstChild?.replaceWith(translated)
  rerender(<MyText text="Đã nhận" />)
  expect(container.textContent).toBe('Đã nhận')
})

test('a name gets room for its accents, and an amount, which has none, stays level with its label', () => {
  render(<MyText text="HỒNG" numberOfLines={1} />)
  render(<Amount value={1500} unit="money" />)
  const roomOf = (text: string | RegExp) =>
    Number.parseFloat(getComputedStyle(screen.getByText(text)).paddingTop)
  expect(roomOf('HỒNG')).toBeGreaterThan(0)
  expect(roomOf(/1.500/)).toBe(0)
})

test('a plain text is drawn as it stands', () => {
  const text = 'Gọi 1800 1234, @bold:{xem} https://h.example'
  render(<MyText text={text} />)
  expect(screen.getByText(text).children).toHaveLength(0)
})

test.each([false, true])(
  'a press on the whole text dials it before it does anything else, parsed: %s',
  async (isParsedText) => {
    const onPress = jest.fn()
    render(<MyText text="0912345678" isParsedText={isParsedText} onCall onPress={onPress} />)
    fireEvent.click(screen.getByText('0912345678'))
    await settled()
    expect(open).toHaveBeenCalledWith('tel:0912345678')
    expect(onPress).not.toHaveBeenCalled()
  },
)

test('a number that nothing can dial is reported', async () => {
  canOpen.mockResolvedValue(false)
  const alert = jest.spyOn(systemAlert, 'alert').mockImplementation(() => {})
  callNumber('113')
  await settled()
  expect(alert).toHaveBeenCalledWith('Phone number is not available')
  expect(open).not.toHaveBeenCalled()
})

test.each([
  ['Gọi 1800 1234 nhé', ['1800\u00a01234']],
  ['1900 - 123456', ['1900\u00a0-\u00a0123456']],
  ['1800 12345', []],
  ['a1800 1234', []],
  ['Xem https://h.example/18001234.', ['https://h.example/18001234']],
  ['(www.h.example)', ['www.h.example']],
  ['javascript://18001234x', []],
])('%s holds the links %j', (text, expected) => {
  show(<MyText isParsedText text={text} />)
  expect(screen.queryAllByRole('link').map((link) => link.textContent)).toEqual(expected)
})

test('an address without a scheme opens as a page', async () => {
  show(<MyText isParsedText text="Xem www.h.example nhé" />)
  fireEvent.click(screen.getByRole('link'))
  await settled()
  expect(open).toHaveBeenCalledWith(linkOf('www.h.example'))
  expect(linkOf('www.h.example')).toBe('https://www.h.example')
})

test('a press on a service number, listed or not, calls `customOnPress` once, with its separators', () => {
  const customOnPress = jest.fn()
  show(<MyText isParsedText text="1800.1234 hoặc 1900 5678" customOnPress={customOnPress} />, ['18001234'])
  expect(colorOf('1800.1234')).toBe(rgb(Colors.CURIOUS_BLUE))
  expect(colorOf('1900 5678')).toBe(rgb(Colors.BLACK3))
  fireEvent.click(screen.getByText('1800.1234'))
  fireEvent.click(screen.getByText('1900 5678'))
  expect(customOnPress.mock.calls).toEqual([['1800.1234'], ['1900 5678']])
  expect(open).not.toHaveBeenCalled()
})

test('without `customOnPress` a press on a service number dials it', () => {
  show(<MyText isParsedText text="1900 5678" />)
  fireEvent.click(screen.getByText('1900 5678'))
  expect(open.mock.calls).toEqual([['tel:1900 5678']])
})

test('a bold marker shows what it holds', () => {
  const { container } = show(<MyText isParsedText text="Mã @BOLD:{A1}} của bạn" />)
  expect(container.textContent).toBe('Mã A1} của bạn')
})

test.each([
  [['ab', 'abc'], 'abcd ab', ['ab', 'ab']],
  [['.', '('], 'a.b(c', ['.', '(']],
  [['', 'b'], 'abc', ['b']],
  [['B'], 'abc', []],
])('%j are coloured in "%s"', (highlightText, text, expected) => {
  const { container } = show(<MyText isParsedText highlightText={highlightText} text={text} />)
  const marked = [...container.querySelectorAll('span')].map((mark) => mark.textContent)
  expect(marked).toEqual(expected)
  expect(container.textContent).toBe(text)
})

test('empty strings to highlight leave the text to be parsed', () => {
  show(<MyText isParsedText highlightText={['']} text="1800 1234" />)
  expect(screen.getByRole('link')).toBeTruthy()
})
