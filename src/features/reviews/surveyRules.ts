/**
 * A survey is a list of questions that behaves like a tree: a question shows while one of the answers that its condition
 * names is chosen. All functions leave what they are given as it is.
 */
import type { TextStyle } from 'react-native'
import { themeImages } from '@/foundation/theme/images'
import { deviceInfo } from '@/platform/deviceInfo'
import {
  FeelingTextEnum,
  IsRequiredChoiceQuestionEnum,
  IsRequiredTextAreaEnum,
  QuestionTypeEnum,
  ShowQuestionTitleEnum,
  ShowTexAreaEnum,
  type SurveyAnswer,
  type SurveyBlock,
  type SurveyGroup,
  type SurveyQuestion,
  type SurveyTextStyle,
} from './state/records'

const answersOf = ({ answers }: SurveyQuestion) => answers ?? []
const chosenOf = (question: SurveyQuestion) => answersOf(question).filter(({ select }) => select)

/** Whether the question shows. */
export function isConditionChildInArray(list: SurveyQuestion[], { condition }: SurveyQuestion): boolean {
  if (!condition?.trim()) return true
  const revealing = (condition.match(/\d+/g) as string[] | null) ?? []
  return list.flatMap(chosenOf).some(({ answerID }) => revealing.includes(String(answerID).trim()))
}

export const getListQuestionSurveySubmit = (list: SurveyQuestion[]): SurveyQuestion[] =>
  list.filter((question) => isConditionChildInArray(list, question))

/** Chooses one answer and no other. */
export const updateFeelingQuestion1 = (answers: SurveyAnswer[], answerID: number): SurveyAnswer[] =>
  answers.map((answer) => ({ ...answer, select: answer.answerID === answerID || null }))

const changeAnswer = (
  answers: SurveyAnswer[],
  answerID: number,
  change: (answer: SurveyAnswer) => Partial<SurveyAnswer>,
) => answers.map((answer) => (answer.answerID === answerID ? { ...answer, ...change(answer) } : answer))

/** Ticks an answer or takes its tick away, with an empty text in either case. */
export const updateAnswerMultiCheckBox = (answers: SurveyAnswer[], answerID: number): SurveyAnswer[] =>
  changeAnswer(answers, answerID, ({ select }) => ({
    select: select === true ? null : true,
    valueTexArea: null,
  }))

export const updateExtraTextValue = (answers: SurveyAnswer[], answerID: number, valueTexArea: string) =>
  changeAnswer(answers, answerID, () => ({ valueTexArea }))

/** Changes one question of the list, and takes back the answers to all that don't show any more. */
export function updateQuestionListSurveyV2(
  base: SurveyQuestion[],
  questionID: number,
  change: Partial<SurveyQuestion>,
  blank: SurveyQuestion[],
): SurveyQuestion[] {
  const list = base.map((question) =>
    question.questionID === questionID ? { ...question, ...change } : question,
  )
  // In order: a question whose answers are taken back may have revealed a later one.
  for (const [index, question] of list.entries()) {
    const unanswered = blank.find((other) => other.questionID === question.questionID)
    if (unanswered && !isConditionChildInArray(list, question)) list[index] = unanswered
  }
  return list
}

/** A line of text between the questions. */
export const isQuestionNoAnswers = (question: SurveyQuestion): boolean =>
  question.isShowTitle === ShowQuestionTitleEnum.Yes && answersOf(question).length === 0

export const isHideQuestionTitle = ({ isShowTitle }: SurveyQuestion): boolean =>
  isShowTitle === ShowQuestionTitleEnum.No

/** Whether the back-end wants a question or an answer to stand out. */
export const isBoldText = (textStyle?: SurveyTextStyle | null): boolean => textStyle?.isBold === 1

export function genBoldTextStyle(isBold: boolean): TextStyle {
  if (!isBold) return { fontWeight: '400' }
  return deviceInfo.os === 'android'
    ? { fontSize: 15, fontWeight: '700', lineHeight: 20 }
    : { fontWeight: '600' }
}

function isAnswered(question: SurveyQuestion): boolean {
  if (isQuestionNoAnswers(question)) return true
  if (question.questionType !== QuestionTypeEnum.isOptionalMultiSelect) return !!question.select
  const chosen = chosenOf(question)
  const lacksText = chosen.some(
    ({ showTexArea, isRequired, valueTexArea }) =>
      showTexArea === ShowTexAreaEnum.Yes && isRequired === IsRequiredTextAreaEnum.Yes && !valueTexArea,
  )
  return !lacksText && (chosen.length > 0 || question.isRequiredChoice !== IsRequiredChoiceQuestionEnum.Yes)
}

/** Whether the answers may be sent. Of the optional questions in a group, at least `minSelect` have to be answered. */
export function isValidSurveyRequestArrayForSubmit(
  list: SurveyQuestion[],
  groups?: SurveyGroup[] | null,
): boolean {
  const shown = getListQuestionSurveySubmit(list)
  if (list.length === 0 || !shown.every(isAnswered)) return false
  return (groups ?? []).every(({ minSelect, arrayQuestionApply: ids }) => {
    const members = list.filter(
      ({ questionID, questionType, isRequiredChoice }) =>
        ids?.includes(questionID) &&
        isRequiredChoice === IsRequiredChoiceQuestionEnum.No &&
        questionType === QuestionTypeEnum.isOptionalMultiSelect,
    )
    const applies = members.length > 0 && members.every((member) => shown.includes(member))
    return !applies || members.filter((member) => chosenOf(member).length > 0).length >= (minSelect ?? 0)
  })
}

