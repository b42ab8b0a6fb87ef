import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'

type NotifiStatusProps = {
  /** Whether the request succeeded. */
  isResult: boolean
  actionButton?: () => void
  /** The form of address. */
  gender?: string
  fullName?: string
  errorDescription?: string
  /** What was asked for, in the sentence of thanks. */
  textFeature?: string
  textButton?: string
  /** In place of that sentence. */
  CustomContent?: () => ReactNode
}

/** How a request ended, as older feature modules tell it. */
export function NotifiStatusRequest(props: NotifiStatusProps) {
  const { isResult, gender = '', fullName = '', textFeature = '', CustomContent } = props
  const address = gender.toLowerCase()
  return (
    <View style={styles.card}>
      {isResult ? (
        <MyText text="Cảm ơn " addSize={2} style={styles.text}>
          <MyText text={`${address} ${fullName}`} typeFont="bold" addSize={2} style={styles.text} />
          {CustomContent ? (
            CustomContent()
          ) : (
            <>
              <MyText
                text={` đã gửi yêu cầu ${textFeature} đến chúng tôi. Chúng tôi sẽ phản hồi lại ${address} sau`}
                addSize={2}
                style={styles.text}
              />
              <MyText
                text=" 30 phút "
                typeFont="bold"
                addSize={2}
                style={{ color: readable(Colors.SEMANTIC_GREEN) }}
              />
              <MyText text={`nữa. Chúc ${address} ngày mới vui vẻ!`} addSize={2} style={styles.text} />
            </>
          )}
        </MyText>
      ) : (
        <MyText text={` ${props.errorDescription ?? ''}`} addSize={2} style={[styles.text, styles.middle]} />
      )}
      <Button onPress={props.actionButton} style={[styles.button, !isResult && styles.lower]}>
        <MyText text={props.textButton} typeFont="bold" addSize={8} style={styles.label} />
      </Button>
      <View style={styles.rule} />
    </View>
  )
}

/** How a request ended. */
export function NotifiStatusRequestV2(props: NotifiStatusProps & { isFeedback?: boolean }) {
  const { isResult, isFeedback = false, gender = '', fullName = '', textFeature = '', CustomContent } = props
  const thanks = isFeedback ? `Cảm ơn phản hồi của ${gender} ${fullName}.\n` : `Cảm ơn ${gender} ${fullName}`
  return (
    <View style={styles.new}>
      {CustomContent ? (
        <MyText text={isResult ? thanks : ''} category="body.2" style={styles.text}>
          {CustomContent()}
        </MyText>
      ) : isResult ? (
        <MyText
          text={`Cảm ơn ${gender} ${fullName} đã gửi yêu cầu ${textFeature}. Zelvano sẽ phản hồi lại ${gender.toLowerCase()} sau`}
          category="body.2"
          style={styles.text}
        >
          <MyText text=" 30 phút " category="body.2" style={{ color: readable(Colors.SEMANTIC_GREEN) }} />
          <MyText text="nữa." category="body.2" style={styles.text} />
        </MyText>
      ) : (
        <MyText text={props.errorDescription ?? ''} category="body.2" style={styles.text} />
      )}
      <VudiverButton
        text={props.textButton?.toUpperCase()}
        onPress={props.actionButton}
        containerStyle={styles.round}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 16, padding: 16 },
  new: { gap: 36 },
  text: { color: ink.plain, lineHeight: 22 },
  middle: { textAlign: 'center' },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: ink.action,
  },
  round: { borderRadius: radius.medium },
  lower: { marginTop: 16 },
  label: { color: Colors.WHITE },
  rule: { width: 64, height: 1, alignSelf: 'center', backgroundColor: ground.border },
})
