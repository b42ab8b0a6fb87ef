import { storeReview } from '@/platform/storeReview'
import { useAppReview as askForReview } from './useAppReview'

const DAY = 86_400_000

test('asks for a review at first, and again after more than 30 days', async () => {
  const request = jest.spyOn(storeReview, 'request').mockResolvedValue(true)
  const asked: number[] = []
  jest.useFakeTimers({ now: new Date(2024, 0, 1) })
  for (const days of [0, 1, 29, 1]) {
    jest.setSystemTime(Date.now() + days * DAY)
    await askForReview()
    asked.push(request.mock.calls.length)
  }
  jest.useRealTimers()
  expect(asked).toEqual([1, 1, 1, 2])
})