/** The thanks that belong to the answers: those of the last choice that has any, else of the opening question. */
export function getSuccessMessageSubmitSurvey(shown: SurveyQuestion[]): string {
  if (shown.length === 0) return ''
  const [, ...later] = shown.filter(
    ({ questionType, select }) => questionType === QuestionTypeEnum.isRequired && select,
  )
  const texts = [chosenOf(shown[0])[0], ...later.flatMap(chosenOf)].map((answer) => answer?.textFinalApp)
  return texts.findLast(Boolean) ?? 'Cập nhật khảo sát thành công'
}

const faces = themeImages.ICON_SURVEY
const FEELINGS = [
  { text: FeelingTextEnum.Sad, icon: faces.ICON_EMOJI_SAD, gray: faces.ICON_EMOJI_SAD_GRAY },
  { text: FeelingTextEnum.Normal, icon: faces.ICON_EMOJI_NORMAL, gray: faces.ICON_EMOJI_NORMAL_GRAY },
  { text: FeelingTextEnum.Happy, icon: faces.ICON_EMOJI_HAPPY, gray: faces.ICON_EMOJI_HAPPY_GRAY },
]
const feelingOf = (name?: string | null) => FEELINGS.find(({ text }) => text.includes(name ?? ''))

/** The face of an answer, grey until it is chosen. */
export function getIconSurveyFeeling(name?: string | null, isActive = false) {
  const feeling = feelingOf(name)
  if (!feeling) return faces.ICON_EMOJI_HAPPY
  return isActive ? feeling.icon : feeling.gray
}

export function getCompletedIconAndFeelingContent(name?: string | null) {
  const { icon, text } = feelingOf(name) ?? FEELINGS[2]
  return { icon, text }
}

export function findBeforeAndAfterItems(list: SurveyQuestion[], questionID: number) {
  const index = list.findIndex((question) => question.questionID === questionID)
  if (index < 0) return { before: null, after: null }
  return { before: list[index - 1] ?? null, after: list[index + 1] ?? null }
}

/** In which block a question stands, and how far it is indented there. */
export function findPositionAndLevelByQuestionID(blocks?: SurveyBlock[] | null, questionID?: number) {
  for (const { position, positionDetail } of blocks ?? []) {
    const entry = positionDetail?.find((detail) => detail.questionID === questionID)
    if (entry) return { position, level: entry.level }
  }
  return null
}

/** Whether the neighbour of a question shows and belongs to the same block. */
function isSameBlock(
  list: SurveyQuestion[],
  blocks: SurveyBlock[] | null | undefined,
  { questionID }: SurveyQuestion,
  neighbour: SurveyQuestion | null,
): boolean {
  if (!neighbour || !isConditionChildInArray(list, neighbour)) return false
  const place = findPositionAndLevelByQuestionID(blocks, questionID)
  return (
    place !== null &&
    place.position === findPositionAndLevelByQuestionID(blocks, neighbour.questionID)?.position
  )
}

/** The first question, about the customer's feelings. */
export const isOpeningQuestion = ({ questionType, isShow }: SurveyQuestion): boolean =>
  questionType === QuestionTypeEnum.isRequired && isShow === 1

/** The questions that show, those of one block together. */
export function toCards(list: SurveyQuestion[], blocks?: SurveyBlock[] | null): SurveyQuestion[][] {
  const cards: SurveyQuestion[][] = []
  for (const question of getListQuestionSurveySubmit(list)) {
    const { before } = findBeforeAndAfterItems(list, question.questionID)
    const continues = before && !isOpeningQuestion(before) && isSameBlock(list, blocks, question, before)
    if (continues) cards.at(-1)?.push(question)
    else cards.push([question])
  }
  return cards
}

/** Some keyboards and services write letters and their accents apart. */
const plainText = (text?: string | null) => (text ?? '').normalize('NFC').toUpperCase().trim()

/** The answer that means yes or no. "Không có nhu cầu" has both words in it, so the first word decides. */
export function findReply(question: SurveyQuestion | undefined, isYes: boolean): SurveyAnswer | undefined {
  const word = plainText(isYes ? 'có' : 'không')
  const answers = question?.answers ?? []
  return (
    answers.find(({ answerName }) => plainText(answerName).startsWith(word)) ??
    answers.find(({ answerName }) => plainText(answerName).includes(word))
  )
}

/** Whether the back-end has the same answers as were sent to it. */
export const hasSameAnswers = (sent: SurveyQuestion[], stored: SurveyQuestion[]): boolean =>
  sent.every((question) => {
    const kept = stored.find(({ questionID }) => questionID === question.questionID)
    const said = (answers: SurveyAnswer[]) =>
      answers.map(({ answerID, valueTexArea }) => `${answerID}${valueTexArea ?? ''}`).join('|')
    return !!kept && said(chosenOf(kept)) === said(chosenOf(question))
  })
