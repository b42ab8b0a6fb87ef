import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseButton } from '@/components/buttons/CloseButton'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import type { PopupProgram } from '@/features/gifts/state/rewardProgramReducer'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { ground } from '@/foundation/theme/roles'
import { pressedOpacity, radius } from '@/foundation/theme/shape'
import { narrowFamily } from '@/platform/fonts'
import { parseRespToPopupConfig } from '../homePopupHelpers'
import { WebviewCard } from './WebviewCard'

type DynamicRemotePopupProps = {
  program: PopupProgram
  /** Called when the customer has answered: the back-end needn't send the popup again. */
  onSeen: () => void
  /** Called when nothing of the popup is left on the screen. */
  onGone: () => void
}

const letters = (color: string, fontSize: number, fontWeight: string) =>
  ({
    color,
    fontSize,
    fontWeight: fontWeight as '600',
    lineHeight: fontSize * 1.2,
    textAlign: 'center',
  }) as const

/** A popup whose texts and colours the back-end decides, with the page behind its button. */
export function DynamicRemotePopup({ program, onSeen, onGone }: DynamicRemotePopupProps) {
  const config = parseRespToPopupConfig(program)
  const { displayTime = 0, buttonContent } = config
  const [stage, setStage] = useState<'card' | 'page' | 'gone'>('card')
  const [opensPage, setOpensPage] = useState(false)

  const expire = useEffectEvent(() => setStage('gone'))
  useEffect(() => {
    if (stage !== 'card' || displayTime <= 0) return
    const timer = setTimeout(() => expire(), displayTime * 1000)
    return () => clearTimeout(timer)
  }, [stage, displayTime])

  function answer(opens: boolean): void {
    onSeen()
    setOpensPage(opens)
    setStage('gone')
  }
  const open = () => answer(true)
  const { titleColor, titleFontSize, titleFontWeight } = config
  const { descriptionColor, descriptionFontSize, descriptionFontWeight } = config
  const texts = (
    <>
      <MyText
        text={config.titleContent}
        style={[letters(titleColor, titleFontSize, titleFontWeight), styles.title]}
      />
      <View style={styles.bottom}>
        <MyText
          text={config.descriptionContent}
          style={letters(descriptionColor, descriptionFontSize, descriptionFontWeight)}
        />
        {buttonContent ? (
          <TouchableDebounce
            activeOpacity={pressedOpacity.filled}
            onPress={open}
            style={[styles.button, { backgroundColor: config.buttonBackgroundColor }]}
          >
            <MyText
              text={buttonContent}
              style={letters(config.buttonTextColor, config.buttonFontSize, config.buttonFontWeight)}
            />
          </TouchableDebounce>
        ) : null}
      </View>
    </>
  )
  return (
    <>
      <BaseModal
        isVisible={stage === 'card'}
        label={config.titleContent}
        onModalHide={() => (opensPage ? setStage('page') : onGone())}
      >
        <View style={styles.card}>
          {config.backgroundImageUrl ? (
            <KImage source={{ uri: config.backgroundImageUrl }} containerStyle={styles.picture} />
          ) : null}
          {buttonContent ? (
            <View style={styles.content}>{texts}</View>
          ) : (
            <TouchableDebounce
              activeOpacity={pressedOpacity.filled}
              accessibilityLabel={config.titleContent}
              onPress={open}
              style={styles.content}
            >
              {texts}
            </TouchableDebounce>
          )}
          <CloseButton onClosePressed={() => answer(false)} style={styles.close} iconStyle={styles.cross} />
        </View>
      </BaseModal>
      <WebviewCard
        isVisible={stage === 'page'}
        actionClose={onGone}
        htmlContent={config.htmlContent}
        urlWeb={config.urlWeb}
        headerTitle={config.headerTitle}
      />
    </>
  )
}

const WIDTH = constants.width - 40

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: WIDTH,
    height: (WIDTH * 313) / 335,
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: ground.card,
  },
  picture: { ...StyleSheet.absoluteFill },
  content: {
    flex: 1,
    justifyContent: 'space-between',
    paddingTop: 37,
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  close: { top: 12, right: 12, backgroundColor: Colors.WHITE },
  cross: { height: 10, tintColor: Colors.BLACK },
  title: { fontFamily: narrowFamily, letterSpacing: 1.5 },
  bottom: { gap: 14 },
  button: { alignSelf: 'center', paddingHorizontal: 32, paddingVertical: 16, borderRadius: radius.large },
})
