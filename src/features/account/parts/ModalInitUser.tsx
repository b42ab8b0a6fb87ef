import { useCallback, useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { get_userInfo } from '@/features/customer/requests/customer'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { animations } from '@/foundation/animations'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { AnimationView } from '@/platform/animation'

type ModalInitUserProps = {
  isVisible: boolean
  /** Asks the owner to close. */
  onPressDimiss?: () => void
}

/** How long the text stays once everything is loaded, in ms: long enough to be read. */
const STAYS = 1250

/** Asks the customer to wait until their record and their points are there. Feature modules open it. */
export function ModalInitUser({ isVisible, onPressDimiss }: ModalInitUserProps) {
  const dispatch = useAppDispatch()
  const { isUpdating, updateSuccess, updateError, isFetchingPoint, pointSuccess } = useAppSelector(
    (state) => state.userReducer,
  )
  const load = useCallback(() => void dispatch(get_userInfo()), [dispatch])
  useEffect(() => {
    if (isVisible) load()
  }, [isVisible, load])

  const isReady = updateSuccess && pointSuccess
  const dismiss = useEffectEvent(() => onPressDimiss?.())
  const timers = useRef<ReturnType<typeof setTimeout>[]>([])
  // A time that has begun goes on while the record loads anew: the customer can use what was there before.
  useEffect(() => {
    if (isReady) timers.current.push(setTimeout(() => dismiss(), STAYS))
  }, [isReady])
  useEffect(() => () => timers.current.forEach(clearTimeout), [])

  const isLoading = isUpdating || isFetchingPoint
  return (
    <BaseModal
      isVisible={isVisible}
      onBackButtonPress={onPressDimiss}
      animationIn="slideInLeft"
      animationOut="fadeOut"
      backdropTransitionOutTiming={0}
      label="Đang tải thông tin"
      style={styles.area}
    >
      <View style={styles.card}>
        <MyText text="Anh/Chị vui lòng đợi trong giây lát." category="h6" style={styles.title} />
        {isLoading ? <AnimationView source={animations.loading} style={styles.animation} /> : null}
        {updateError && !isLoading ? (
          <>
            <MyText
              text="Wow có trục trặc trong quá trình tải thông tin. Anh/chị vui lòng thử lại sau ít phút."
              category="overline"
              style={styles.error}
            />
            <VudiverButton text="THỬ LẠI" onPress={load} containerStyle={styles.retry} />
          </>
        ) : null}
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  area: { justifyContent: 'center', paddingHorizontal: SCREEN_MARGIN },
  card: {
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: radius.medium,
    backgroundColor: Colors.WHITE,
  },
  title: { color: ink.strong, lineHeight: 26, textAlign: 'center' },
  animation: { width: 48, height: 48 },
  error: { color: Colors.RED_300, textAlign: 'center' },
  retry: { alignSelf: 'stretch' },
})
