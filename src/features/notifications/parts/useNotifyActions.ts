import { canSpeak } from '@/features/calls/microphone'
import { navigate } from '@/features/navigation'
import {
  INTERNAL_TEST,
  quickReplySurveyChangeTimeTMS,
  startGetQuestion,
} from '@/features/reviews/requests/surveys'
import { SurveyStatusEnum } from '@/features/reviews/state/records'
import type { AppThunk } from '@/features/slices'
import { useAppDispatch } from '@/features/store'
import { analyticsEventNames, logEventTotp } from '@/foundation/logging/analytics'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { copyText } from '@/foundation/utils/copyText'
import { openOrder, openPage, openReview, openReviewList, openWarranty } from '../openings'
import type { NotifyExtraData } from '../state/records'
import type { Act } from './buttons'

const openSurvey =
  ({ surveyID, programID, thumnailBranch }: NotifyExtraData): AppThunk =>
  async (dispatch) => {
    const { data, error } = await withLoader(
      dispatch(startGetQuestion('', programID, surveyID)),
      'Đang xử lý',
    )
    const tellFailure = (message: string) => tell({ type: 'error', message, confirmText: 'QUAY LẠI' })
    if (error) tellFailure(error.errorReason)
    const { statusID, surveyID: id, surveyProgramID: program } = data?.headerData ?? {}
    const params = {
      surveyID: String(id ?? ''),
      program: String(program ?? ''),
      keyAuthenSurvey: '',
      thumnailBranch: thumnailBranch ?? undefined,
    }
    if (statusID === SurveyStatusEnum.InternalTesting) tellFailure(INTERNAL_TEST)
    else if (statusID === SurveyStatusEnum.CompletedSurvey) navigate('CompleteSurvey', params)
    else if (statusID === SurveyStatusEnum.NewSurvey || statusID === SurveyStatusEnum.ProcessSurvey)
      navigate('SurveyScreen', params)
  }

async function callHotline({ internalPhoneNumber, brandId }: NotifyExtraData): Promise<void> {
  if (!internalPhoneNumber || !brandId) return
  if (!(await canSpeak())) return
  const phoneNumber = internalPhoneNumber.replace(/\s/g, '')
  navigate('NotifyHotlineCall', { phoneNumber, brandId: String(brandId), isWanted: true })
}

/** Does what a button of a notification says, where that needs nothing of the list. */
export function useNotifyActions() {
  const dispatch = useAppDispatch()
  return (act: Act, data: NotifyExtraData): void => {
    if (act === 'order') openOrder(data, dispatch)
    else if (act === 'warranty') openWarranty(data, dispatch)
    else if (act === 'page') openPage(data, dispatch)
    else if (act === 'survey') dispatch(openSurvey(data))
    else if (act === 'keepTime') void dispatch(quickReplySurveyChangeTimeTMS({ dataExtraJson: data }, false))
    else if (act === 'reviewList') openReviewList(data, dispatch)
    else if (act === 'cleaning') navigate('CleanSchedule')
    else if (act === 'call') void callHotline(data)
    else if (act === 'copy') void copyText(data.copyText ?? '', { visibilityTime: 2000 })
    else if (act === 'review') {
      void logEventTotp(analyticsEventNames.NOTIFICATION_REVIEW_PRODUCT_CLICK_IN_APP)
      openReview(data, dispatch)
    }
  }
}
