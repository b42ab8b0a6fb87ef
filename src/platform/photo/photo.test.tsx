import { act, render, waitFor } from '@testing-library/react'
import { Photo } from './index.web'

const shown = (container: HTMLElement) => container.querySelector('img')?.getAttribute('src')

test('a photo that needs a token is fetched with it, and let go with the screen', async () => {
  URL.createObjectURL = jest.fn(() => 'blob:1')
  URL.revokeObjectURL = jest.fn()
  const send = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('pixels'))
  const source = { uri: 'https://media.test/1', headers: { Authorization: 'Bearer t' } }
  const { container, unmount } = render(<Photo source={source} fit="cover" />)
  expect(shown(container)).toBeUndefined()
  await waitFor(() => expect(shown(container)).toBe('blob:1'))
  expect(send).toHaveBeenCalledWith(source.uri, expect.objectContaining({ headers: source.headers }))
  unmount()
  expect(URL.revokeObjectURL).toHaveBeenCalledWith('blob:1')
})

test('a photo that is shown several times is fetched once, and stays for the last of them', async () => {
  URL.createObjectURL = jest.fn(() => 'blob:1')
  URL.revokeObjectURL = jest.fn()
  const send = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('pixels'))
  const photo = () => <Photo source={{ uri: 'https://media.test/me', headers: {} }} fit="cover" />
  const [first, last] = [render(photo()), render(photo())]
  await waitFor(() => expect([shown(first.container), shown(last.container)]).toEqual(['blob:1', 'blob:1']))
  expect(send).toHaveBeenCalledTimes(1)
  first.unmount()
  expect(URL.revokeObjectURL).not.toHaveBeenCalled()
  last.unmount()
  expect(URL.revokeObjectURL).toHaveBeenCalledTimes(1)
})

test('a refused photo is told, unless its screen has gone', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('', { status: 403 }))
  const source = { uri: 'https://media.test/1', headers: {} }
  const onError = jest.fn()
  render(<Photo source={source} fit="cover" onError={onError} />)
  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1))
  render(<Photo source={source} fit="cover" onError={onError} />).unmount()
  await act(async () => {})
  expect(onError).toHaveBeenCalledTimes(1)
})
