import { bodyStateOf } from './BaseViewWithLoading'
import { requestProps } from './requestProps'

const atRest = { data: [], fetching: false, success: false, error: false, errorReason: '', errorCode: -1 }

test.each([
  ['has not begun', {}, 'loading'],
  ['runs', { data: null, fetching: true }, 'loading'],
  ['runs again', { data: [1], fetching: true }, 'content'],
  ['has failed after an earlier success', { data: [1], error: true }, 'content'],
  ['has failed', { error: true }, 'error'],
  ['has failed without a connection', { error: true, errorCode: 1408 }, 'networkError'],
  ['has found nothing', { data: {}, success: true }, 'empty'],
])('a request that %s', (_, fields, expected) => {
  expect(bodyStateOf(requestProps({ ...atRest, ...fields }))).toBe(expected)
})
