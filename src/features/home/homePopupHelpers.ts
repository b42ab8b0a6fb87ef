/** Popups that the back-end puts on the home tab. Each is described by attributes: codes with values, all of them texts. */

import type { FunctionDetail } from '@/features/gifts/buttons'
import type { PopupProgram } from '@/features/gifts/state/rewardProgramReducer'

type Attributes = PopupProgram['listAttributes']

/** Popups with a look of their own. */
export const HOME_POPUP_TYPE = { BIRTHDAY_CARD: 'BIRTHDAY_CARD', CHRISTMAS_2024: 'CHRISTMAS_2024' } as const

export const findAttributeKeyObject = (list: Attributes | null | undefined, code: string) =>
  list?.find((attribute) => attribute?.attributeCode === code)

/** Undefined for an empty value too. */
const attributeOf = (list: Attributes | null | undefined, code: string): string | undefined =>
  findAttributeKeyObject(list, code)?.value || undefined

/** Undefined for what is no number. */
export function toNumber(text: string | null | undefined): number | undefined {
  const number = Number(text ?? '')
  return Number.isNaN(number) ? undefined : number
}

const typeOf = (program?: PopupProgram | null) => attributeOf(program?.listAttributes, 'POPUP_TYPE')

export const checkCampaignPopupWithKey = (
  list: readonly PopupProgram[] | null | undefined,
  type: string,
): PopupProgram | null | undefined =>
  type && list?.length ? list.find((program) => typeOf(program) === type) : null

/** Gives the popup back, unless its kind is drawn by a component of its own. */
export function checkPopupWithException(program?: PopupProgram | null): PopupProgram | null {
  const type = typeOf(program)
  return program && type && !Object.hasOwn(HOME_POPUP_TYPE, type) ? program : null
}

const actionOf = (buttonName: string | undefined, ids: Partial<FunctionDetail>): FunctionDetail => ({
  functionType: 'connection',
  functionName: 'reward',
  deepLink: null,
  buttonName,
  sortOrder: 0,
  rewardProgramId: null,
  campaignID: null,
  promotionID: null,
  productCode: null,
  ...ids,
})

/** What the page behind a birthday card shows, in the form in which notifications bring it. */
export function extractBirthdayPopupData(program?: PopupProgram | null) {
  const list = program?.listAttributes
  if (!list?.length) return null
  const action = actionOf(attributeOf(list, 'BUTTON_LABEL'), {
    rewardProgramId: attributeOf(list, 'REWARDID'),
  })
  return { intension: attributeOf(list, 'LINK'), functionDetail: [action] }
}

/** The campaign is 0 without an id, and null with one that is no number. */
export function parsePopupDataToFunctionDetail(list?: Attributes | null): FunctionDetail[] {
  if (!list?.length) return []
  const campaignID = toNumber(attributeOf(list, 'CAMPAIGNID')) ?? null
  return [actionOf(attributeOf(list, 'BUTTON_LABEL'), { campaignID })]
}

/** What stands in for the attributes that the back-end leaves out. */
export const DEFAULT_CONFIG = {
  bgColor: 'white',
  titleColor: '#111111',
  titleFontFamily: 1,
  titleFontWeight: '600',
  titleFontSize: 17,
  descriptionColor: '#111111',
  descriptionFontFamily: 1,
  descriptionFontWeight: '400',
  descriptionFontSize: 12,
  buttonTextColor: '#111111',
  buttonBackgroundColor: '#FFC62D',
  buttonFontFamily: 1,
  buttonFontWeight: '600',
  buttonFontSize: 13,
}

const FONTS = new Map([
  ['2', 'RobotoCondensed'],
  ['3', 'CrimsonPro'],
])
export const getFontFamily = (code?: string): string => FONTS.get(code ?? '') ?? 'Inter'

/** Texts and colours of a popup. */
export function parseRespToPopupConfig({ listAttributes: list }: PopupProgram) {
  const size = (code: string, standard: number) => toNumber(attributeOf(list, code)) || standard
  return {
    backgroundImageUrl: attributeOf(list, 'BACKGROUND'),
    titleContent: attributeOf(list, 'POPUP_TITLE') ?? '',
    titleColor: attributeOf(list, 'COLOR_TITLE') ?? DEFAULT_CONFIG.titleColor,
    titleFontWeight: attributeOf(list, 'FONT_WEIGHT_TITLE') ?? DEFAULT_CONFIG.titleFontWeight,
    titleFontSize: size('FONT_SIZE_TITLE', DEFAULT_CONFIG.titleFontSize),
    descriptionContent: attributeOf(list, 'POPUP_DESCRIPTION') ?? '',
    descriptionColor: attributeOf(list, 'COLOR_DESCRIPTION') ?? DEFAULT_CONFIG.descriptionColor,
    descriptionFontWeight:
      attributeOf(list, 'FONT_WEIGHT_DECRIPTION') ?? DEFAULT_CONFIG.descriptionFontWeight,
    descriptionFontSize: size('FONT_SIZE_DECRIPTION', DEFAULT_CONFIG.descriptionFontSize),
    buttonContent: attributeOf(list, 'BUTTON_LABEL'),
    buttonTextColor: attributeOf(list, 'COLOR_TEXT_BUTTON') ?? DEFAULT_CONFIG.buttonTextColor,
    buttonBackgroundColor: attributeOf(list, 'COLOR_BUTTON') ?? DEFAULT_CONFIG.buttonBackgroundColor,
    buttonFontWeight: attributeOf(list, 'FONT_WEIGHT_TEXT_BUTTON') ?? DEFAULT_CONFIG.buttonFontWeight,
    buttonFontSize: size('FONT_SIZE_TEXT_BUTTON', DEFAULT_CONFIG.buttonFontSize),
    /** HTML. It is shown in place of the page at `urlWeb`. */
    htmlContent: attributeOf(list, 'LINK'),
    urlWeb: attributeOf(list, 'URL_WEB'),
    headerTitle: attributeOf(list, 'HEADER_NAME') ?? '',
    /** Seconds; 0 or undefined: until the customer closes it. */
    displayTime: toNumber(attributeOf(list, 'DISPLAYTIME')),
    // The app draws nothing by the rest: its popups have fonts of their own.
    titleFontFamily: getFontFamily(attributeOf(list, 'FONT_TITLE')),
    descriptionFontFamily: getFontFamily(attributeOf(list, 'FONT_DECRIPTION')),
    buttonFontFamily: getFontFamily(attributeOf(list, 'FONT_TEXT_BUTTON')),
    typeNavigationButton: attributeOf(list, 'TYPE_NAVIGATION_BUTTON'),
    functionsData: parsePopupDataToFunctionDetail(list),
  }
}
export type PopupConfig = ReturnType<typeof parseRespToPopupConfig>

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { findAttributeKeyObject as findObjectWithAttributeKeyPopup }
/** The kind that a popup shows when it is told to show one only. */
export const POPUP_KEY_DISTINGUISH = { CHRISTMAS_2024: HOME_POPUP_TYPE.CHRISTMAS_2024 }
