import { render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { launch } from '@/platform/launch'

jest.mock('@/platform/launch', () => ({ launch: jest.fn() }))
jest.mock('@/platform/fonts', () => ({ registerFonts: async () => {} }))
jest.mock('@/platform/screen/frame', () => ({ showInFrame: () => false }))
jest.mock('./Root', () => ({ Root: () => <Text>The app</Text> }))

test('phones find the app registered as soon as the entry file has run', async () => {
  require('../../index')
  const App = jest.mocked(launch).mock.lastCall?.[0] as () => React.JSX.Element
  render(<App />)
  expect(await screen.findByText('The app')).toBeTruthy()
})
