import { done } from '../answers'
import { DAY, localTime } from '../dates'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { partnerApps } from '../seed/account'
import { type Customer, randomToken, type World } from '../world'

/** What belongs to the account besides the phone: partner apps and reusable shopping bags. */
const linksOf = memory((customer: Customer) => ({
  apps: new Map([
    ['tho-velmora', customer.since - 20 * DAY],
    ['pimora', customer.since - 8 * DAY],
  ]),
  bags: [
    {
      itemCode: 'TUI0001',
      itemName: 'Túi xanh Pellora',
      linkedAt: customer.since - 12 * DAY,
      isLinked: true,
    },
    {
      itemCode: 'TUI0002',
      itemName: 'Túi giữ nhiệt Pellora',
      linkedAt: customer.since - 40 * DAY,
      isLinked: false,
    },
  ],
}))

/** Scanning a bag's code links it to the customer; false when it is no bag's code. */
export function linkBag(world: World, customer: Customer, code: string): boolean {
  const bag = linksOf(customer).bags.find(({ itemCode }) => itemCode === code.trim())
  if (!bag) return false
  bag.isLinked = true
  bag.linkedAt = world.now()
  return true
}

type PartnerSignIn = { authenticatorId?: string; opaque?: string }
type IdentityRequest = { id: string; partneID: string; crmOrderID: string }

export const links: Feature = {
  customers: {
    /** What a partner's app or web site asks the customer to confirm. */
    authenticatorGetInfoByID: ({ id, partneID, crmOrderID }: IdentityRequest, { world, customer }) => ({
      id,
      verified: false,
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
    authenticatorAppVerify: () => ({ urlSchema: 'https://zelvano.example/xac-nhan' }),
    authenticateVerifyByOpaque: ({ isVerified }: { isVerified: boolean }) => ({
      callbackUrl: isVerified ? 'https://zelvano.example/xac-nhan' : 'https://zelvano.example/tu-choi',
    }),
    getVerifiedAppByDeviceID: (_: unknown, { world, customer }) => {
      const { apps } = linksOf(customer)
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
    getSuggestionApp: (_: unknown, { customer }) => ({
      ...done,
      listSuggestionApp: partnerApps.filter(({ id }) => !linksOf(customer).apps.has(id)),
    }),
    createVerifiedApp: ({ appID }: { appID: string }, { world, customer }) => {
      if (!partnerApps.some(({ id }) => id === appID))
        return { isError: true, messageDetail: 'Ứng dụng không tồn tại.' }
      linksOf(customer).apps.set(appID, world.now())
      return done
    },
    removeVerifiedAppByID: ({ id }: { id: string }, { customer }) => ({
      ...done,
      isRemoved: linksOf(customer).apps.delete(id),
    }),
    getListItemESGByCustomer: (_: unknown, { customer }) => ({
      ...done,
      lstItemEsgByCustomer: linksOf(customer).bags.map(
        ({ itemCode, itemName, linkedAt, isLinked }, index) => ({
          itemLinkId: index + 1,
          itemId: index + 1,
          itemCode,
          itemName,
          linkStatus: isLinked ? 'LINKED' : 'UNLINKED',
          linkStatusName: isLinked ? 'Đã liên kết' : 'Chưa liên kết',
          partnerId: 5,
          thumnail: '/static/art/product/bag.svg',
          linkedDate: localTime(linkedAt).slice(0, 10).split('-').reverse().join('/'),
        }),
      ),
    }),
    acctionLinkItemESGByCustomer: ({ itemCode }: { itemCode: string }, { customer }) => {
      const bag = linksOf(customer).bags.find((entry) => entry.itemCode === itemCode && entry.isLinked)
      if (!bag) return { isError: true, messageDetail: 'Túi chưa được liên kết.' }
      bag.isLinked = false
      const { itemName } = bag
      return {
        ...done,
        linkEsgByCustomerResponse: { itemCode, itemName, customerID: customer.id, linkStatus: 'UNLINKED' },
      }
    },
  },
}
