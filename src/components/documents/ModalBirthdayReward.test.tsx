import { act, fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { provideServices } from '@/foundation/services'
import { settings } from '@/platform/settings'
import { ModalBirthdayReward } from './ModalBirthdayReward'
import type { RewardFunction, RewardProgram } from './rewardFunctions'

const alert = jest.fn()
const navigate = jest.fn()
const dismiss = jest.fn()

/** `refusal` is the server's code. */
function show(data: RewardProgram, refusal?: string) {
  const slot = { fetching: false, message: 'Chương trình đã kết thúc' }
  const state = { rewardProgramReducer: { getAttributeByRewardProgram: slot } }
  const store = { getState: () => state, subscribe: () => () => {}, dispatch: jest.fn() }
  provideServices({
    alert,
    store: store as never,
    getAttributeByRewardProgramUnit: (_request, onEnd) => onEnd(refusal),
  })
  return render(
    <Provider store={store as never}>
      <ModalBirthdayReward data={data} showModalDetail onPressDimiss={dismiss} navigation={{ navigate }} />
    </Provider>,
  )
}
const reward = {
  functionType: 'connection',
  functionName: 'reward',
  rewardProgramId: 7,
  buttonName: 'Chọn quà',
}
const programOf = (action: RewardFunction) => ({ functions: JSON.stringify([action]) })

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('an alert says that the programme has ended, and the modal stays', () => {
  show(programOf(reward), 'KRV004')
  fireEvent.click(screen.getByText('Chọn quà'))
  expect(alert.mock.lastCall[0]).toMatchObject({
    message: 'Chương trình đã kết thúc',
    confirmText: 'Quay lại',
  })
  act(() => jest.runAllTimers())
  expect([navigate.mock.calls, dismiss.mock.calls]).toEqual([[], []])
})

test('the gifts open also when the server has not answered, and the modal closes behind them', () => {
  const program = programOf(reward)
  show(program)
  fireEvent.click(screen.getByText('Chọn quà'))
  expect(navigate.mock.calls).toEqual([['RewardUnit', { item: program, DataFunct: [reward] }]])
  expect(dismiss).not.toHaveBeenCalled()
  act(() => jest.advanceTimersByTime(300))
  expect(dismiss).toHaveBeenCalledTimes(1)
})

test('a customer who goes back before the gifts have come stays there', () => {
  const { unmount } = show(programOf(reward))
  let answer = () => {}
  provideServices({
    getAttributeByRewardProgramUnit: (_request, onEnd) => {
      answer = onEnd
    },
  })
  fireEvent.click(screen.getByText('Chọn quà'))
  unmount()
  answer()
  expect(navigate).not.toHaveBeenCalled()
})

test('a page opens in place of the description, and the way back leads there first', () => {
  const link = `${settings.ALLOWED_LINKS.split(',')[0]}offer`
  show(programOf({ functionType: 'navigate-link', deepLink: `${link} `, buttonName: 'Xem thêm' }))
  fireEvent.click(screen.getByText('Xem thêm'))
  expect(screen.getByTitle('Chi tiết').getAttribute('src')).toBe(link)
  fireEvent.click(screen.getByLabelText('Quay lại'))
  expect(screen.getByText('Xem thêm')).toBeTruthy()
  // Presses in quick succession count as one.
  jest.advanceTimersByTime(1000)
  fireEvent.click(screen.getByLabelText('Quay lại'))
  expect(dismiss).toHaveBeenCalledTimes(1)
})

test.each([
  [
    'a site that is not on the list',
    programOf({ functionType: 'navigate-link', deepLink: 'https://x.example', buttonName: 'Xem' }),
    'Xem',
  ],
  ['a list that cannot be read', { functions: '[{', functionDetail: [reward] }, undefined],
])('%s opens nothing', (_case, program, button) => {
  show(program)
  expect(screen.queryByText('Chọn quà')).toBeNull()
  if (button) fireEvent.click(screen.getByText(button))
  expect(screen.getByTitle('Chi tiết').hasAttribute('src')).toBe(false)
})
