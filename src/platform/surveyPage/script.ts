import type { SurveyPageProps } from './types'

const VIEWPORT = 'width=device-width, initial-scale=1, maximum-scale=0.99, user-scalable=0'

/** Written for the page, so in the language of older browsers. */
const SCRIPT = `(function (form, customer) {
  var send = function (text) { window.ReactNativeWebView.postMessage(text) }
  function open() {
    try {
      send('Script executed after DOM loaded')
      send('runJS executeddd')
      window.CallFunctionSurvey(form, customer)
      send('loaded')
      var zoom = document.createElement('meta')
      zoom.name = 'viewport'
      zoom.content = '${VIEWPORT}'
      document.head.appendChild(zoom)
      document.getElementsByClassName('popup-report-close-crm-survey')[0].addEventListener('click', function () {
        send('close')
      })
    } catch (error) {
      send('Error: ' + error.message)
    }
  }
  if (document.readyState === 'complete') open()
  else window.addEventListener('load', open)
})`

/** Opens the form in a page that has just loaded. `true` at the end keeps iOS from reading the result. */
export const surveyScript = ({ form, customer }: Pick<SurveyPageProps, 'form' | 'customer'>): string =>
  `${SCRIPT}(${form}, ${JSON.stringify(customer)}); true`
