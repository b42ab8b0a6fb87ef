import { render, screen } from '@testing-library/react'
import { registerRootComponent } from 'expo'
import { Text } from 'react-native'

jest.mock('expo', () => ({ registerRootComponent: jest.fn() }))
jest.mock('@/platform/fonts', () => ({ registerFonts: async () => {} }))
jest.mock('@/platform/screen/frame', () => ({ showInFrame: () => false }))
jest.mock('./Root', () => ({ Root: () => <Text>The app</Text> }))

test('phones find the app registered as soon as the entry file has run', async () => {
  require('../../index')
  const App = jest.mocked(registerRootComponent).mock.lastCall?.[0] as () => React.JSX.Element
  render(<App />)
  expect(await screen.findByText('The app')).toBeTruthy()
})
