import { deviceInfo } from '@/platform/deviceInfo'
import { screen } from '@/platform/screen'
import { en } from './texts/en'
import { khm } from './texts/khm'
import { vi } from './texts/vi'

const TABLES: Record<string, Readonly<Record<string, string>>> = { en, vi, khm }
const DEFAULT_LANGUAGE = 'vi'

export type TranslationKey = keyof typeof vi | keyof typeof en

/** The current language and its table, the only one that texts are taken from. */
export const i18n = { locale: '', translations: {} as typeof TABLES }

const cache = new Map<string, string>()

const isAvailable = (tag: string) => Object.hasOwn(TABLES, tag)

function activate(tag: string, isRTL: boolean): void {
  cache.clear()
  screen.forceRTL(isRTL)
  i18n.translations = { [tag]: TABLES[tag] }
  i18n.locale = tag
}

/** A language without texts, as an older version may have stored, gives the default one. */
export function setI18nConfig(tag: string = DEFAULT_LANGUAGE): void {
  activate(isAvailable(tag) ? tag : DEFAULT_LANGUAGE, false)
}

export function changeLanguage(tag: string, _unused?: unknown): void {
  setI18nConfig(tag)
}

export const getCurrentLocaleLanguage = (): string => i18n.locale

export const checkLanguageAvailible = (tag: string): string => (isAvailable(tag) ? tag : 'en')

/** `options` fill the places of a text that are written "{{name}}". */
export function translate(key: TranslationKey, options?: Readonly<Record<string, unknown>>): string {
  const cacheKey = options ? key + JSON.stringify(options) : key
  const known = cache.get(cacheKey)
  if (known !== undefined) return known

  const text = i18n.translations[i18n.locale]?.[key] ?? `[missing "${i18n.locale}.${key}" translation]`
  const filled = text.replace(/{{(\w+)}}/g, (place, name) => String(options?.[name] ?? place))
  cache.set(cacheKey, filled)
  return filled
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export function setI18nConfigWithLanguageDevice(): void {
  const best = deviceInfo.findBestLanguage(Object.keys(TABLES))
  activate(best?.languageTag ?? 'en', best?.isRTL ?? false)
}
