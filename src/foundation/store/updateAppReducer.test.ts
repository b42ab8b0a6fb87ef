import { actionCloseModal, actionShowModal, updateAppReducer } from './updateAppReducer'

test('the update prompt opens and closes, and leaves other actions alone', () => {
  let state = updateAppReducer(undefined, { type: 'RESET_ALL' })
  expect(state).toEqual({ showModalUpdate: false, appVersion: 0, appUrl: '' })
  const dispatch = (action: { type: string }) => {
    state = updateAppReducer(state, action)
  }
  actionShowModal(true)(dispatch)
  expect(state).toEqual({ showModalUpdate: true, appVersion: undefined, appUrl: undefined })
  actionCloseModal()(dispatch)
  expect(state.showModalUpdate).toBe(false)
})
