import { requestSlot } from '../../requestSlot'

export const surveyState = {
  getListQuestionUpdateSurveyData: {
    fetching: false,
    success: false,
    error: false,
    descriptionError: '',
    data: {} as unknown,
    /** The questions as the customer is answering them, and a blank copy to go back to. */
    dataRender: [] as unknown[],
    dataQuesionOriginal: [] as unknown[],
  },
  sendQuestionUpdateSurveyData: requestSlot<unknown>(null),
}

export function surveyReducer(state = surveyState) {
  return state
}
