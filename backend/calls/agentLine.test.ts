/** @jest-environment node */
import { EventEmitter } from 'node:events'
import type { WebSocket } from 'ws'
import { startPhone } from '../testing'
import { serveAgent } from './agentLine'
import { agentsOf } from './callCentre'
import { createCall } from './exchange'

test('a call centre that has hung up can be called', () => {
  const { world } = startPhone().server
  const send = jest.fn()
  const page = Object.assign(new EventEmitter(), { send })
  serveAgent(world, page as unknown as WebSocket)
  const offer = { type: 'offer', sdp: '' } as const
  const say = (frame: object) => page.emit('message', JSON.stringify(frame))
  say({ kind: 'call', phone: '0901234567', seconds: 30, description: offer })
  say({ kind: 'hangUp' })

  const [agent] = agentsOf(world)
  createCall({ ...agent, hangUp: jest.fn() }, offer).reach(agent)
  expect(send.mock.calls.map(([text]) => JSON.parse(text).kind)).toEqual(['ring'])
})
