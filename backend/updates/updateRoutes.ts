import type { FastifyInstance } from 'fastify'
import type { World } from '../world'
import { currentOffer, packageOf } from './releases'

type Check = { Querystring: { label?: string; app_version?: string } }

/** The service for updates over the air. It has packages for browsers; phones would need builds of their own. */
export function updateRoutes(server: FastifyInstance, world: World): void {
  const protocol = '/updates/v0.1/public/codepush'

  server.get<Check>(`${protocol}/update_check`, ({ query, protocol, host }) => {
    const offer = currentOffer(world)
    const found = offer && offer.label !== query.label ? packageOf(world, offer.label) : undefined
    if (!offer || !found) return { update_info: { is_available: false } }
    return {
      update_info: {
        is_available: true,
        is_mandatory: offer.isMandatory,
        label: offer.label,
        description: 'Ứng dụng nhanh và ổn định hơn.',
        target_binary_range: query.app_version ?? '',
        download_url: `${protocol}://${host}/updates/packages/${offer.label}`,
        package_hash: found.hash,
        package_size: found.text.length,
        signature: found.signature,
      },
    }
  })

  server.get<{ Params: { label: string } }>('/updates/packages/:label', ({ params }, reply) => {
    const offer = currentOffer(world)
    const found = offer?.label === params.label ? packageOf(world, offer.label) : undefined
    if (!found || offer?.trouble === 'missing') return reply.code(404).send({ error: 'not_found' })
    return reply.type('application/json').send(offer?.trouble === 'changed' ? `${found.text} ` : found.text)
  })

  server.post(`${protocol}/report_status/:step`, (_request, reply) => reply.send('OK'))
}
