import { canSpeak } from '@/features/calls/microphone'
import { navigate } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { analyticsEventNames, logEventTotp } from '@/foundation/logging/analytics'
import { copyText } from '@/foundation/utils/copyText'
import { openOrder, openPage, openReview, openReviewList, openWarranty } from '../openings'
import type { NotifyExtraData } from '../state/records'
import type { Act } from './buttons'

const openSurvey = ({ surveyID, programID, thumnailBranch }: NotifyExtraData) =>
  navigate('SurveyScreen', {
    surveyID: String(surveyID ?? ''),
    program: String(programID ?? ''),
    keyAuthenSurvey: '',
    thumnailBranch: thumnailBranch ?? undefined,
  })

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
    else if (act === 'survey') openSurvey(data)
    else if (act === 'reviewList') openReviewList(data, dispatch)
    else if (act === 'cleaning') navigate('CleanSchedule')
    else if (act === 'call') void callHotline(data)
    else if (act === 'copy') void copyText(data.copyText ?? '')
    else if (act === 'review') {
      void logEventTotp(analyticsEventNames.NOTIFICATION_REVIEW_PRODUCT_CLICK_IN_APP)
      openReview(data, dispatch)
    }
  }
}
