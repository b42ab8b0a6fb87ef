/** Speaks with phones as the call centre's gateway does: a session, a handle on the exchange, and calls through it. */
import { randomInt } from 'node:crypto'
import type { WebSocket } from 'ws'
import { readFrame } from '../http/frames'
import { memory } from '../memory'
import type { Customer, World } from '../world'
import { agentsOf, findSubscriber, takeUp } from './callCentre'
import { type Call, createCall, type Description, type End } from './exchange'

type Body = { request?: string; authuser?: string; secret?: string; digit?: string }
type Request = {
  janus: string
  transaction: string
  session_id?: number
  plugin?: string
  body?: Body
  jsep?: Description
  candidate?: unknown
}

type Session = {
  id: number
  handle: number
  /** The phone opens another one when this is lost, and claims its session. */
  connection: WebSocket
  customer?: Customer
  call?: Call
  end: End
}

const PLUGIN = 'janus.plugin.sip'

/** Milliseconds. */
const FORGETS_AFTER = 60_000
/** On a bad day no connection lasts. */
const BREAKS_AFTER = 10_000

const sessionsOf = memory((_: World) => new Map<number, Session>())

const newId = () => randomInt(1, 2 ** 47)

function send({ id, handle, connection }: Session, frame: object): void {
  // A phone that isn't connected misses the message.
  if (connection.readyState === connection.OPEN)
    connection.send(JSON.stringify({ session_id: id, sender: handle, ...frame }))
}

function tell(session: Session, event: string, facts: object = {}, jsep?: Description): void {
  const data = { sip: 'event', result: { event, ...facts } }
  send(session, { janus: 'event', plugindata: { plugin: PLUGIN, data }, jsep })
}

function createSession(connection: WebSocket): Session {
  const end: End = {
    ring(call, offer) {
      session.call = call
      tell(session, 'incomingcall', {}, offer)
    },
    accept: (answer) => tell(session, 'accepted', {}, answer),
    trickle: (candidate) => send(session, { janus: 'trickle', candidate }),
    hangUp(reason) {
      session.call = undefined
      tell(session, 'hangup', { reason })
    },
  }
  const session: Session = { id: newId(), handle: newId(), connection, end }
  return session
}

/** A page that was closed in the middle of a call leaves its session behind. */
const findForsaken = (world: World, customer?: Customer) =>
  [...sessionsOf(world).values()].find(
    (other) => other.customer === customer && other.connection.readyState !== other.connection.OPEN,
  )

function register(world: World, session: Session, { authuser = '', secret }: Body): void {
  // After the account's name there may be "_" and the chat room from which the customer calls.
  const [name] = authuser.split('_')
  const customer = findSubscriber(world, name, secret)
  const forsaken = customer && findForsaken(world, customer)
  // The phone then destroys the old session, and registers again.
  if (forsaken) tell(session, 'should_destroy', { sessionid: forsaken.id })
  else if (customer) {
    session.customer = customer
    tell(session, 'registered')
    takeUp(customer, session.end)
  } else tell(session, 'registration_failed')
}

/** In ms. */
const RINGS_IN_VAIN = 30_000

/** The customer calls a hotline: the page that was opened last rings. Without one nobody answers. */
function dial(world: World, session: Session, offer: Description): void {
  const agent = [...agentsOf(world)].at(-1)
  const call = createCall(session.end, offer)
  session.call = call
  if (!session.customer) {
    call.hangUp('Nobody is there.')
    return
  }
  tell(session, 'ringing')
  if (agent) call.reach(agent)
  else setTimeout(() => call.hangUp('Nobody answers.'), RINGS_IN_VAIN).unref?.()
}

function end(world: World, session: Session): void {
  session.call?.hangUp('The customer hangs up.', session.end)
  session.call = undefined
  sessionsOf(world).delete(session.id)
}

/** What the gateway says to a request at once. What follows from it comes in events. */
function answerTo(
  world: World,
  session: Session,
  { janus = '', plugin, body = {}, jsep, candidate }: Partial<Request>,
) {
  const isDone = { janus: 'success' }
  if (janus === 'attach')
    return plugin === PLUGIN
      ? { ...isDone, data: { id: session.handle } }
      : { janus: 'error', error: { code: 460, reason: `No such plugin '${plugin}'` } }
  if (janus === 'destroy') end(world, session)
  if (janus === 'hangup') session.call?.hangUp('The customer hangs up.', session.end)
  if (['claim', 'destroy', 'hangup', 'detach'].includes(janus)) return isDone
  if (janus === 'trickle') session.call?.trickle(session.end, candidate)
  if (body.request === 'register') register(world, session, body)
  if (body.request === 'call' && jsep) dial(world, session, jsep)
  if (body.request === 'update' && jsep) session.call?.renew(session.end, jsep)
  if (body.request === 'dtmf_info') session.call?.press(session.end, String(body.digit))
  if (body.request === 'accept' && jsep) {
    session.call?.accept(jsep)
    return { janus: 'event', plugindata: { plugin: PLUGIN, data: { result: { event: 'accepted' } } } }
  }
  return { janus: 'ack' }
}

export function serveGateway(world: World, connection: WebSocket): void {
  const sessions = sessionsOf(world)
  connection.on('message', (text) => {
    const request = readFrame<Request>(text)
    const { janus, transaction, session_id = 0 } = request
    if (janus === 'create') {
      const session = createSession(connection)
      sessions.set(session.id, session)
      return connection.send(JSON.stringify({ janus: 'success', transaction, data: { id: session.id } }))
    }
    const session = sessions.get(session_id)
    if (!session) {
      const error = { code: 458, reason: `No such session ${session_id}` }
      return connection.send(JSON.stringify({ janus: 'error', transaction, error }))
    }
    session.connection = connection
    send(session, { transaction, ...answerTo(world, session, request) })
  })

  const breaking = world.weather === 'bad-day' && setTimeout(() => connection.terminate(), BREAKS_AFTER)
  connection.on('close', () => {
    if (breaking) clearTimeout(breaking)
    setTimeout(() => {
      for (const session of sessions.values()) if (session.connection === connection) end(world, session)
    }, FORGETS_AFTER).unref()
  })
}

/** Cuts the connection of the customer's phone, but not the call. */
export function loseLine(world: World, customer: Customer): void {
  for (const session of sessionsOf(world).values())
    if (session.customer === customer) session.connection.terminate()
}
