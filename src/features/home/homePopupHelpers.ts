/** Popups that the back-end puts on the home tab. Each is described by attributes: codes with values, all of them texts. */

import type { FunctionDetail } from '@/features/gifts/buttons'
import type { PopupProgram } from '@/features/gifts/state/rewardProgramReducer'

type Attributes = PopupProgram['listAttributes']

/** Popups with a look of their own. */
export const HOME_POPUP_TYPE = { BIRTHDAY_CARD: 'BIRTHDAY_CARD', CHRISTMAS_2024: 'CHRISTMAS_2024' } as const

/** Undefined for an empty value too. */
const attributeOf = (list: Attributes | null | undefined, code: string): string | undefined =>
  list?.find((attribute) => attribute?.attributeCode === code)?.value || undefined

/** Undefined for what is no number. */
export function toNumber(text: string | null | undefined): number | undefined {
  const number = Number(text ?? '')
  return Number.isNaN(number) ? undefined : number
}

const typeOf = (program?: PopupProgram | null) => attributeOf(program?.listAttributes, 'POPUP_TYPE')

export const checkCampaignPopupWithKey = (
  list: readonly PopupProgram[] | null | undefined,
  type: string,
): PopupProgram | undefined => (type ? list?.find((program) => typeOf(program) === type) : undefined)

/** Gives the popup back, unless its kind is drawn by a component of its own. */
export function checkPopupWithException(program?: PopupProgram | null): PopupProgram | undefined {
  const type = typeOf(program)
  return program && type && !Object.hasOwn(HOME_POPUP_TYPE, type) ? program : undefined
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

/** Texts and colours of a popup, with what stands in for those that the back-end leaves out. */
export function parseRespToPopupConfig({ listAttributes: list }: PopupProgram) {
  const size = (code: string, standard: number) => toNumber(attributeOf(list, code)) || standard
  return {
    backgroundImageUrl: attributeOf(list, 'BACKGROUND'),
    titleContent: attributeOf(list, 'POPUP_TITLE') ?? '',
    titleColor: attributeOf(list, 'COLOR_TITLE') ?? '#111111',
    titleFontWeight: attributeOf(list, 'FONT_WEIGHT_TITLE') ?? '600',
    titleFontSize: size('FONT_SIZE_TITLE', 17),
    descriptionContent: attributeOf(list, 'POPUP_DESCRIPTION') ?? '',
    descriptionColor: attributeOf(list, 'COLOR_DESCRIPTION') ?? '#111111',
    descriptionFontWeight: attributeOf(list, 'FONT_WEIGHT_DECRIPTION') ?? '400',
    descriptionFontSize: size('FONT_SIZE_DECRIPTION', 12),
    buttonContent: attributeOf(list, 'BUTTON_LABEL'),
    buttonTextColor: attributeOf(list, 'COLOR_TEXT_BUTTON') ?? '#111111',
    buttonBackgroundColor: attributeOf(list, 'COLOR_BUTTON') ?? '#FFC62D',
    buttonFontWeight: attributeOf(list, 'FONT_WEIGHT_TEXT_BUTTON') ?? '600',
    buttonFontSize: size('FONT_SIZE_TEXT_BUTTON', 13),
    /** HTML. It is shown in place of the page at `urlWeb`. */
    htmlContent: attributeOf(list, 'LINK'),
    urlWeb: attributeOf(list, 'URL_WEB'),
    headerTitle: attributeOf(list, 'HEADER_NAME') ?? '',
    /** Seconds; 0 or undefined: until the customer closes it. */
    displayTime: toNumber(attributeOf(list, 'DISPLAYTIME')),
  }
}
export type PopupConfig = ReturnType<typeof parseRespToPopupConfig>
