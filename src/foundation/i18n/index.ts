export {
  changeLanguage,
  checkLanguageAvailible,
  getCurrentLocaleLanguage,
  setI18nConfig,
  type TranslationKey,
  translate,
} from './i18n'
