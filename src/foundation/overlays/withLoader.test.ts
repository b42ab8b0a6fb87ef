import { provideServices } from '@/foundation/services'
import { withLoader } from './withLoader'

test('of two works the last one takes the loader away, also when it fails; only then can a field take the focus', async () => {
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
