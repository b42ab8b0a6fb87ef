import { lockName } from '../account/resolvers'
import { care } from '../answers'
import { subscriberOf } from '../calls/callCentre'
import { loseLine } from '../calls/gateway'
import { collect, endRace, leaveGifts } from '../campaigns/progress'
import { listPrices } from '../cleaning/prices'
import { takeFirstHour } from '../cleaning/resolvers'
import { Refusal } from '../feature'
import { type Stage, setSeason } from '../games/season'
import { announce, leaveVouchers, showPopup, take } from '../gifts/rewards'
import { addVoucher } from '../gifts/wallet'
import { NO_FACE } from '../http/uploadRoutes'
import { publish, type Trouble } from '../modules/releases'
import { addOldOrders, finishVisit, moveOrderOn } from '../orders/book'
import { gatherLists } from '../orders/gathering'
import { pointsOf } from '../points/account'
import { keepSurveysInternal } from '../reviews/resolvers'
import { seedCustomers } from '../seed/customers'
import { CHOICE_PROGRAMME } from '../seed/rewards'
import { countSentCodes, expireCodes } from '../signIn/codes'
import { bindDevice, closeSession, sessionsOfCustomer } from '../signIn/sessions'
import { stageAnswer } from '../staged'
import { staffActions } from '../support/chat'
import { takeUpTicket, writeAboutTicket } from '../support/resolvers'
import { offerUpdate, type UpdateTrouble } from '../updates/releases'
import { loseNextAnswer } from '../weather/lostAnswers'
import { addCustomer, type Customer, type Weather, type World } from '../world'

export type ScenarioFacts = Partial<
  Pick<Customer, 'phone' | 'fullName' | 'gender' | 'password' | 'openingPoints'>
