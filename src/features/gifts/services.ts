import type { AppThunk } from '@/features/slices'
import { provideServices, type Services } from '@/foundation/services'

type GetGifts = Services['getAttributeByRewardProgramUnit']

/** The file with the requests loads when the first reward is opened. */
const getAttributeByRewardProgramUnit: GetGifts =
  (...request): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const requests = await import('./requests/rewardPrograms')
    await dispatch(requests.getAttributeByRewardProgramUnit(...request))
  }

/** Called once when the app starts: the page of a reward programme is a component, which can't import features. */
export const provideGiftServices = () => provideServices({ getAttributeByRewardProgramUnit })
