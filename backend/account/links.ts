import { done } from '../answers'
import { DAY, localTime } from '../dates'
import type { Feature, GuestCall } from '../feature'
import { memory } from '../memory'
import { partnerApps } from '../seed/account'
import { type Customer, randomToken, type World } from '../world'

const phonesOf = memory((_: World) => new Map<string, Map<string, number>>())

/** When each partner app was linked. Links belong to the phone: whoever signs in on it sees the same. */
function appsOn({ world, deviceId }: GuestCall): Map<string, number> {
  const phones = phonesOf(world)
  const apps =
    phones.get(deviceId) ??
    new Map([
      ['tho-velmora', world.now() - 20 * DAY],
      ['pimora', world.now() - 8 * DAY],
    ])
  phones.set(deviceId, apps)
  return apps
}

const bagsOf = memory(({ since, openingPoints }: Customer) => {
  // A new customer has linked no bag yet, but can scan these.
  const isNew = openingPoints === 0
  const bag = (itemCode: string, itemName: string, days: number) => ({
    itemCode,
    itemName,
    linkedAt: isNew ? 0 : since - days * DAY,
    isLinked: false,
    /** Somebody else has it now. */
    isTaken: false,
  })
  return [
    { ...bag('TUI0001', 'Túi xanh Pellora', 12), isLinked: !isNew },
    bag('TUI0002', 'Túi giữ nhiệt Pellora', 40),
    { ...bag('TUI0003', 'Túi vải Pellora', 90), isTaken: true },
  ]
})

/** The answer to the scan of a bag's code, which links the bag to the customer; none when it is no bag's code. */
export function scanBag(world: World, customer: Customer, code: string) {
  const bag = bagsOf(customer).find(({ itemCode }) => itemCode === code.trim())
  if (!bag) return undefined
  if (bag.isTaken) return { isError: true, messageDetail: 'Túi này đang được liên kết với khách hàng khác.' }
  bag.isLinked = true
  bag.linkedAt = world.now()
  return { ...done, statusAccumulate: { status: 1, point: 0, pendingTime: 0 } }
}

/** The partners' requests that the customer has confirmed, by id. */
const confirmedBy = memory((_: Customer) => new Set<string>())

type PartnerSignIn = { authenticatorId?: string; opaque?: string }
type WebSiteAnswer = { notifyID: string; isVerified: boolean }
type IdentityRequest = { id: string; partneID: string; crmOrderID: string }

export const links: Feature = {
  customers: {
    /** What a partner's app or web site asks the customer to confirm. */
    authenticatorGetInfoByID: ({ id, partneID, crmOrderID }: IdentityRequest, { world, customer }) => ({
      id,
      verified: confirmedBy(customer).has(id),
      username: customer.phone,
      partnerId: partneID,
      opaque: `opaque-${id}`,
      callbackUrl: 'https://zelvano.example/xac-nhan',
      callbackUrlFail: 'https://zelvano.example/tu-choi',
      urlSchema: 'https://zelvano.example/xac-nhan',
      deltaTime: 0,
      expireTime: world.now() + 5 * 60_000,
      data: { source: 'Thợ Velmora', partnerid: partneID, crmorderid: crmOrderID, extradescription: '' },
    }),
    /** Signs the customer in to the app of the shops for mother and child. */
    authenticatorPimoraProfile: ({
      inputAuthenticatorPimora,
    }: {
      inputAuthenticatorPimora: PartnerSignIn
    }) => {
      const { authenticatorId, opaque } = inputAuthenticatorPimora
      if (!authenticatorId || !opaque) return { error: true, message: 'Yêu cầu đăng nhập không hợp lệ.' }
      return {
        error: false,
        message: '',
        loginAuthenPimoraResponse: {
          DeviceToken: randomToken(),
          access_token: randomToken(),
          refresh_token: randomToken(),
          appId: 'krv-pimora-app-api',
          credential_stage: 'PASSWORD_UPDATED',
          expires_in: 365 * 86_400,
          scope: 'app',
          token_type: 'bearer',
        },
      }
    },
    authenticatorAppVerify: ({ id }: { id: string }, { customer }) => {
      confirmedBy(customer).add(id)
      return { urlSchema: 'https://zelvano.example/xac-nhan' }
    },
    authenticateVerifyByOpaque: ({ notifyID, isVerified }: WebSiteAnswer, { customer }) => {
      if (!isVerified) return { callbackUrl: 'https://zelvano.example/tu-choi' }
      confirmedBy(customer).add(notifyID)
      return { callbackUrl: 'https://zelvano.example/xac-nhan' }
    },
    getVerifiedAppByDeviceID: (_: unknown, call) => {
      const { world } = call
      const apps = appsOn(call)
      return {
        ...done,
        listVerifiedApp: partnerApps
          .filter(({ id }) => apps.has(id))
          .map((app) => ({
            ...app,
            createTime: localTime(apps.get(app.id) ?? world.now()),
            expireTime: localTime(world.now() + 300 * DAY),
            isExpireTime: false,
          })),
      }
    },
    getSuggestionApp: (_: unknown, call) => ({
      ...done,
      listSuggestionApp: partnerApps.filter(({ id }) => !appsOn(call).has(id)),
    }),
    createVerifiedApp: ({ appID }: { appID: string }, call) => {
      if (!partnerApps.some(({ id }) => id === appID))
        return { isError: true, messageDetail: 'Ứng dụng không tồn tại.' }
      appsOn(call).set(appID, call.world.now())
      return done
    },
    removeVerifiedAppByID: ({ id }: { id: string }, call) => ({
      ...done,
      isRemoved: appsOn(call).delete(id),
    }),
    getListItemESGByCustomer: (_: unknown, { customer }) => ({
      ...done,
      lstItemEsgByCustomer: bagsOf(customer)
        .filter(({ linkedAt }) => linkedAt > 0)
        .map(({ itemCode, itemName, linkedAt, isLinked }, index) => ({
          itemLinkId: index + 1,
          itemId: index + 1,
          itemCode,
          itemName,
          linkStatus: isLinked ? 'LINKED' : 'UNLINKED',
          linkStatusName: isLinked ? 'Đã liên kết' : 'Chưa liên kết',
          partnerId: 5,
          thumnail: '/static/art/product/bag.svg',
          linkedDate: localTime(linkedAt).slice(0, 10).split('-').reverse().join('/'),
        })),
    }),
    acctionLinkItemESGByCustomer: ({ itemCode }: { itemCode: string }, { customer }) => {
      const bag = bagsOf(customer).find((entry) => entry.itemCode === itemCode && entry.isLinked)
      if (!bag) return { isError: true, message: 'Túi chưa được liên kết.' }
      bag.isLinked = false
      const { itemName } = bag
      return {
        ...done,
        linkEsgByCustomerResponse: { itemCode, itemName, customerID: customer.id, linkStatus: 'UNLINKED' },
      }
    },
  },
}
