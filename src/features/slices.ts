import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit'
import { mediaReducer } from '@/device/media/state/mediaReducer'
import { appSettingReducer } from '@/device/updates/state/appSettingReducer'
import { networkReducer } from '@/foundation/store/networkReducer'
import { screenReducer } from '@/foundation/store/screenReducer'
import { updateAppReducer } from '@/foundation/store/updateAppReducer'
import { accountReducer } from './account/state/accountReducer'
import { greenBagReducers } from './account/state/greenBagReducers'
import { linkAccountReducer } from './account/state/linkAccountReducer'
import { audioCallReducer } from './calls/state/audioCallReducer'
import { challengeCampaignReducer } from './campaigns/state/challengeCampaignReducer'
import { mapReducer } from './campaigns/state/mapReducer'
import { addressReducer } from './customer/state/addressReducer'
import { authenReducer } from './customer/state/authenReducer'
import { loginReducer } from './customer/state/loginReducer'
import { userReducer } from './customer/state/userReducer'
import { christmasEventReducer } from './games/state/christmasEventReducer'
import { gameInAppReducer } from './games/state/gameInAppReducer'
import { uiReducer } from './general/state/uiReducer'
import { orderPhysicGiftFormReducer } from './giftOrders/state/orderPhysicGiftFormReducer'
import { giftReducer } from './gifts/state/giftReducer'
import { rewardProgramReducer } from './gifts/state/rewardProgramReducer'
import { wowGiftReducer } from './gifts/state/wowGiftReducer'
import { homeReducer } from './home/state/homeReducer'
import { notifiReducer } from './notifications/state/notifiReducer'
import { detailHistoryPaymentCollectionServiceReducer } from './orders/state/detailHistoryPaymentCollectionServiceReducer'
import { eBillReducer } from './orders/state/eBillReducer'
import { guaranteeReducer } from './orders/state/guaranteeReducer'
import { historyFinanceReducer } from './orders/state/historyFinanceReducer'
import { historyReducer } from './orders/state/historyReducer'
import { trackOrderReducer } from './orders/state/trackOrderReducer'
import { earnPointReducer } from './points/state/earnPointReducer'
import { pendingPointReducer } from './points/state/pendingPointReducer'
import { spentPointReducer } from './points/state/spentPointReducer'
import { reviewProductInAppReducer } from './reviews/state/reviewProductInAppReducer'
import { surveyReducer } from './reviews/state/surveyReducer'
import { codeReducer } from './signIn/state/codeReducer'
import { OTPReducer } from './signIn/state/OTPReducer'
import { serviceReducer } from './support/state/serviceReducer'
import { suggesstionReducer } from './support/state/suggesstionReducer'

/**
 * All shared state: each slice under the name of its reducer. A file named here holds a reducer and no screen,
 * since the store is built before the first screen.
 */
export const slices = {
  authenReducer,
  loginReducer,
  OTPReducer,
  homeReducer,
  trackOrderReducer,
  historyReducer,
  userReducer,
  codeReducer,
  spentPointReducer,
  guaranteeReducer,
  suggesstionReducer,
  earnPointReducer,
  mediaReducer,
  addressReducer,
  notifiReducer,
  serviceReducer,
  screenReducer,
  giftReducer,
  linkAccountReducer,
  networkReducer,
  appSettingReducer,
  mapReducer,
  accountReducer,
  surveyReducer,
  pendingPointReducer,
  wowGiftReducer,
  gameInAppReducer,
  challengeCampaignReducer,
  reviewProductInAppReducer,
  audioCallReducer,
  eBillReducer,
  greenBagReducers,
  rewardProgramReducer,
  updateAppReducer,
  christmasEventReducer,
  orderPhysicGiftFormReducer,
  detailHistoryPaymentCollectionServiceReducer,
  historyFinanceReducer,
  uiReducer,
}

/** Features import these types only, never the table: that would load every slice with theirs. */
export type RootState = { [Key in keyof typeof slices]: ReturnType<(typeof slices)[Key]> }
export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>
