import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { SquareMark } from '@/components/check/ChoiceMark'
import { MyText } from '@/components/text/MyText'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity } from '@/foundation/theme/shape'
import { type PolicyDocument, usePolicyDocument } from './usePolicyDocument'

export type ConditionsTermProps = {
  isAgree: boolean
  onPressButtonAgree: () => void
  /** The long form of the first sign-in screen. */
  isLogin?: boolean
}

/** Asks for the customer's consent, and opens the documents that it is about. */
export function ConditionsTerm({ isAgree, onPressButtonAgree, isLogin = false }: ConditionsTermProps) {
  const [open, viewer] = usePolicyDocument()

  const link = (text: string, document: PolicyDocument) => (
    <MyText
      text={text}
      category="bold.footnote"
      accessibilityRole="link"
      style={styles.link}
      onPress={() => open(document)}
    />
  )
  const sentence = (beginning: string) => (
    <MyText
      text={beginning}
      category="regular.footnote"
      style={[styles.text, isLogin ? undefined : styles.beside]}
    >
      {link('Điều khoản & Điều kiện', PRIVACY_TYPE.PRIVACY)}
      <MyText text=", " category="regular.footnote" style={styles.text} />
      {link('Chính sách xử lý dữ liệu cá nhân', PRIVACY_TYPE.PRIVACY_DATA)}
      <MyText text=" của Zelvano" category="regular.footnote" style={styles.text} />
    </MyText>
  )
  const row = (text: ReactNode) => (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={onPressButtonAgree}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <SquareMark
        isChecked={isAgree}
        onPress={onPressButtonAgree}
        label="Tôi đồng ý với Điều khoản & Điều kiện, Chính sách xử lý dữ liệu cá nhân của Zelvano"
        size={18}
        borderRadius={4}
        color={Colors.PRIMARY}
        borderColor={Colors.NEUTRALS_GRAY_6}
        style={styles.box}
      />
      {text}
    </Pressable>
  )

  return (
    <View style={styles.block}>
      {isLogin ? (
        <>
          {sentence('Bằng việc sử dụng ứng dụng, bạn đã đồng ý với ')}
          {row(
            <MyText
              text="Tôi đồng ý với Điều khoản và điều kiện, Chính sách xử lý dữ liệu cá nhân của Zelvano"
              category="regular.footnote"
              style={[styles.text, styles.beside]}
            />,
          )}
        </>
      ) : (
        row(sentence('Tôi đồng ý với '))
      )}
      {viewer}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  row: { flexDirection: 'row', gap: 10 },
  pressed: { opacity: pressedOpacity.filled },
  box: { marginTop: 1 },
  text: { color: Colors.NEUTRALS_GRAY_8, lineHeight: 20 },
  beside: { flex: 1 },
  link: { color: Colors.SECONDARY_BLUE, lineHeight: 20 },
})
