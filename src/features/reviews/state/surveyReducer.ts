/** The survey that is being answered or looked at. */
import { carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'
import { requestSlot } from '@/features/request/requestSlot'
import type { SurveyData, SurveyQuestion } from './records'

const atRest = {
  fetching: false,
  success: false,
  error: false,
  /** With the answers that the back-end has. */
  data: {} as SurveyData,
  /** The questions as the customer is answering them, and a blank copy to go back to. */
  dataRender: [] as SurveyQuestion[],
  dataQuesionOriginal: [] as SurveyQuestion[],
}

export const surveyState = {
  getListQuestionUpdateSurveyData: atRest,
  /** True once the answers have arrived. */
  sendQuestionUpdateSurveyData: requestSlot(false),
}

export const survey = {
  start: event('START_GET_SURVEY_QUESTION'),
  /** Without a survey the load has failed. */
  stop: event('STOP_GET_SURVEY_QUESTION', carrying<SurveyData | undefined>),
  reset: event('RESET_GET_SURVEY_QUESTION'),
  answer: event('UPDATE_RENDERED_QUESTIONS', carrying<SurveyQuestion[]>),
}
export const answers = {
  start: event('START_SEND_ANSWER_SURVEY'),
  /** False when they have not arrived. */
  stop: event('STOP_SEND_ANSWER_SURVEY', carrying<boolean>),
  reset: event('RESET_SEND_ANSWER_SURVEY'),
}

export const actionSurvey = typesOf(survey, answers)

/** The questions as nobody has answered them yet. */
export const formatToNewQuestionList = (list?: SurveyQuestion[] | null): SurveyQuestion[] =>
  (list ?? []).map((question) => ({
    ...question,
    select: null,
    answers: question.answers?.map((answer) => ({ ...answer, select: null, valueTexArea: null })),
  }))

export const surveyReducer = sliceReducer(surveyState, (on) => {
  on(answers.start, (state) => {
    state.sendQuestionUpdateSurveyData = { ...surveyState.sendQuestionUpdateSurveyData, fetching: true }
  })
  on(answers.stop, ({ sendQuestionUpdateSurveyData: slot }, { data }) =>
    change(slot, { fetching: false, success: data, error: !data, data }),
  )
  on(answers.reset, (state) => {
    state.sendQuestionUpdateSurveyData = surveyState.sendQuestionUpdateSurveyData
  })
  on(survey.start, (state) => {
    state.getListQuestionUpdateSurveyData = { ...atRest, fetching: true }
  })
  on(survey.reset, (state) => {
    state.getListQuestionUpdateSurveyData = atRest
  })
  on(survey.stop, (state, { data }) => {
    const blank = formatToNewQuestionList(data?.questtionDatas)
    state.getListQuestionUpdateSurveyData = {
      ...atRest,
      success: !!data,
      error: !data,
      data: data ?? {},
      dataRender: blank,
      dataQuesionOriginal: blank,
    }
  })
  on(survey.answer, (state, { data }) => {
    state.getListQuestionUpdateSurveyData.dataRender = data
  })
})
