import { scenarios } from './dev/scenarios'
import { seedCustomers } from './seed/customers'
import { createServer } from './server'

const port = Number(process.env.PORT ?? 8787)

async function main(): Promise<void> {
  const server = createServer({ say: (line) => console.log(line) })
  const { BAD_DAY: seed } = process.env
  if (seed) scenarios['bad-day'](server.world, { seed })
  const address = await server.listen({ host: '127.0.0.1', port })
  // With live reload the app comes from the bundler.
  const app = process.env.APP_ADDRESS ?? address
  const accounts = seedCustomers.map(({ phone, about }) => `  ${phone}  ${about}`)
  console.log(`
Zelvano is ready: ${app}
The world outside the app: ${address}/dev

Phone numbers to sign in with (any other number begins as a new customer):
${accounts.join('\n')}

One-time codes appear here:`)
}

main().catch((error: unknown) => {
  const isTaken = (error as { code?: string }).code === 'EADDRINUSE'
  console.error(isTaken ? `Port ${port} is taken. Set another one: PORT=${port + 1} npm start` : error)
  process.exit(1)
})
