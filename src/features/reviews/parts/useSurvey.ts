import { useAppDispatch, useAppSelector } from '@/features/store'
import { useCustomer } from '@/foundation/utils/customer'
import { startGetQuestion } from '../requests/surveys'
import type { SurveyParams } from '../routes'

/** The survey that a screen is about, and what its container shows until it is there. */
export function useSurvey({ surveyID, program, keyAuthenSurvey }: SurveyParams) {
  const dispatch = useAppDispatch()
  const { gender } = useCustomer()
  const slot = useAppSelector((state) => state.surveyReducer.getListQuestionUpdateSurveyData)
  const isLoaded = slot.success && String(slot.data.headerData?.surveyID ?? '') === surveyID
  const load = () => void dispatch(startGetQuestion(keyAuthenSurvey, program, surveyID))
  const page = {
    isLoading: !isLoaded && !slot.error,
    isError: slot.error,
    messageError: `Hệ thống tạm gián đoạn, ${gender} vui lòng thực hiện lại sau ít phút`,
    actionRetry: load,
  }
  return { ...slot, isLoaded, load, page }
}
