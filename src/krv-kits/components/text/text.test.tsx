import { fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { clipboard } from '@/platform/clipboard'
import { links } from '@/platform/links'
import { BaseTextShowMore } from './BaseTextShowMore'
import { MyText } from './MyText'

const spyOnLinks = () => jest.spyOn(links, 'open').mockResolvedValue()

const MESSAGE =
  'Đơn @BOLD:{SO1}} giao 09:05 ngày 01/12/2026, tổng 1.290.000₫. Xem www.shop.example, gọi 0930 000 001 ' +
  'hay 1900 0000, viết 0930000001@shop.example. @hyperlink:{Điều khoản} @bold:{hai\ndòng}'

test('the parts of a text that lead somewhere can be pressed, and nothing else', () => {
  render(<MyText text={MESSAGE} isParseText hyperLinkPress={() => {}} />)
  expect(screen.getAllByRole('link').map((link) => link.textContent)).toEqual([
    'www.shop.example',
    '0930 000 001',
    '1900 0000',
    '0930000001@shop.example',
    'Điều khoản',
  ])
  expect(document.body.textContent).toContain('Đơn SO1} giao')
  expect(document.body.textContent).toContain('@bold:{hai\ndòng}')

  const opened = spyOnLinks()
  const copied = jest.spyOn(clipboard, 'setText').mockResolvedValue()
  for (const link of screen.getAllByRole('link')) fireEvent.click(link)
  expect(opened.mock.calls).toEqual([['https://www.shop.example'], ['tel:0930 000 001'], ['tel:1900 0000']])
  expect(copied.mock.calls).toEqual([['0930000001@shop.example']])
})

test('a part inherits the look of its text and doesn’t repeat its padding', () => {
  render(<MyText text="Gọi 1900 0000" isParseText addSize={6} style={{ paddingLeft: 16, opacity: 0.5 }} />)
  expect(getComputedStyle(screen.getByRole('link'))).toMatchObject({
    paddingLeft: '0px',
    opacity: '',
    fontFamily: 'Inter-Regular',
  })
})

test('a press on a part is its own handler’s alone', () => {
  const opened = spyOnLinks()
  const whole = jest.fn()
  const part = jest.fn()
  render(<MyText text="Gọi 1900 0000" isParseText onPress={whole} handlePhonePress={part} />)
  fireEvent.click(screen.getByText('1900 0000'))
  expect(part).toHaveBeenCalledWith('1900 0000')
  expect([whole, opened].map(({ mock }) => mock.calls)).toEqual([[], []])
})

test('a text that isn’t parsed stays as written, with its children behind it', () => {
  render(
    <MyText text="@bold:{A} 1900 0000">
      <Text> con</Text>
    </MyText>,
  )
  expect(document.body.textContent).toBe('@bold:{A} 1900 0000 con')
  expect(screen.queryByRole('link')).toBeNull()
})

test.each([
  [{ typeFont: 'semiBold' }, { fontFamily: 'Inter-SemiBold', fontSize: '14px', lineHeight: '18px' }],
  [{ typeFont: 'semi-bold' }, { fontFamily: 'Inter-Regular' }],
  [
    { typeFont: 'extra-light', addSize: 0 },
    { fontFamily: 'Inter-ExtraLight', lineHeight: '18px' },
  ],
  [{ addSize: 7 }, { fontSize: '21px', lineHeight: '27px', color: 'rgb(0, 0, 0)' }],
  [
    { addSize: 7, style: { fontSize: 30, color: 'red' } },
    { fontSize: '30px', color: 'rgb(255, 0, 0)' },
  ],
])('with %j a text looks like %j', (props, look) => {
  render(<MyText text="chữ" {...props} />)
  const drawn = getComputedStyle(screen.getByText('chữ'))
  expect(drawn).toMatchObject(look)
})

test('a text that starts folded can be unfolded', () => {
  render(<BaseTextShowMore content="dài" showMore isShow />)
  fireEvent.click(screen.getByText('Xem thêm'))
  expect(screen.getByText('Rút gọn')).toBeTruthy()
})
