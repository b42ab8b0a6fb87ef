/** Surveys: loading one, sending its answers, and answering a yes-or-no question from its notification. */
import { ask, type Call, call, type Outcome } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'
import { readInstant } from '@/foundation/utils/dates/instant'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { hasReadableText } from '@/network/errorTexts'
import { mutations, queries } from '@/network/graphql'
import {
  IReassessEnum,
  type SurveyData,
  type SurveyHeader,
  type SurveyQuestion,
  SurveyStatusEnum,
} from '../state/records'
import { answers, survey } from '../state/surveyReducer'
import { findReply, hasSameAnswers } from '../surveyRules'

export const resetDataGetListQuestionUpdateSurvey = survey.reset
export const resetDataSendQuestionUpdateSurvey = answers.reset
export const updateRenderedQuestionsRedux = survey.answer

const NO_DATA = 'Không lấy được dữ liệu hệ thống vui lòng liên hệ với chúng tôi để được hỗ trợ'
const refusal = (text: string) => setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, 'survey', text)

type SurveyId = number | string | null | undefined
type LoadAnswer = { isError?: boolean | null; getDataSurveyByCustomerResponse?: SurveyData | null } | null

function surveyIn(answer?: LoadAnswer): SurveyData {
  const { isError, getDataSurveyByCustomerResponse: found } = answer ?? {}
  if (readInstant(found?.headerData?.expiryDate).getTime() < Date.now())
    throw refusal('Hiện khảo sát này đã hết hạn. Mong Quý khách thông cảm!')
  if (!found || isError !== false) throw refusal(NO_DATA)
  return found
}

const questionAbout = (programID: SurveyId, surveyID: SurveyId, keyAuth = '') => ({
  document: queries.getListQuestionUpdateSurveyV2,
  variables: { inputRequest: { keyAuth, programID, surveyID } },
})

const load = (question: ReturnType<typeof questionAbout>, read = surveyIn): Call<SurveyData> =>
  call({
    ...question,
    read,
    text: (failure) =>
      hasReadableText(failure) ? failure.errorReason : 'Kết nối bị gián đoạn. Vui lòng thử lại sau ít phút.',
    events: { ...survey, succeed: survey.stop, fail: () => survey.stop(undefined) },
  })

export const startGetQuestion = (keyAuth: string | undefined, programID: SurveyId, surveyID: SurveyId) =>
  load(questionAbout(programID, surveyID, keyAuth))

export type AnsweredSurvey = { surveyCustomer: SurveyHeader; questionUpdateRequests: SurveyQuestion[] }

/** What is sent: the head as it came, marked as answered. */
export function toAnsweredSurvey(
  { headerData }: SurveyData,
  questionUpdateRequests: SurveyQuestion[],
): AnsweredSurvey {
  const { survey_numbers: _numbers, isReassess: _again, ...head } = headerData ?? {}
  return {
    surveyCustomer: { ...head, statusID: SurveyStatusEnum.CompletedSurvey },
    questionUpdateRequests,
  }
}

type SendAnswer = { isError?: boolean | null; message?: string | null } | null

function checkSent(answer?: SendAnswer): true {
  if (answer && answer.isError !== true) return true
  const isTooSoon = answer?.message?.includes('constantly request')
  throw refusal(
    isTooSoon
      ? `Thao tác liên tục, ${getInfoUser().gender} vui lòng thử lại sau 10 giây!`
      : 'Hệ thống đang xảy ra lỗi xin vui lòng thử lại sau',
  )
}

type SendOptions = { showLoader?: boolean; showSuccessAlert?: boolean }

