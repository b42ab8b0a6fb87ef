import { rootReducer } from '@/features/rootReducer'
import { eventsTracker } from '@/foundation/logging/tracker'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { changeNetwork } from '@/foundation/store/networkReducer'
import { changeScreen } from '@/foundation/store/screenReducer'
import { getCustomerInformation, isAuthenApp } from '@/foundation/store/selectors'
import { createStore, store } from './store'

const initial = rootReducer(undefined, { type: 'start' })
const { userReducer } = initial

/** The state of a signed-in customer. */
const withCustomer = (change: Partial<typeof userReducer.userInfo>) => ({
  ...initial,
  userReducer: { ...userReducer, userInfo: { ...userReducer.userInfo, ...change } },
})

afterEach(() => ActionStoreEmitter.removeAllListeners())

test('the app counts as online until the first report, which then replaces the record', () => {
  const { dispatch, getState } = createStore()
  expect(getState().networkReducer).toMatchObject({ isConnected: true, type: 'wifi' })
  dispatch(changeNetwork({ isConnected: false, type: 'none' }))
  expect(getState().networkReducer).toEqual({ isConnected: false, type: 'none' })
})

test('signing out brings every slice back to its start and makes the tracked user a guest', () => {
  const setUserId = jest.spyOn(eventsTracker, 'setUserId')
  const { dispatch, getState } = createStore()
  dispatch(changeScreen('HomeScreen', 'Splash'))
  expect(getState().screenReducer).toEqual({ screen_name: 'HomeScreen', prev_screen_name: 'Splash' })
  dispatch({ type: 'RESET_ALL' })
  expect(getState()).toEqual(initial)
  expect(setUserId).toHaveBeenLastCalledWith('GUEST')
  expect(rootReducer(withCustomer({ customerId: '7' }), { type: 'RESET_ALL' })).toEqual(initial)
})

test('opening the first sign-in screen empties the token slice alone', () => {
  const state = withCustomer({ customerId: '7' })
  const used = { ...state, loginReducer: { ...state.loginReducer, isError: true, msgError: 'x' } }
  expect(rootReducer(used, { type: 'CLEAR_STATE' })).toEqual(state)
})

test('every action is announced under its type, after it has changed the state; thunks are not', () => {
  const { dispatch, getState } = createStore()
  const seen: unknown[] = []
  ActionStoreEmitter.on('CHANGE_SCREEN', () => seen.push(getState().screenReducer.screen_name))
  dispatch(changeScreen('First', ''))
  dispatch(changeScreen('Second', 'First'))
  expect(seen).toEqual(['First', 'Second'])
  expect(dispatch(() => 'what the thunk returns')).toBe('what the thunk returns')
})

test('a listener can leave by itself, after its first call, or when its screen closes', () => {
  const calls: string[] = []
  const closing = () => calls.push('closing')
  ActionStoreEmitter.once('EVENT', () => {
    calls.push('once')
    ActionStoreEmitter.emit('EVENT')
  })
  ActionStoreEmitter.on('EVENT', closing)
  ActionStoreEmitter.on('EVENT', () => calls.push('staying'))
  ActionStoreEmitter.emit('EVENT')
  expect(calls).toEqual(['once', 'closing', 'staying', 'closing', 'staying'])

  ActionStoreEmitter.off('EVENT', closing)
  ActionStoreEmitter.emit('EVENT')
  expect(calls.slice(5)).toEqual(['staying'])
})

test.each([
  [0, 'Chị', 'Nguyễn Thị Hoa', 'Thị Hoa'],
  [1, 'Anh', 'Nam', 'Nam'],
  [1, 'Anh', 'Trần Bảo   Long ', 'Bảo Long'],
  [-1, 'Anh/Chị', '', ''],
])('a customer of gender %s is called %s', (gender, sex, fullName, shortName) => {
  expect(getCustomerInformation(withCustomer({ gender, fullName }))).toMatchObject({ sex, shortName })
})

test('customers with equal records share one result, so that screens need not draw again', () => {
  const first = getCustomerInformation(withCustomer({ address: [{ shipAddressId: '1' }] }))
  expect(getCustomerInformation(withCustomer({ address: [{ shipAddressId: '1' }] }))).toBe(first)
  expect(getCustomerInformation(withCustomer({ address: [{ shipAddressId: '2' }] }))).not.toBe(first)
  expect(getCustomerInformation()).toEqual(getCustomerInformation(store.getState()))
})

test.each([
  [true, true, false],
  [false, false, false],
  [false, true, true],
])('with splash %s and sign-in %s the customer is inside: %s', (isShowSplash, isSignIn, inside) => {
  expect(isAuthenApp({ authenReducer: { isShowSplash, isSignIn } })).toBe(inside)
})
