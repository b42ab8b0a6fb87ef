import { act, render } from '@testing-library/react'
import type { ComponentType } from 'react'
import { Provider } from 'react-redux'
import { WrapperRepackContainer } from '@/components/modules/WrapperRepackContainer'
import { saves, warranty } from '@/features/notifications/state/notifiReducer'
import { billCheck } from '@/features/orders/state/historyFinanceReducer'
import { service } from '@/foundation/services'
import { fakeNavigation } from '@/testing/fakeNavigation'
import { openTestApp } from '@/testing/testApp'
import { type HostName, hosts } from '../hosts'
import { loadHost } from './ModuleHost'

// The map needs what the test environment doesn't have.
jest.mock('@/platform/map', () => ({}))
/** Called when a module is drawn for the first time. */
const mockStart = jest.fn()
jest.mock('@/components/modules/WrapperRepackContainer', () => ({
  WrapperRepackContainer: jest.fn(() => {
    jest.requireActual('react').useState(mockStart)
    return null
  }),
}))

async function open(name: HostName, params?: object) {
  const app = openTestApp()
  const Host = (await loadHost(name)) as ComponentType<never> as ComponentType<{
    navigation: object
    route: object
  }>
  const given = () => jest.mocked(WrapperRepackContainer).mock.lastCall?.[0] as Record<string, unknown>
  const navigation = { ...fakeNavigation(), push: jest.fn() }
  const draw = (params?: object) => (
    <Provider store={service('store') as never}>
      <Host navigation={navigation} route={{ name, params }} />
    </Provider>
  )
  const { rerender } = render(draw(params))
  return { ...app, navigation, given, openAgain: (params?: object) => rerender(draw(params)) }
}

const bill = { collectionCode: 'PE01', productID: 'P1', airtimeTransactionTypeID: 2 }
const reminder = { detailSearchBillInput: bill, checkBillProcessFromHistory: true }

test.each<[HostName, object | undefined, object]>([
  ['WaterPayment', reminder, { ...bill, prevScreen: 'OrderDetails', checkBillProcessFromHistory: true }],
  ['WaterPayment', undefined, { prevScreen: '', collectionCode: undefined }],
  ['ElectricityPayment', reminder, { ...bill, prevScreen: undefined }],
  ['PostPaidPayment', reminder, { fromDetailScreenData: bill, collectionCode: undefined }],
  ['PostPaidPayment', undefined, { fromDetailScreenData: null }],
  ['PostPaidPayment', { bankPaymentInput: bill }, { bankPaymentScreenInput: bill }],
  ['MapScreen', { isViewOne: false }, { brandArgs: '' }],
  ['MapScreen', { brand: 'Norbavia' }, { brandArgs: 'Norbavia' }],
  ['TestingModule', undefined, { source: { uri: 'logo_hoz' } }],
])('%s opened with %j', async (name, params, expected) => {
  const { given } = await open(name, params)
  const { feature, entry, title, stack } = hosts[name]
  expect(given()).toMatchObject({ infoModule: { namePlugin: feature, container: entry }, name: title })
  expect(given()[stack]).toHaveProperty('Navigator')
  for (const [key, value] of Object.entries(expected)) expect(given()[key]).toEqual(value)
})

test('the details of a payment open above the module and forget the last check of a bill; without a number nothing opens', async () => {
  const { navigation, given, state, dispatch } = await open('ElectricityPayment')
  const showPayment = given().handleNavToDetails as (id?: string) => void
  dispatch(billCheck.start())
  act(() => showPayment(''))
  expect(navigation.push).not.toHaveBeenCalled()
  act(() => showPayment('HD1'))
  expect(navigation.push).toHaveBeenCalledWith('OrderDetailsFinance', { saleOrderId: 'HD1' })
  expect(state().historyFinanceReducer.checkBillService.loading).toBe(false)
})

test('a module starts afresh when a notification opens it for something else', async () => {
  const { openAgain, given } = await open('ElectricityPayment', reminder)
  openAgain(reminder)
  expect(mockStart).toHaveBeenCalledTimes(1)
  openAgain({ detailSearchBillInput: { ...bill, collectionCode: 'PE02' } })
  expect([mockStart.mock.calls.length, given().collectionCode]).toEqual([2, 'PE02'])
})

test('a module hears why it was opened, and of what changes in the store', async () => {
  const { given, dispatch } = await open('Guarantee')
  expect(given().notificationData).toEqual({})
  act(() => {
    dispatch(warranty({ jobCardId: 'JC1' } as never))
    dispatch(saves.entry({ screenName: 'DetailGuarantee' }))
  })
  expect(given()).toMatchObject({
    notificationData: { screenName: 'DetailGuarantee' },
    detailData: { jobCardId: 'JC1' },
    isConnected: true,
  })
  expect(given().UploadFile).toEqual(expect.any(Function))
})

const BASICS = `SafeAreaProvider withPerformance WrapperContainerTab queries mutations graphqlBase helper usePrevious
  MyText userInfo`
const WALLET = `${BASICS} ItemGuarantee TechHelpCallButton HOTLINE_LIST_NAME constants Colors Mixins Typography date
  GradientText DashedLine NewBaseWrapperContainer Skeleton Barcode notificationData`
const MEDIA = `KImage Avatar VideoViewer PopupHeaderImage CloseButton BaseModal WrapperContainerBase getAccessApp
  ImgRiZu permission pickMultiple pickSingleWithCamera OBJECT_ITEM_CHAT WrapperKeyboardCustom FlatListMediaV2
  isConnected`
const PAYMENT = 'bankPaymentScreenInput checkBillProcessFromHistory handleNavToDetails'
const BILL = 'collectionCode productID airtimeTransactionTypeID'

/** What the authors of modules know of their hosts: they have this list, and not the app. */
const KNOWN: Record<HostName, string> = {
  ElectricityPayment: `ElectricityStack ${PAYMENT} ${BILL}`,
  WaterPayment: `WaterStack ${PAYMENT} ${BILL} prevScreen`,
  PostPaidPayment: `PostPaidStack ${PAYMENT} fromDetailScreenData`,
  TestingModule: 'Stack source',
  Suggestion: `Stack ${WALLET} ${MEDIA} getAllMessageWithRoomName getLastChannelWithID generateID sendMessageImage
    sendMessageVideo VudiverButton ListMediaOnline VudiverMediaPickerArea loading uploadFile`,
  Guarantee: `Stack ${BASICS} ${MEDIA} TechHelpCallButton HOTLINE_LIST_NAME date notificationData track UploadFile
    TXT_ERROR_SYSTEM STATUS_CODE_UNKNOW STATUS_CODE VideoThumbnail ElementResult Button actionSuggesstionCreator
    AndroidBackHandler useAppReview detailData`,
  GiftScreen: `Stack ${WALLET} HomeChallenges actionWowGiftCreator actionChallengeCampaignCreator track`,
  MapScreen: `Stack Animated AnimatedProps animations BottomSheet common components config Mapbox selectors stylesL
    userInfo brandArgs`,
  GameModule: `GameWorkspaceStack ${BASICS} constants Colors Skeleton WrapperContainerBase WheelCore`,
  TermsModule: 'TermsStack commom components styles config route',
}

test.each(Object.entries(KNOWN) as [HostName, string][])(
  '%s gives its module what modules know, no more and no less',
  async (name, known) => {
    const { given } = await open(name)
    const names = ['infoModule', 'name', 'navigation', ...known.split(/\s+/)]
    expect(Object.keys(given()).sort()).toEqual(names.sort())
  },
)
