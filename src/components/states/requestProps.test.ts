import { bodyStateOf } from './BaseViewWithLoading'
import { requestProps } from './requestProps'

const reason = { errorReason: 'Hết giờ', errorCode: 1408 }

test.each([
  ['has not begun', { data: [], fetching: false, success: false, error: false }, 'loading'],
  ['runs', { data: null, fetching: true, success: false, error: false }, 'loading'],
  ['runs again', { data: [1], fetching: true, success: false, error: false }, 'content'],
  ['has failed after an earlier success', { data: [1], success: false, error: true }, 'content'],
  ['has failed', { data: [], success: false, error: true, ...reason }, 'networkError'],
  ['has found nothing', { data: {}, success: true, error: false }, 'empty'],
  ['has no data', { isFetching: false, isSuccess: true, isError: false }, 'content'],
  ['does not say that it succeeded', { isfetching: false, error: false, data: [] }, 'empty'],
  ['has older names', { fetchingData: false, errorTrackOrder: true, descriptionError: false }, 'error'],
])('a request that %s', (_, slot, expected) => {
  expect(bodyStateOf(requestProps(slot))).toBe(expected)
})

test.each([
  [{ error: true, ...reason }, 'Hết giờ', 1408],
  [{ error: true, descriptionError: { code: 1408, msg: 'Hết giờ' } }, 'Hết giờ', 1408],
  [{ errorTrackOrder: true, descriptionError: false, errorCode: -1 }, undefined, -1],
])('the failure of %j', (slot, text, code) => {
  expect(requestProps(slot)).toMatchObject({ messageError: text, errorCode: code })
})
