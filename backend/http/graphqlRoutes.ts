import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { type Feature, type GuestCall, Refusal } from '../feature'
import { features } from '../features'
import { type Operation, project, readOperation } from '../graphql'
import { memory } from '../memory'
import { pathOf } from '../settings'
import { BEFORE_CONFIRMATION } from '../signIn/resolvers'
import { findSession, type Session } from '../signIn/sessions'
import { takeStaged } from '../staged'
import type { Customer, World } from '../world'

/** Without a prototype: names like "constructor" are no fields. */
const merge = <Key extends keyof Feature>(key: Key): NonNullable<Feature[Key]> =>
  Object.assign(Object.create(null), ...features.map((feature) => feature[key]))
const guestFields = merge('guests')
const customerFields = merge('customers')
const seedOf = memory(
  (customer: Customer): Record<string, unknown> =>
    Object.assign({}, ...features.map((feature) => feature.seed?.(customer))),
)

const bearerOf = (request: FastifyRequest): string =>
  /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? ''

/** The session of a request that carries a valid access token. */
export const sessionOf = (world: World, request: FastifyRequest): Session | undefined =>
  findSession(world, bearerOf(request))

/** For services that get the access token alone. Gives nobody when the account has moved to another phone since. */
export function customerOf(world: World, request: FastifyRequest): Customer | undefined {
  const { customer, deviceId, isConfirmed } = sessionOf(world, request) ?? {}
  const isInForce = isConfirmed && !customer?.isDeleted && customer?.device?.id === deviceId
  return isInForce ? customer : undefined
}

export const INVALID_TOKEN = {
  error: 'invalid_token',
  error_description: 'The access token is invalid or has expired.',
}
const NO_TOKEN = { error: 'unauthorized', error_description: 'Full authentication is required.' }

/** An account works on one phone at a time, and only after its owner is known. */
function checkAccess({ customer, deviceId, isConfirmed }: Session, field: string, deviceToken: unknown) {
  if (customer.isDeleted) throw new Refusal('error.security.credential.has.been.deleted')
  if (BEFORE_CONFIRMATION.has(field)) return
  if (!isConfirmed) throw new Refusal('error.security.device.stage.unauthorized')
  if (customer.device?.id !== deviceId || customer.device.token !== deviceToken)
    throw new Refusal('error.security.device.failure')
}

function answerField({ field, args }: Operation, call: GuestCall, session: Session | undefined): unknown {
  const staged = takeStaged(call.world, session?.customer.phone ?? String(args.phoneNumber), field)
  if (staged) return staged()
  if (guestFields[field]) return guestFields[field](args as never, call)
  if (!session) return null
  const { customer } = session
  const resolver = customerFields[field]
  return resolver ? resolver(args as never, { ...call, customer, session }) : seedOf(customer)[field]
}

type GraphqlBody = { query?: string; variables?: Record<string, unknown> }

export function graphqlRoutes(server: FastifyInstance, world: World): void {
  const { HOST, PROFILE_SERVICE, PRODUCT_SERVICE } = world.settings

  const answer = async (request: FastifyRequest<{ Body: GraphqlBody }>, reply: FastifyReply) => {
    let operation: Operation
    try {
      operation = readOperation(request.body.query ?? '', request.body.variables)
    } catch (error) {
      return reply.code(400).send({ errors: [{ message: (error as Error).message }] })
    }
    const session = sessionOf(world, request)
    if (!guestFields[operation.field] && !session)
      return reply.code(401).send(bearerOf(request) ? INVALID_TOKEN : NO_TOKEN)

    const { device_id, deviceid, devicetoken } = request.headers
    try {
      if (session && !guestFields[operation.field]) checkAccess(session, operation.field, devicetoken)
      const value = await answerField(
        operation,
        { world, deviceId: String(device_id ?? deviceid ?? '') },
        session,
      )
      return {
        data: {
          [operation.key]: project(value, operation.selection, `${request.protocol}://${request.host}`),
        },
      }
    } catch (error) {
      if (!(error instanceof Refusal)) request.log.error(error)
      const message = error instanceof Refusal ? error.message : 'Internal server error'
      if (error instanceof Refusal && error.status)
        return reply.code(error.status).send({ error: 'refused', error_description: message })
      return { data: { [operation.key]: null }, errors: [{ message, path: [operation.key] }] }
    }
  }

  for (const service of [PROFILE_SERVICE, PRODUCT_SERVICE])
    server.post(pathOf(`${HOST}${service}/graphql`), answer)
}
