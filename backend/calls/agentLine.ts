import type { WebSocket } from 'ws'
import { readFrame } from '../http/frames'
import type { World } from '../world'
import { agentsOf, callCustomer } from './callCentre'
import type { Call, Description, End } from './exchange'

type Frame = {
  kind: 'call' | 'answer' | 'candidate' | 'hangUp'
  phone: string
  seconds: number
  description: Description
  candidate: unknown
}

/** The page /dev plays the call centre: it calls customers and is called by them. */
export function serveAgent(world: World, connection: WebSocket): void {
  let current: Call | undefined
  const tell = (kind: string, facts: object = {}) => connection.send(JSON.stringify({ kind, ...facts }))
  const agent: End = {
    ring(call, description) {
      if (current) return call.hangUp('The call centre is busy.', agent)
      current = call
      tell('ring', { description })
    },
    accept: (description) => tell('accept', { description }),
    trickle: (candidate) => tell('candidate', { candidate }),
    renew: (description) => tell('renew', { description }),
    press: (key) => tell('key', { key }),
    hangUp(reason) {
      current = undefined
      tell('over', { reason })
    },
  }

  function take({ kind, phone = '', seconds, description, candidate }: Partial<Frame>): void {
    const customer = world.customers.get(phone)
    if (kind === 'call' && customer && description)
      current = callCustomer(world, { customer, agent, offer: description, seconds: Number(seconds) })
    if (kind === 'answer' && description) current?.accept(description)
    if (kind === 'candidate') current?.trickle(agent, candidate)
    if (kind === 'hangUp') {
      current?.hangUp('The call centre hangs up.', agent)
      // Only the other end is told.
      current = undefined
    }
  }

  agentsOf(world).add(agent)
  connection.on('message', (text) => take(readFrame<Frame>(text)))
  connection.on('close', () => {
    agentsOf(world).delete(agent)
    current?.hangUp('The call centre is gone.', agent)
  })
}
