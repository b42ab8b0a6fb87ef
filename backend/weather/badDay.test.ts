/** @jest-environment node */
import { call, type Phone, signIn, startPhone } from '../testing'
import { loseNextAnswer } from './lostAnswers'

jest.mock('node:timers/promises', () => ({ setTimeout: async () => {} }))

const READ = '{ getTotalPointByCustomer { pointByCustomer { totalPoint } } }'
const WRITE = 'mutation { createCheque(points: "1") { isError } }'

async function startBadDay(seed: string): Promise<Phone> {
  const phone = startPhone()
  await signIn(phone)
  Object.assign(phone.server.world, { weather: 'bad-day', seed })
  return phone
}

/** What becomes of a hundred equal calls: their status, or nothing where the connection broke. */
async function send(phone: Phone, query: string): Promise<(number | undefined)[]> {
  const answers: (number | undefined)[] = []
  for (let count = 0; count < 100; count += 1) {
    phone.clock.now += 1000
    answers.push(
      await call(phone, query).then(
        ({ status }) => status,
        () => undefined,
      ),
    )
  }
  return answers
}

test('the same seed brings the same day, in whatever order calls arrive; another one brings another', async () => {
  const [phone, again, other] = [await startBadDay('1'), await startBadDay('1'), await startBadDay('2')]
  const reads = await send(phone, READ)
  const writes = await send(phone, WRITE)
  expect(await send(again, WRITE)).toEqual(writes)
  expect(await send(again, READ)).toEqual(reads)
  expect(await send(other, READ)).not.toEqual(reads)
  // Much goes wrong, but most calls get through.
  const good = reads.filter((status) => status === 200).length
  expect([good > 70, good < 95]).toEqual([true, true])
})

test('a mutation is carried out once at most, also when its answer gets lost', async () => {
  const phone = startPhone()
  await signIn(phone)
  const countPoints = async () =>
    (await call(phone, READ)).data.getTotalPointByCustomer.pointByCustomer.totalPoint
  const before = await countPoints()
  Object.assign(phone.server.world, { weather: 'bad-day', seed: '1' })
  const heard = (await send(phone, WRITE)).filter((status) => status === 200).length
  phone.server.world.weather = 'fine'
  const done = before - (await countPoints())
  expect([done > heard, done <= 100]).toEqual([true, true])
})

test('exactly one answer gets lost when that is asked for, and only after its work was done', async () => {
  const phone = startPhone()
  await signIn(phone)
  const points = async () => (await call(phone, READ)).data.getTotalPointByCustomer.pointByCustomer.totalPoint
  const before = await points()
  const [customer] = phone.server.world.customers.values()
  loseNextAnswer(phone.server.world, customer.phone, 'createCheque')
  await expect(call(phone, WRITE)).rejects.toThrow()
  expect(await points()).toBe(before - 1)
  expect((await call(phone, WRITE)).status).toBe(200)
})
