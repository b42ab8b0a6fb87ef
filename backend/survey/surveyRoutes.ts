import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { FastifyInstance } from 'fastify'
import { pathOf } from '../settings'
import type { World } from '../world'

/** The survey site, as far as the app needs it: one form in which customers report. */
export function surveyRoutes(server: FastifyInstance, { settings }: World): void {
  const page = readFileSync(join(__dirname, 'page.html'), 'utf8').replaceAll('HOTLINE', settings.CALL_CENTER)
  for (const folder of ['app', 'appStaging']) {
    server.get(pathOf(`${settings.REPORT_HOST}/crm/survey/${folder}/survey_app.html`), (_request, reply) =>
      reply.type('text/html; charset=utf-8').send(page),
    )
  }
}
