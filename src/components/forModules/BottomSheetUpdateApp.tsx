import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { SheetFrame, type SheetRef } from '@/components/sheets/SheetFrame'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { service } from '@/foundation/services'
import { actionShowModal } from '@/foundation/store/updateAppReducer'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { deviceInfo } from '@/platform/deviceInfo'
import { keyboard } from '@/platform/keyboard'

const TITLE = 'Cập nhật ứng dụng!'
const MESSAGE =
  'Ứng dụng đã có version mới. Quý khách vui lòng cập nhật để có trải nghiệm tốt hơn. Xin cảm ơn!'

const HEIGHT = '40%'
const HEIGHT_WITH_KEYBOARD = '70%'
/** The height of the handle and the edges, in points. */
const AROUND_CONTENT = 45

/** How high the sheet stands: a keyboard that shows must not cover it. */
function useSheetHeight() {
  const contentHeight = useRef(0)
  const [height, setHeight] = useState<string | number>(HEIGHT)
  useEffect(() => {
    const unwatch = [
      keyboard.onShow((covered) =>
        setHeight(
          deviceInfo.os === 'ios' ? HEIGHT_WITH_KEYBOARD : covered + contentHeight.current + AROUND_CONTENT,
        ),
      ),
      keyboard.onHide(() => setHeight(HEIGHT)),
    ]
    return () => {
      for (const end of unwatch) end()
    }
  }, [])
  return { height, contentHeight }
}

export type BottomSheetUpdateAppProps = {
  /** The sheet opens when this becomes true. Only "Để sau" closes it. */
  isVisible: boolean
  /** Leaves the customer no way but the update. */
  isMandatory?: boolean
  onPressUpdate?: () => void
  onPressDimiss?: () => void
  /** Not shown. */
  titleModal?: string
}

const tellStore = (isShown: boolean) => service('store').dispatch(actionShowModal(isShown))

/** Offers a new version of the app. */
export function BottomSheetUpdateApp(props: BottomSheetUpdateAppProps) {
  const { isVisible, isMandatory = false, onPressUpdate, onPressDimiss } = props
  const sheet: SheetRef = useRef(null)
  const { height, contentHeight } = useSheetHeight()
  const { bottom } = useInsets()

  useEffect(() => {
    if (!isVisible) return
    tellStore(true)
    sheet.current?.present()
  }, [isVisible])

  function postpone() {
    onPressDimiss?.()
    sheet.current?.close()
    tellStore(false)
  }

  return (
    <SheetFrame
      ref={sheet}
      isFixed
      label={TITLE}
      snapPoints={[height]}
      enableDynamicSizing={false}
      enableContentPanningGesture={false}
      keyboardBlurBehavior="restore"
      android_keyboardInputMode="adjustResize"
      backdropOpacity={0.5}
      handleIndicatorStyle={styles.handle}
      contentStyle={{ paddingBottom: bottom }}
    >
      <View
        style={styles.content}
        onLayout={({ nativeEvent }) => {
          contentHeight.current = nativeEvent.layout.height
        }}
      >
        <ScrollView bounces={false} style={styles.news} contentContainerStyle={styles.newsContent}>
          <Picture name="ic_warning" size={Mixins.scale(32)} />
          <MyText text={TITLE} addSize={6} style={styles.title} />
          <MyText text={MESSAGE} addSize={1} style={styles.message} />
        </ScrollView>
        <ButtonRow>
          {isMandatory ? null : (
            <VudiverButton text="Để sau" type="secondary" containerStyle={styles.button} onPress={postpone} />
          )}
          <VudiverButton text="Cập nhật" containerStyle={styles.button} onPress={onPressUpdate} />
        </ButtonRow>
      </View>
    </SheetFrame>
  )
}

const styles = StyleSheet.create({
  handle: { width: 32, height: 4, backgroundColor: Colors.NEUTRALS_GRAY_6 },
  content: {
    flexShrink: 1,
    gap: 16,
    paddingHorizontal: SCREEN_MARGIN,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: Colors.NEUTRALS_GRAY_6,
  },
  // On a small phone it scrolls, and the buttons stay in sight.
  news: { flexGrow: 0, flexShrink: 1 },
  newsContent: { alignItems: 'center', gap: 8 },
  title: { fontWeight: '600', lineHeight: 28, textAlign: 'center', color: ink.strong },
  message: { lineHeight: 22, textAlign: 'center' },
  button: { height: Mixins.scale(50), borderRadius: radius.round },
})
