import { render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { withoutNulls } from './withoutNulls'

const Greeting = ({ name = 'khách' }: { name?: string | null }) => <Text>{`Chào ${name}`}</Text>

test('null counts as left out where it has no meaning; refs, tables and everything else are handed on', () => {
  const helper = (value: unknown) => value
  const given = withoutNulls({ Greeting, View, Button, Popup: { Alert: Greeting }, LIMIT: 5, helper })
  const ref = createRef<View>()
  render(
    <given.View ref={ref}>
      <given.Greeting name={null} />
      <given.Button isDisabled disabledStyle={null} />
    </given.View>,
  )
  expect(screen.getByText('Chào khách')).toBeTruthy()
  expect(getComputedStyle(screen.getByRole('button')).opacity).toBe('0.5')
  expect(ref.current).toBeTruthy()
  expect(given.Popup.Alert).toHaveProperty('displayName', 'Popup.Alert')
  expect([given.LIMIT, given.helper(null)]).toEqual([5, null])
})
