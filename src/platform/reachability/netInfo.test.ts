import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { reachability } from './netInfo'

test('a phone that was offline when it fell asleep is asked again', async () => {
  const state = (isConnected: boolean) => ({ isConnected }) as NetInfoState
  jest.spyOn(NetInfo, 'fetch').mockResolvedValue(state(false))
  jest.spyOn(NetInfo, 'refresh').mockResolvedValue(state(true))
  expect(await reachability.fetch()).toMatchObject({ isConnected: true })
})
