import { act, fireEvent, render, screen } from '@testing-library/react'
import { provideServices } from '@/foundation/services'
import { type UpdateAppState, updateAppReducer } from '@/foundation/store/updateAppReducer'
import { BottomSheetUpdateApp } from './BottomSheetUpdateApp'

/** The first sheet loads the library behind it. */
const PATIENT = { timeout: 20_000 }

let state: UpdateAppState
const done = jest.fn()

beforeEach(() => {
  state = updateAppReducer(undefined, { type: '' })
  const dispatch = (action: unknown): unknown => {
    if (typeof action === 'function') return action(dispatch)
    state = updateAppReducer(state, action as { type: string })
    return done(`open: ${state.showModalUpdate}`)
  }
  provideServices({ store: { getState: () => ({}) as never, dispatch } })
})

const pressBack = () => act(() => void window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' })))
const sheet = (isVisible: boolean, isMandatory = false) => (
  <BottomSheetUpdateApp
    isVisible={isVisible}
    isMandatory={isMandatory}
    onPressUpdate={() => done('update')}
    onPressDimiss={() => done('later')}
  />
)

test('the sheet stays until the customer puts the update off', async () => {
  const { rerender } = render(sheet(false))
  rerender(sheet(true))
  await screen.findByRole('dialog', { name: 'Cập nhật ứng dụng!' }, PATIENT)
  rerender(sheet(false))
  pressBack()
  fireEvent.click(screen.getByRole('button', { name: 'Cập nhật' }))
  expect(screen.getByRole('dialog')).toBeTruthy()
  fireEvent.click(screen.getByRole('button', { name: 'Để sau' }))
  expect(done.mock.calls.flat()).toEqual(['open: true', 'update', 'later', 'open: false'])
})

test('a mandatory update cannot be put off', async () => {
  const { rerender } = render(sheet(false, true))
  rerender(sheet(true, true))
  await screen.findByRole('dialog', {}, PATIENT)
  pressBack()
  expect(screen.getAllByRole('button').map((button) => button.textContent)).toEqual(['Cập nhật'])
})
