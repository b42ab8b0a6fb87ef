import { surveyScript } from './script'

const customer = { cus_name: 'Nguyễn "Bi" </script>', cus_phone: '0930000000', cus_wardid: -1 }
const sent: string[] = []

/** What phones do once the page has loaded. */
function openForm(page: object): void {
  sent.length = 0
  document.head.innerHTML = ''
  document.body.innerHTML = '<button class="popup-report-close-crm-survey"></button>'
  Object.assign(window, {
    CallFunctionSurvey: undefined,
    ReactNativeWebView: { postMessage: (text: string) => sent.push(text) },
    ...page,
  })
  // biome-ignore lint/security/noGlobalEval: as the phone's web view does it
  window.eval(surveyScript({ form: 1624, customer }))
}

test('the page opens its form with the customer, and tells when it is closed', () => {
  const CallFunctionSurvey = jest.fn()
  openForm({ CallFunctionSurvey })
  expect(CallFunctionSurvey.mock.calls).toEqual([[1624, customer]])
  document.querySelector('button')?.click()
  expect(sent).toEqual(['Script executed after DOM loaded', 'runJS executeddd', 'loaded', 'close'])
  expect(document.querySelector('meta')?.getAttribute('content')).toContain('user-scalable=0')
})

test('a page without the form says so', () => {
  openForm({})
  expect(sent.at(-1)).toMatch(/^Error: .*CallFunctionSurvey/)
})
