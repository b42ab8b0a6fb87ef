import { provideServices } from '@/foundation/services'
import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { openNotice, openNotification } from './openings'
import { readNotifyExtraData } from './rules'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
const navigate = jest.fn()
beforeEach(() => {
  app = openTestApp()
  provideServices({ navigate })
  navigate.mockClear()
  serve(() => ({ body: { data: {} } }))
})

const [page] = settings.ALLOWED_LINKS.split(',')
const job = { jobCardId: 'JC1', productId: '2', outputVoucherDetailId: '3' }
const bill = { collectionCode: 'PE01', productID: 'P1', airtimeTransactionTypeID: '2' }

// As pushes bring them: every value is a text.
test.each([
  [{ typeNotifyVudiver: 'SO', brandId: '12' }, ['DetailCareProduct']],
  [{ typeNotifyVudiver: 'SO', brandId: '8' }, ['DetailTrackOrder']],
  [{ typeNotifyVudiver: 'SO' }, ['Notification']],
  [{ typeNotifyVudiver: 'HISTORY_SO', brandId: '12' }, ['HistoryCareProduct']],
  [{ typeNotifyVudiver: 'INIT_DATA_SO', isHistory: '0' }, ['TrackOrder']],
  [{ typeNotifyVudiver: 'INIT_DATA_SO', isHistory: '1' }, ['HistoryTrackOrder']],
  [{ typeNotifyVudiver: 'VUDIVER_WARRANTY', ...job }, ['Guarantee']],
  [{ typeNotifyVudiver: 'VUDIVER_WARRANTY' }, ['Notification']],
  [{ typeNotifyVudiver: 'VUDIVER_FEEDBACK' }, ['Suggestion']],
  [
    { typeNotifyVudiver: 'VUDIVER_FEEDBACK', ticketID: '6003' },
    ['Suggestion', { screen: 'DetailTicketSuggestion', params: { ticketID: 6003 } }],
  ],
  [{ destination: 'SYSTEM_feedback_6003' }, ['DetailTicketSuggestion', { ticketID: 6003 }]],
  [{ destination: 'SYSTEM_feedback_' }, ['Suggestion']],
  [{ destination: 'SYSTEM_warranty_7' }, ['Guarantee']],
  [{ typeNotifyVudiver: 'CHEQUE_EXPIRED' }, ['Notification']],
  [{ typeNotifyVudiver: 'WEB', deepLink: 'https://other.example/' }, ['Notification']],
  [
    { typeNotifyVudiver: 'REMINDER_COD_BILL', typePayment: '3', ...bill },
    ['WaterPayment', { detailSearchBillInput: bill, checkBillProcessFromHistory: true }],
  ],
  [{ typeNotifyVudiver: 'LINK', deepLink: `${page} ` }, ['DetailSO', { deepLink: page }]],
  [{ typeNotifyVudiver: 'LINK', deepLink: 'https://other.example/' }, ['Notification']],
  [{ TYPE: 'E_BILL', billID: 'B1' }, ['EBillWeb', { billID: 'B1', businessType: 'EBillNotify' }]],
  [{ typeNotifyVudiver: 'NEWER_THAN_THIS_APP' }, ['Notification']],
  [{ typeNotifyVudiver: 'toString' }, ['Notification']],
  [{}, ['Notification']],
])('a tap on the notice %j opens %j', (data, opened) => {
  app.dispatch(openNotice(readNotifyExtraData(data)))
  expect(navigate).toHaveBeenCalledTimes(1)
  const [name, params] = navigate.mock.calls[0]
  expect([name, ...(params ? [params] : [])]).toEqual(opened)
})

test('a notice of the phone gives its page a title, and a row of the notification centre leaves that to its button', () => {
  const notice = { typeNotifyVudiver: 'LINK', deepLink: page, headerName: 'Ưu đãi' }
  app.dispatch(openNotice(notice))
  app.dispatch(openNotification(notice))
  expect(navigate.mock.calls).toEqual([
    ['DetailSO', { deepLink: page, headerName: 'Ưu đãi' }],
    ['DetailSO', { deepLink: page }],
  ])
})

test('in the notification centre what leads nowhere leaves the customer there', () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  const kinds = [
    { typeNotifyVudiver: 'NEWER_THAN_THIS_APP' },
    { typeNotifyVudiver: 'LINK', deepLink: 'https://other.example/' },
    { typeNotifyVudiver: 'WEB', deepLink: 'javascript:alert(1)' },
    { typeNotifyVudiver: 'COD_BILL_DETAIL', saleorderId: '' },
  ]
  expect(kinds.map((data) => app.dispatch(openNotification(data)))).toEqual([false, false, false, false])
  expect(navigate).not.toHaveBeenCalled()
  expect(open).not.toHaveBeenCalled()
})
