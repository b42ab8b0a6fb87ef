import { deviceInfo } from '@/platform/deviceInfo'
import { changeLanguage, checkLanguageAvailible, getCurrentLocaleLanguage, setI18nConfig, translate } from '.'
import { i18n, setI18nConfigWithLanguageDevice } from './i18n'

test('the app starts in Vietnamese, also when a language without texts was stored', () => {
  for (const start of [
    () => setI18nConfig(),
    () => setI18nConfig('fr'),
    () => setI18nConfig('constructor'),
  ]) {
    start()
    expect(getCurrentLocaleLanguage()).toBe('vi')
    expect(translate('fetchAPI.no_connected')).toBe('Vui lòng kiểm tra lại mạng di động hoặc WIFI.')
  }
})

test('a change of language changes texts that were read before', () => {
  setI18nConfig('vi')
  expect(translate('fetchAPI.error_server')).toMatch(/sau ít phút!$/)
  expect(translate('welcome.condition')).toMatch(/^Bằng việc/)
  changeLanguage('en')
  expect(translate('fetchAPI.error_server')).toMatch(/thử lại sau!$/)
  expect(translate('welcome.condition')).toBe('[missing "en.welcome.condition" translation]')
})

test.each([
  ['vi', 44],
  ['en', 48],
  ['khm', 42],
])('"%s" has its %i texts and is the only table loaded', (tag, count) => {
  setI18nConfig(tag)
  expect(Object.keys(i18n.translations)).toEqual([tag])
  expect(Object.keys(i18n.translations[tag])).toHaveLength(count)
  expect(checkLanguageAvailible(tag)).toBe(tag)
  expect(checkLanguageAvailible('fr')).toBe('en')
})

test('the language of the device counts when the app has it, else English', () => {
  const find = jest.spyOn(deviceInfo, 'findBestLanguage')
  find.mockReturnValue({ languageTag: 'khm', isRTL: false })
  setI18nConfigWithLanguageDevice()
  expect(getCurrentLocaleLanguage()).toBe('khm')
  find.mockReturnValue(undefined)
  setI18nConfigWithLanguageDevice()
  expect(getCurrentLocaleLanguage()).toBe('en')
})

test('options fill the places of a text, also when it was read with other options before', () => {
  setI18nConfig()
  i18n.translations.vi = { yes: 'Chào {{name}}' }
  expect([translate('yes', { name: 'An' }), translate('yes', { name: 'Ba' }), translate('yes')]).toEqual([
    'Chào An',
    'Chào Ba',
    'Chào {{name}}',
  ])
})
