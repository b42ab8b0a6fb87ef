import { fireEvent, render, screen } from '@testing-library/react'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WithMap } from './WithMap'

jest.mock('@/platform/map', () => ({}))

test('a map that fails can be loaded again', async () => {
  render(<WithMap>{(_, fail) => <VudiverButton text="The style doesn't arrive" onPress={fail} />}</WithMap>)
  fireEvent.click(await screen.findByText("The style doesn't arrive"))
  fireEvent.click(await screen.findByText('Tải lại trang'))
  expect(await screen.findByText("The style doesn't arrive")).toBeTruthy()
})
