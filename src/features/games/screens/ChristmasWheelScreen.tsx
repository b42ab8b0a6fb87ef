import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useBackOrPressBack } from '@/components/containers/useFocusedBackKey'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { Picture } from '@/foundation/pictures/Picture'
import { themeImages } from '@/foundation/theme/images'
import { AlertSyncResult } from '../parts/AlertSyncResult'
import { MainGameCore } from '../parts/MainGameCore'
import { updateSaleOrderAndProcessCurrentChallengesService, whyNotRecorded } from '../requests/christmasEvent'
import { wheelKeyOf } from '../season'
import { CHRISTMAS_TYPE_POPUP, ChristmasPopup } from '../shared/ChristmasPopup'
import { resultOf, rewardOf } from '../turns'

/** The wheel of the season. It turns once, to the prize that the card has loaded with it. */
export function ChristmasWheelScreen({ navigation, route }: ScreenProps<'ChristmasWheelScreen'>) {
  const campaignId = route.params?.campaignId ?? 0
  const dispatch = useAppDispatch()
  const { height } = useWindowDimensions()
  const info = useAppSelector(
    (state) => state.christmasEventReducer.getRandomAndDetailDiscountOptionBOListChristmasEventData.data,
  )
  const cartID = useAppSelector((state) => wheelKeyOf(state.userReducer.userInfo))
  const [isRotating, setRotating] = useState(false)
  const [stage, setStage] = useState<'ready' | 'writing' | 'won' | 'over'>('ready')
  useBackOrPressBack(navigation)

  const { randomResponse: prize, discountOptionBORotationResponse: spin } = info ?? {}
  const rewards = (spin?.cusRandomDiscountOptionBOList ?? []).map(rewardOf)
  const winnerIndex = rewards.findIndex(({ id }) => id === prize?.discountOptionID)
  const discountValue = prize?.discountValue ?? 0

  async function write(): Promise<void> {
    if (!spin || !prize) return
    setStage('writing')
    const { data, error } = await dispatch(
      updateSaleOrderAndProcessCurrentChallengesService(
        {
          inputRequest: resultOf(spin, prize),
          campaignId,
          listAttributes: [{ discountValue, isFilledUserInfo: false }],
        },
        cartID ?? '',
      ),
    )
    setStage(data === undefined ? 'over' : 'won')
    if (!error || !navigation.isFocused()) return
    tell({
      message: whyNotRecorded(error),
      confirmText: 'Trở về',
      onConfirmPressed: () => navigation.goBack(),
    })
  }

  return (
    <View style={[styles.page, { gap: Math.min(56, 0.07 * height) }]}>
      <Picture source={themeImages.IMAGE_CHRISTMAS_GAME.CHRISTMAS_BG} style={StyleSheet.absoluteFill} />
      <MainGameCore
        rewards={rewards}
        winnerIndex={winnerIndex}
        lockSpinButton={isRotating || stage !== 'ready'}
        isRotating={isRotating}
        updateRotatingStatus={setRotating}
        autoSyncResultFunc={() => void write()}
        onExitScreen={() => navigation.goBack()}
      />
      {stage === 'writing' ? <AlertSyncResult message="Đang cập nhật kết quả quay" /> : null}
      <ChristmasPopup
        modalPopupType={CHRISTMAS_TYPE_POPUP.POPUP_RECEIVE_GIFT}
        isVisible={stage === 'won'}
        voucherValue={discountValue}
        actionClose={() => setStage('over')}
        onPressButton={() => {
          setStage('over')
          navigation.navigate('ProfileCollectData', { campaignId, discountValue })
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