> & {
  /** Decides what goes wrong on a bad day. */
  seed?: string
  /** A feature module, like "MyGift"; all of them when absent. */
  module?: string
  /** What the next lost answer is about, such as "createTicket". */
  answer?: string
  /** What the support staff writes. */
  text?: string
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

/** The next request for each of these fields gets this answer, the one after it the usual answer again. */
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

const toUpdate =
  (isMandatory: boolean, trouble?: UpdateTrouble): Scenario =>
  (world) =>
    offerUpdate(world, { isMandatory, trouble })

const toSeason = (stage: Stage): Scenario => toCustomers((_world, customer) => setSeason(customer, stage))

const refuse = (message: string) => () => {
  throw new Refusal(message)
}

const CODE_REQUESTS = ['sendSMSOTP', 'forgotPassword', 'changeNewDevice']

/** Each test has an account of its own, so that tests which run at the same time don't disturb each other. */
function addTestCustomer(world: World, facts: ScenarioFacts) {
  let number = 930_000_000
  while (world.customers.has(`0${number}`)) number += 1
  const customer = addCustomer(world, { fullName: 'Khách Thử', ...facts, phone: `0${number}` })
  announce(customer, false)
  return { phone: customer.phone }
}

/** A row: what the page /dev says beside the button, and what happens. */
type Row = [says: string, run: Scenario]

/** Named situations for demonstrations and browser tests, in the groups in which /dev shows them. */
const GROUPS: Record<string, Record<string, Row>> = {
  'Orders and visits': {
    'order-moves-on': ['The next order leaves the shop, or arrives', toCustomers(moveOrderOn)],
    'visit-done': ["The technician has been at the customer's home", toCustomers(finishVisit)],
    'syncing-orders': [
      'Lists are still being gathered; a push tells when they are there',
      toCustomers(gatherLists),
    ],
    'thousand-orders': [
      'A history of a thousand orders',
      toCustomers((_world, customer) => addOldOrders(customer, 1000)),
    ],
  },
  Cleaning: {
    'taken-hour': ['Somebody else books the first free hour', toCustomers(takeFirstHour)],
    'unfinished-booking': [
      'The next cleaning is answered without an order',
      toNextAnswer(['createCareProductV2'], () =>
        care({ tmsResponseCreateCareProduct: { saleOrderKey: '', saleOrderOnlineID: null } }),
      ),
    ],
    'no-cleaning-promotions': [
      'The promotions of the next catalogue are incomplete',
      toNextAnswer(['getDataSalePriceVudiver'], () =>
        care({ listSalePriceResponse: listPrices(3).map((price) => ({ ...price, productID: null })) }),
      ),
    ],
    'no-visit-times': [
      "The next visit times can't be loaded",
      toNextAnswer(['getDeliveryTimeTMS'], () => care({ isError: true, messageDetail: 'internal' })),
    ],
    'no-cleaning-price': [
      "The next cleaning can't be priced",
      toNextAnswer(['getPromotionProductTMS'], () => care({ isError: true, messageDetail: 'internal' })),
    ],
    'no-bank-account': [
      'The next transfer finds no bank account',
      toNextAnswer(['getPaymentAccount'], () => care({ isError: true, message: 'internal' })),
    ],
  },
  'Points and gifts': {
    'ask-before-points': [
      "Points of the next purchases wait for the customer's word",
      toCustomers((_world, customer) => {
        pointsOf(customer).acceptsAutomatically = false
      }),
    ],
    'hundred-gifts': [
      'More gifts than the badge of the home tab can count',
      toCustomers((world, customer) => {
        for (let count = 0; count < 100; count += 1) addVoucher(world, customer)
      }),
    ],
    'home-popups': [
      'New gifts and an offer, which the home tab tells of when the app next starts',
      toCustomers((_world, customer) => announce(customer, true)),
    ],
    'birthday-card': [
      'A birthday card, when the app next starts',
      toCustomers((_world, customer) => showPopup(customer, 'birthday')),
    ],
    'christmas-card': [
      'A Christmas card, when the app next starts',
      toCustomers((_world, customer) => showPopup(customer, 'christmas')),
    ],
    'last-voucher': [
      'One voucher is left to claim',
      toCustomers((world, customer) => leaveVouchers(world, customer, 1)),
    ],
    'no-vouchers': [
      'Others have taken all vouchers',
      toCustomers((world, customer) => leaveVouchers(world, customer, 0)),
    ],
    'birthday-gift-taken': [
      'The customer takes the birthday gift on another phone',
      toCustomers((world, customer) => void take({ world, customer }, CHOICE_PROGRAMME)),
    ],
    'refused-gifts': [
      "The gifts that the home tab announces can't be taken just now",
      toNextAnswer(['doAcceptPopupGift', 'doBatchAcceptPopupGift'], () => care({ isError: true })),
    ],
    'failed-gift-order': [
      "The next gift can't be ordered",
      toNextAnswer(['createSaleOrderAndAddRewardTransaction'], () =>
        care({ isError: true, status: '0', messageDetail: 'Quà đã hết. Vui lòng chọn quà khác.' }),
      ),
    ],
    'no-gift-delivery': [
      "The next delivery times and stores of a gift can't be loaded",
      toNextAnswer(['getStoreDeliveryTime', 'getStockByAddressAndProduct'], () => care({ isError: true })),
    ],
  },
  Games: {
    'failed-turn': [
      'The order knows nothing any more of the next turn of the wheel',
      toNextAnswer(['updateSaleOrderRotation'], () => care({ messageDetail: '105' })),
    ],
    'failed-wheel': [
      "The next turn of the seasonal wheel can't be booked",
      toNextAnswer(['updateSaleOrderAndProcessCurrentChallenges'], () =>
        care({ isError: true, status: '0', messageDetail: 'Lượt quay đã hết hạn.' }),
      ),
    ],
    'season-again': ['The seasonal wheel begins anew', toSeason('invited')],
    'season-unrecorded': [
      'The seasonal wheel has turned, but the campaign missed it',
      toSeason('unrecorded'),
    ],
    'season-over': ['The seasonal event is over', toSeason('over')],
    'season-unclear': ["The services don't know how far the customer has come", toSeason('unclear')],
  },
  Surveys: {
    'internal-surveys': [
      "The customer's surveys are still being tested by the staff",
      toCustomers((_world, customer) => keepSurveysInternal(customer)),
    ],
  },
  Campaigns: {
    'campaign-purchase': [
      'The customer buys what their campaigns count; gifts without a button come by themselves',
      toCustomers(collect),
    ],
    'last-campaign-gift': [
      'One of each gift is left to exchange, for all customers together',
      (world) => leaveGifts(world, 1),
    ],
    'no-campaign-gifts': ['Others have exchanged them all', (world) => leaveGifts(world, 0)],
    'race-over': [
      'The running race ends; the first ten have won',
      toCustomers((_world, customer) => endRace(customer)),
    ],
  },
  Account: {
    'saved-addresses': [
      'Two addresses in Ho Chi Minh City and one in Hanoi',
      toCustomers((_world, customer) => {
        customer.addresses = structuredClone(seedCustomers[0].addresses ?? [])
      }),
    ],
    'locked-name': [
      "The name was changed twice and can't be changed any more",
      toCustomers((_world, customer) => lockName(customer)),
    ],
    'new-email': [
      'The call centre enters another e-mail address',
      toCustomers((_world, customer) => {
        customer.email = 'moi@thu.example'
      }),
    ],
    'refused-name': [
      'The next name is refused',
      toNextAnswer(['updateCustomerInfoV2'], () => ({ isError: true, message: 'Tên không hợp lệ.' })),
    ],
    'no-face': [
      'On the next photo that is to register a face, none is found',
      toNextAnswer(['face/register'], () => NO_FACE),
    ],
    'refused-deletion': [
      "The account can't be deleted just now",
      toNextAnswer(['removeCredentialVudiver'], () => ({ isError: true, message: 'internal' })),
    ],
  },
  'Sign-in': {
    'other-device': [
      'Another phone takes the account over',
      toCustomers((_world, customer) => {
        bindDevice(customer, { id: 'another-phone', name: 'Điện thoại khác' })
      }),
    ],
    'expired-token': ['The access token expires; the app gets a new one', toCustomers(expireTokens)],
    'one-day-tokens': [
      'Tokens live one day: the app asks for new ones at every start',
      toCustomers((world, customer) => {
        customer.tokenLifetime = 24 * 3600
        expireTokens(world, customer)
      }),
    ],
    'deleted-account': [
      'The account was deleted without this phone',
      toCustomers((_world, customer) => {
        customer.isDeleted = true
      }),
    ],
    'ended-sign-in': [
      'The sign-in has ended for good',
      toCustomers((world, customer) => {
        for (const session of sessionsOfCustomer(world, customer)) closeSession(world, session)
      }),
    ],
    'new-customer': ["An account of one's own, with the next free number", addTestCustomer],
  },
  'Codes that fail': {
    'expired-code': [
      'The time of the last code is over',
      toCustomers((world, { phone }) => expireCodes(world, phone)),
    ],
    'three-codes': [
      'Three codes were sent in a short time: the next is refused',
      toCustomers((world, { phone }) => countSentCodes(world, phone, 3)),
    ],
    'six-codes': [
      "The day's six codes are spent",
      toCustomers((world, { phone }) => countSentCodes(world, phone, 6)),
    ],
    'code-exists': [
      'The service refuses: a code is still good',
      toNextAnswer(CODE_REQUESTS, refuse('oauth.otp.create.error.otp_exists')),
    ],
    'too-many-codes': [
      'The service refuses: too many requests',
      toNextAnswer(CODE_REQUESTS, refuse('Too many requests - 429')),
    ],
    'no-device-token': [
      'The next code is right, but the phone is not bound',
      toNextAnswer(['verifyOTP'], () => ({ deviceToken: '{noop}', deviceStage: 'OTP_UPDATED' })),
    ],
  },
  'Support chat': {
    'staff-writes': [
      'The staff writes to the customer',
      (world, facts) =>
        toCustomers((_, customer) => staffActions.write(world, customer, facts.text))(world, facts),
    ],
    'staff-sends-picture': ['… sends a picture', toCustomers(staffActions.sendPicture)],
    'staff-closes-chat': ['… and ends the conversation', toCustomers(staffActions.close)],
    'staff-writes-ticket': [
      "The staff writes about the customer's newest ticket",
      (world, facts) =>
        toCustomers((_, customer) => writeAboutTicket(world, customer, facts.text))(world, facts),
    ],
    'ticket-taken-up': [
      "A technician takes up the newest ticket, which can't be deleted any more",
      toCustomers((_world, customer) => takeUpTicket(customer)),
    ],
    'refused-ticket': [
      "The next ticket can't be opened",
      toNextAnswer(['createFeedBackChatRequest'], () => ({ isError: true })),
    ],
    'long-chat': [
      'The conversation is five thousand messages long',
      toCustomers((world, customer) => staffActions.fill(world, customer)),
    ],
  },
  Calls: {
    'no-call-account': [
      'The customer has no account at the call centre',
      toCustomers((_world, customer) => {
        subscriberOf(customer).isClosed = true
      }),
    ],
    'lost-call-line': ['The line of a running call breaks; the phone opens it again', toCustomers(loseLine)],
  },
  'Services and network': {
    'fine-service': ['All is well again', toWeather('fine')],
    'bad-day': [
      'Slow, lost, doubled and refused answers, rate limits, tokens of twenty seconds',
      (world, { seed = String(world.now()) }) => {
        Object.assign(world, { weather: 'bad-day', seed })
        return { weather: world.weather, seed }
      },
    ],
    'lost-answer': [
      'The next thing that changes something is done, but its answer gets lost',
      (world, facts) => {
        const customers = customersMeant(world, facts)
        for (const { phone } of customers) loseNextAnswer(world, phone, facts.answer)
        return { customers: customers.map(({ phone }) => phone) }
      },
    ],
    'slow-service': ['Every answer comes four seconds late', toWeather('slow')],
    'silent-service': ['No answer ever comes', toWeather('silent')],
    'broken-service': ['A proxy answers with a page of its own', toWeather('broken')],
    'failing-service': ['The services fail', toWeather('failing')],
    'missing-service': ['Nobody is there under the address', toWeather('missing')],
    'refusing-service': ['Every call is refused, and no new token mends it', toWeather('refusing')],
  },
  'New versions': {
    'new-update': ['An update over the air', toUpdate(false)],
    'mandatory-update': ['One that the customer has to take', toUpdate(true)],
    'missing-update': ['One whose package is missing', toUpdate(false, 'missing')],
    'changed-update': ['One that was changed on its way', toUpdate(false, 'changed')],
    'new-modules': ['Feature modules are published anew', toModules()],
    'slow-modules': ['… four seconds late', toModules('slow')],
    'cut-modules': ['… and arrive half', toModules('cut')],
    'changed-modules': ['… and have something added on their way', toModules('changed')],
  },
}

const rows: Record<string, Row> = Object.assign({}, ...Object.values(GROUPS))

/** What happens, by name: POST /dev/scenario/<name>. */
export const scenarios: Record<string, Scenario> = Object.fromEntries(
  Object.entries(rows).map(([name, [, run]]) => [name, run]),
)

/** The names and their texts, as the page shows them. */
export const scenarioTexts = Object.entries(GROUPS).map(([title, group]) => ({
  title,
  rows: Object.entries(group).map(([name, [says]]) => ({ name, says })),
}))
