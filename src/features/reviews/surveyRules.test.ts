import { themeImages } from '@/foundation/theme/images'
import type { SurveyAnswer, SurveyQuestion } from './state/records'
import * as rules from './surveyRules'

const answer = (answerID: number, rest: Partial<SurveyAnswer> = {}): SurveyAnswer => ({
  answerID,
  answerName: `Câu ${answerID}`,
  select: null,
  ...rest,
})
const ticked = (answerID: number, rest: Partial<SurveyAnswer> = {}) =>
  answer(answerID, { select: true, ...rest })

/** Check boxes that nobody has to tick, unless told otherwise. */
const question = (questionID: number, answers: SurveyAnswer[], rest: Partial<SurveyQuestion> = {}) => ({
  questionID,
  questionType: 1,
  condition: ' ',
  isShowTitle: 1,
  isRequiredChoice: 0,
  select: null,
  answers,
  ...rest,
})
const idsOf = (list: SurveyQuestion[]) => list.map(({ questionID }) => questionID)

test.each<[string | undefined, number[]]>([
  [' ', [1, 2]],
  [undefined, [1, 2]],
  ['12', [1, 2]],
  ['101|12', [1, 2]],
  ['123', [1]],
  ['1|2', [1]],
  ['13', [1]],
])('with answer 12 chosen, a question with the condition %j makes %j show', (condition, shown) => {
  const list = [question(1, [ticked(12), answer(13)]), question(2, [answer(20)], { condition })]
  expect(idsOf(rules.getListQuestionSurveySubmit(list))).toEqual(shown)
})

test('taking back an answer also takes back the answers that only it had led to', () => {
  const blank = [
    question(1, [answer(11)]),
    question(2, [answer(21)], { condition: '11' }),
    question(3, [answer(31)], { condition: '21' }),
    question(4, [answer(41)]),
  ]
  const list = blank.map(({ questionID, ...rest }) => ({
    ...rest,
    questionID,
    answers: [ticked(questionID * 10 + 1, { valueTexArea: 'x' })],
  }))
  const before = structuredClone(list)
  const answers = rules.updateAnswerMultiCheckBox(list[0].answers, 11)
  const next = rules.updateQuestionListSurveyV2(list, 1, { answers }, blank)
  expect(next).toMatchObject([...blank.slice(0, 3), list[3]])
  expect(list).toEqual(before)
})

const words = { showTexArea: 1, isRequired: 1 }
const choice = { questionType: 2 }
const group = { minSelect: 2, arrayQuestionApply: [1, 2, 3] }
const three = (shown: string) => [
  question(1, [ticked(11)]),
  question(2, [answer(21)]),
  question(3, [answer(31)], { condition: shown }),
]
test.each<[string, boolean, SurveyQuestion[], object?]>([
  ['no questions', false, []],
  ['an optional question without a tick', true, [question(1, [answer(11)])]],
  ['a required question without a tick', false, [question(1, [answer(11)], { isRequiredChoice: 1 })]],
  [
    '… that does not show',
    true,
    [question(1, [answer(11)], { isRequiredChoice: 1, condition: '99' }), question(2, [])],
  ],
  ['a choice that was not made', false, [question(1, [answer(11)], choice)]],
  ['a choice that was made', true, [question(1, [ticked(11)], { ...choice, select: 11 })]],
  ['a line of text', true, [question(1, [], { isRequiredChoice: 1 }), question(2, [], choice)]],
  ['a tick whose text is missing', false, [question(1, [ticked(11, { ...words, valueTexArea: '' })])]],
  ['a tick with its text', true, [question(1, [ticked(11, { ...words, valueTexArea: 'Ồn' })])]],
  ['no tick, so no text', true, [question(1, [answer(11, words)])]],
  ['one answer of two in a group', false, three(' '), group],
  ['… of which a question does not show', true, three('99'), group],
  ['a group of questions that are not there', true, three(' '), { ...group, arrayQuestionApply: [8] }],
])('%s: may be sent is %s', (_, expected, list, ...groups) => {
  expect(rules.isValidSurveyRequestArrayForSubmit(list, groups as object[])).toBe(expected)
})

test.each([
  ['Mở đầu', '', 'Mở đầu'],
  ['Mở đầu', 'Về sau', 'Về sau'],
  ['', '', 'Cập nhật khảo sát thành công'],
])('the thanks after %j and %j are %j', (first, later, thanks) => {
  const chosen = (id: number, textFinalApp: string) =>
    question(id, [ticked(id * 10, { textFinalApp })], { ...choice, select: id * 10 })
  expect(rules.getSuccessMessageSubmitSurvey([chosen(1, first), chosen(2, later)])).toBe(thanks)
})

const faces = themeImages.ICON_SURVEY
test.each([
  ['Bình thường', true, faces.ICON_EMOJI_NORMAL],
  ['Bình thường', false, faces.ICON_EMOJI_NORMAL_GRAY],
  ['Không hài lòng', true, faces.ICON_EMOJI_SAD],
  ['Hài lòng', false, faces.ICON_EMOJI_HAPPY_GRAY],
  ['Rất Hài lòng', false, faces.ICON_EMOJI_HAPPY],
])('the face of %j, chosen: %s', (name, isChosen, face) => {
  expect(rules.getIconSurveyFeeling(name, isChosen)).toBe(face)
})

test('neighbours of one block share a card while both show', () => {
  const blocks = [{ position: 1, positionDetail: [2, 3, 4].map((questionID) => ({ questionID, level: 1 })) }]
  const list = [
    question(1, [ticked(11)], { ...choice, isShow: 1 }),
    question(2, [answer(21)]),
    question(3, [answer(31)], { condition: '21' }),
    question(4, [answer(41)]),
  ]
  expect(rules.toCards(list, blocks).map(idsOf)).toEqual([[1], [2], [4]])
  const all = list.map((one) => ({ ...one, condition: ' ' }))
  expect(rules.toCards(all, blocks).map(idsOf)).toEqual([[1], [2, 3, 4]])
})

test.each([
  [true, ['Không có nhu cầu', 'Có'], 'Có'],
  [false, ['Có', 'Không có nhu cầu'], 'Không có nhu cầu'],
  [true, ['Tôi có'.normalize('NFD'), 'Không'], 'Tôi có'.normalize('NFD')],
  [true, ['Được', 'Không'], undefined],
])('yes is %s: among %j the answer is %j', (isYes, names, meant) => {
  const asked = question(
    1,
    names.map((answerName, index) => answer(index, { answerName })),
  )
  expect(rules.findReply(asked, isYes)?.answerName).toBe(meant)
})