/** Sends the answers, and tells the customer when that has failed. */
export const startSendAnswer =
  (
    inputRequest: AnsweredSurvey,
    { showLoader = true, showSuccessAlert = false }: SendOptions = {},
  ): AppThunk<Promise<Outcome<boolean>>> =>
  async (dispatch, getState) => {
    const { surveyID, surveyProgramID } = inputRequest.surveyCustomer
    const { data: known } = getState().surveyReducer.getListQuestionUpdateSurveyData
    // Such a survey may have been completed before, so only the same answers prove that these have arrived.
    const mayAnswerAgain = known.headerData?.isReassess === IReassessEnum.Yes

    async function findAnswers(): Promise<true | undefined> {
      const stored = await ask({ ...questionAbout(surveyProgramID, surveyID), read: surveyIn })
      const { headerData, questtionDatas } = stored
      if (headerData?.statusID !== SurveyStatusEnum.CompletedSurvey) return undefined
      const hasArrived =
        !mayAnswerAgain || hasSameAnswers(inputRequest.questionUpdateRequests, questtionDatas ?? [])
      return hasArrived || undefined
    }

    const sending = dispatch(
      call({
        document: mutations.sendQuestionUpdateSurvey,
        variables: { inputRequest },
        read: checkSent,
        key: mayAnswerAgain ? JSON.stringify(inputRequest) : surveyID,
        isBusy: (state) => state.surveyReducer.sendQuestionUpdateSurveyData.fetching,
        landed: findAnswers,
        events: { ...answers, succeed: answers.stop, fail: () => answers.stop(false) },
      }),
    )
    const outcome = await (showLoader ? withLoader(sending, 'Đang xử lí') : sending)
    if (outcome.error) tell({ message: outcome.error.errorReason, confirmText: 'Đóng' })
    else if (outcome.data && showSuccessAlert) {
      const thanks = `Cảm ơn ${getInfoUser().gender} đã xác nhận thông tin chúng tôi sẽ tiếp nhận xử lý!`
      tell({ type: 'success', message: thanks, confirmText: 'Đóng' })
    }
    return outcome
  }

/** Refuses a survey that can't be answered from its notification, such as one that was answered before. */
function replyable(answer?: LoadAnswer): SurveyData {
  const found = surveyIn(answer)
  const { headerData, questtionDatas } = found
  if (!headerData || !questtionDatas) throw refusal(NO_DATA)
  if (headerData.statusID === SurveyStatusEnum.CompletedSurvey && headerData.isReassess !== IReassessEnum.Yes)
    throw refusal(`${getInfoUser().gender} đã xác nhận trước đó!`)
  if (headerData.statusID === SurveyStatusEnum.InternalTesting) throw refusal(INTERNAL_TEST)
  return found
}
export const INTERNAL_TEST = '[StatusID: 6] Nội bộ test'

type SurveyNotice = { dataExtraJson?: { programID?: SurveyId; surveyID?: SurveyId } | null }

/** Answers the one question of a survey with yes or no, and tells how that ended. */
export const quickReplySurveyChangeTimeTMS =
  ({ dataExtraJson }: SurveyNotice, isYes: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { programID, surveyID } = dataExtraJson ?? {}
    if (!programID && !surveyID) return

    async function reply(): Promise<CustomError | undefined> {
      const { data, error } = await dispatch(load(questionAbout(programID, surveyID), replyable))
      if (!data) return error
      const [question] = data.questtionDatas ?? []
      const chosen = findReply(question, isYes)
      if (!chosen) return refusal('Dữ liệu khai báo không hợp lệ')
      const select = chosen.answerID
      const replied = {
        ...question,
        select,
        answers: question.answers?.map((answer) => ({
          ...answer,
          select: answer.answerID === select || null,
        })),
      }
      await dispatch(
        startSendAnswer(toAnsweredSurvey(data, [replied]), { showLoader: false, showSuccessAlert: true }),
      )
      return undefined
    }
    const failure = await withLoader(reply(), 'Đang xử lý')
    if (failure) tell({ message: failure.errorReason, onlyConfirm: true })
  }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { setCustomError as convertErrorObject } from '@/network/errors'
export { actionSurvey } from '../state/surveyReducer'
