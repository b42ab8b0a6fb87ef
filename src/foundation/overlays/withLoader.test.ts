import { provideServices } from '@/foundation/services'
import { withLoader } from './withLoader'

test('the loader stays until the last of two works has ended, also by a failure; only then can a field take the focus', async () => {
  const hideLoader = jest.fn()
  provideServices({ showLoader: jest.fn(), hideLoader })
  let end = () => {}
  const long = new Promise<void>((_resolve, reject) => {
    end = () => reject(new Error('late'))
  })
  const focus = jest.fn()
  const works = [withLoader(long, 'Đang gửi', focus), withLoader(Promise.resolve())]
  await works[1]
  expect(hideLoader).not.toHaveBeenCalled()
  end()
  await expect(works[0]).rejects.toThrow('late')
  expect(hideLoader.mock.calls).toEqual([[focus]])
})
