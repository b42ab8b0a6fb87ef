/*
 * Renders the two popups without a dialog around them and checks their texts, the order of their
 * buttons and when actions run. A mocked `requestClose` takes the dialog's place, so a test
 * decides itself when the popup counts as gone.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { ActionPopup, type ActionPopupProps } from './ActionPopup'
import { AlertPopup, type AlertPopupProps } from './AlertPopup'
import { DynamicSize } from './screenUtils'

/**
 * Joins the texts in document order, so one string checks both what is drawn and where.
 */
const texts = () => document.body.textContent
const buttons = [{ title: 'A' }, { title: 'B' }, null]

// A row is reversed, which puts A last, while a column keeps the given order; the null entry draws
// nothing. A number as title and an empty list as body count as nothing, and `renderBody` wins
// over `body`.
test.each<[AlertPopupProps, string]>([
  [{ title: 'Hỏi', body: 'Có không?', buttons }, 'HỏiCó không?BA'],
  [{ buttons, buttonsDirection: 'column' }, 'AB'],
  [{ title: 5, body: [] }, ''],
  [{ title: <Text>riêng</Text>, body: 'cũ', renderBody: () => 'mới' }, 'riêngmới'],
])('an alert with %j reads "%s"', (props, text) => {
  render(<AlertPopup {...props} />)
  expect(texts()).toBe(text)
})

test.each<[ActionPopupProps['buttons'], string]>([
  [[{ title: 'Đóng' }, { title: 'A' }, { subTitle: 'nhỏ' }], 'Chọn2nhỏAĐóng'],
  [[{ title: 'Đóng' }], 'ChọnĐóng'],
  [[null, { title: 'A' }], 'ChọnA'],
  [[], 'Chọn'],
  [[{ component: <Text>riêng</Text> }, { component: <Text>khác</Text> }], 'Chọnkhácriêng'],
])('a choice of %j reads "%s"', (entries, text) => {
  render(<ActionPopup title="Chọn" buttons={entries} />)
  expect(texts()).toBe(text)
})

// The last value is how often closing is requested. `null` closes like a missing value, and the
// choice closes despite `false` because it does not read `closeOnPress`.
test.each([
  ['an alert', AlertPopup, { closeOnPress: null }, 1],
  ['an alert that stays', AlertPopup, { closeOnPress: false }, 0],
  ['a choice', ActionPopup, { closeOnPress: false }, 1],
])(
  'the button of %s runs its action after closing, or at once when nothing closes',
  (_name, Popup, more, closes) => {
    const onPress = jest.fn()
    const requestClose = jest.fn()
    const entries = [{ title: 'A', onPress, ...more }]
    const { rerender } = render(<Popup buttons={entries} requestClose={requestClose} />)
    fireEvent.click(screen.getByText('A'))
    expect([requestClose, onPress].map(({ mock }) => mock.calls.length)).toEqual([closes, 1 - closes])
    // Plays the dialog that has gone and runs the waiting action. Where nothing was requested, the
    // action has already run, so the total is one either way.
    requestClose.mock.calls[0]?.[0]()
    expect(onPress).toHaveBeenCalledTimes(1)
    rerender(<Popup buttons={entries} />)
    fireEvent.click(screen.getByText('A'))
    expect(onPress).toHaveBeenCalledTimes(2)
  },
)

test('an alert hands out a way to close it', () => {
  const requestClose = jest.fn()
  render(<AlertPopup requestClose={requestClose} onRef={(card) => card.close()} />)
  expect(requestClose).toHaveBeenCalledWith()
})

test('sizes count from a screen 375 wide', () => {
  // 10 × 750 / 375 is 20; 10 × 100 / 80 is 12.5, which rounds to 13.
  expect([DynamicSize(10, 750), DynamicSize(10, 100, 80)]).toEqual([20, 13])
})
