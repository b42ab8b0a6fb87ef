import { care } from '../answers'
import { Refusal } from '../feature'
import { showPopup } from '../gifts/rewards'
import { addVoucher } from '../gifts/wallet'
import { publish, type Trouble } from '../modules/releases'
import { addOldOrders, finishVisit, moveOrderOn } from '../orders/book'
import { gatherLists } from '../orders/gathering'
import { pointsOf } from '../points/account'
import { countSentCodes, expireCodes } from '../sign-in/codes'
import { bindDevice, closeSession, sessionsOfCustomer } from '../sign-in/sessions'
import { stageAnswer } from '../staged'
import { addCustomer, type Customer, type Weather, type World } from '../world'

export type ScenarioFacts = Partial<
  Pick<Customer, 'phone' | 'fullName' | 'gender' | 'password' | 'openingPoints'>
> & {
  /** Decides what goes wrong on a bad day. */
  seed?: string
  /** A feature module, like "MyGift"; all of them when absent. */
  module?: string
}

type Scenario = (world: World, facts: ScenarioFacts) => unknown

/** The customer whose number was given, or all who are signed in. */
function customersMeant(world: World, { phone }: ScenarioFacts): Customer[] {
  const customers = [...world.customers.values()]
  return phone
    ? customers.filter((customer) => customer.phone === phone)
    : customers.filter((customer) => sessionsOfCustomer(world, customer).length > 0)
}

const toCustomers =
  (act: (world: World, customer: Customer) => void): Scenario =>
  (world, facts) => {
    const customers = customersMeant(world, facts)
    for (const customer of customers) act(world, customer)
    return { customers: customers.map(({ phone }) => phone) }
  }

function expireTokens(world: World, customer: Customer): void {
  for (const session of sessionsOfCustomer(world, customer)) session.expiresAt = world.now()
}

const toWeather =
  (weather: Weather): Scenario =>
  (world) => {
    world.weather = weather
    return { weather }
  }

/** The next call of each field is answered so, the one after it as always. */
const toNextAnswer = (fields: string[], answer: () => unknown): Scenario =>
  toCustomers((world, { phone }) => {
    for (const field of fields) stageAnswer(world, phone, field, answer)
  })

/** A new release, so that phones ask for its scripts. */
const toModules =
  (trouble?: Trouble): Scenario =>
  (world, { module }) => {
    publish(world, module, trouble)
    return { module: module ?? 'all' }
  }

const refuse = (message: string) => () => {
  throw new Refusal(message)
}

const CODE_REQUESTS = ['sendSMSOTP', 'forgotPassword', 'changeNewDevice']

/** Named situations for demonstrations and browser tests: POST /dev/scenario/<name>. */
export const scenarios: Record<string, Scenario> = {
  /** The next call is refused with 401; a refresh mends it. */
  'expired-token': toCustomers(expireTokens),
  /** From the next call on, tokens live one day: the app asks for new ones at every start. */
  'one-day-tokens': toCustomers((world, customer) => {
    customer.tokenLifetime = 24 * 3600
    expireTokens(world, customer)
  }),
  /** Neither token works any more. */
  'ended-sign-in': toCustomers((world, customer) => {
    for (const session of sessionsOfCustomer(world, customer)) closeSession(world, session)
  }),
  /** Somebody signs in to the account on another phone. */
  'other-device': toCustomers((_world, customer) => {
    bindDevice(customer, { id: 'another-phone', name: 'Điện thoại khác' })
  }),
  /** The next request for a code is refused: three codes were sent in a short time. */
  'three-codes': toCustomers((world, { phone }) => countSentCodes(world, phone, 3)),
  /** The next request for a code is refused: the day's six codes are spent. */
  'six-codes': toCustomers((world, { phone }) => countSentCodes(world, phone, 6)),
  /** The time of the code that was sent last is over. */
  'expired-code': toCustomers((world, { phone }) => expireCodes(world, phone)),
  /** The service for codes refuses by itself: a code is still good, or there were too many requests. */
  'code-exists': toNextAnswer(CODE_REQUESTS, refuse('oauth.otp.create.error.otp_exists')),
  'too-many-codes': toNextAnswer(CODE_REQUESTS, refuse('Too many requests - 429')),
  /** The code is right, but the phone is not bound. */
  'no-device-token': toNextAnswer(['verifyOTP'], () => ({
    deviceToken: '{noop}',
    deviceStage: 'OTP_UPDATED',
  })),
  /** Orders, services and warranties are still being gathered; a push tells when they are there. */
  'syncing-orders': toCustomers(gatherLists),
  /** The next order leaves the shop, then arrives; the technician has been at the customer's home. */
  'order-moves-on': toCustomers(moveOrderOn),
  'visit-done': toCustomers(finishVisit),
  /** A history of a thousand orders. */
  'thousand-orders': toCustomers((_world, customer) => addOldOrders(customer, 1000)),
  /** The next gift can't be ordered, the next turn of the wheel not be booked. */
  'failed-gift-order': toNextAnswer(['createSaleOrderAndAddRewardTransaction'], () =>
    care({ isError: true, status: '0', messageDetail: 'Quà đã hết. Vui lòng chọn quà khác.' }),
  ),
  'failed-wheel': toNextAnswer(['updateSaleOrderAndProcessCurrentChallenges'], () =>
    care({ isError: true, status: '0', messageDetail: 'Lượt quay đã hết hạn.' }),
  ),
  /** The gifts that the home tab announces can't be taken just now. */
  'refused-gifts': toNextAnswer(['doAcceptPopupGift', 'doBatchAcceptPopupGift'], () =>
    care({ isError: true }),
  ),
  /** More gifts than the badge of the home tab can count. */
  'hundred-gifts': toCustomers((world, customer) => {
    for (let count = 0; count < 100; count += 1) addVoucher(world, customer)
  }),
  'birthday-card': toCustomers((_world, customer) => showPopup(customer, 'birthday')),
  'christmas-card': toCustomers((_world, customer) => showPopup(customer, 'christmas')),
  /** Points of the next purchases wait for the customer's word. */
  'ask-before-points': toCustomers((_world, customer) => {
    pointsOf(customer).acceptsAutomatically = false
  }),
  /** Feature modules are published anew: as they should be, four seconds late, half, or with something added. */
  'new-modules': toModules(),
  'slow-modules': toModules('slow'),
  'cut-modules': toModules('cut'),
  'changed-modules': toModules('changed'),
  /** An account of one's own, so that tests running side by side don't meet. */
  'new-customer': (world, facts) => {
    const taken = (phone: string) => world.customers.has(phone)
    let number = 930_000_000
    while (taken(`0${number}`)) number += 1
    const { phone } = addCustomer(world, {
      fullName: 'Khách Thử',
      ...facts,
      phone: facts.phone ?? `0${number}`,
    })
    return { phone }
  },
  'slow-service': toWeather('slow'),
  'silent-service': toWeather('silent'),
  /** A proxy answers with a page of its own; a service with a record; nobody is there under the address. */
  'broken-service': toWeather('broken'),
  'failing-service': toWeather('failing'),
  'missing-service': toWeather('missing'),
  /** A 401 that no new token mends. */
  'refusing-service': toWeather('refusing'),
  /** Slow, lost, doubled and refused answers, rate limits and tokens of twenty seconds. */
  'bad-day': (world, { seed = String(world.now()) }) => {
    Object.assign(world, { weather: 'bad-day', seed })
    return { weather: world.weather, seed }
  },
  'fine-service': toWeather('fine'),
}
