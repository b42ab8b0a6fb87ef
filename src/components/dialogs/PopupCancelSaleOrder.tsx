import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { CloseButton } from '@/components/buttons/CloseButton'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { ErrorLine } from '@/components/inputs/ErrorLine'
import { TextBox } from '@/components/inputs/TextBox'
import { MyText } from '@/components/text/MyText'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { keyboard } from '@/platform/keyboard'
import { BaseModal } from './BaseModal'

type Reason = {
  idNote: number
  note: string
  /** The customer has to say more. */
  isInput: boolean
}

type PopupCancelSaleOrderProps = {
  isVisible: boolean
  reasons: readonly Reason[]
  touchHideModal: () => void
  onSend: (note: string) => void
}

/** In ms. */
const WARNING = 3000

/** In place of the reasons, when they couldn't be loaded. */
const OWN_WORDS: Reason = { idNote: 0, note: '', isInput: true }

/** Asks why a visit is cancelled. Without a choice the first reason is sent; without reasons the customer writes one. */
export function PopupCancelSaleOrder({ isVisible, reasons, ...props }: PopupCancelSaleOrderProps) {
  const [picked, setChosen] = useState<Reason>()
  const chosen = reasons.length === 0 ? OWN_WORDS : picked
  const [text, setText] = useState('')
  const [isMissing, setMissing] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const { gender } = useCustomer()
  const prompt = `${gender} vui lòng dành ít phút phản hồi về lý do hủy đơn hàng, để Zelvano có thể phục vụ ${gender.toLowerCase()} tốt hơn.`

  const problem = isMissing ? `${gender} chưa nhập lý do khác` : ''

  function dismiss(): void {
    setChosen(undefined)
    setText('')
    keyboard.dismiss()
    props.touchHideModal()
  }

  function send(): void {
    const reason = chosen ?? reasons[0]
    if (reason?.isInput && !text.trim()) {
      // Its field only shows once the reason is chosen.
      setChosen(reason)
      setMissing(true)
      clearTimeout(timer.current)
      timer.current = setTimeout(() => setMissing(false), WARNING)
      return
    }
    setMissing(false)
    props.onSend((reason?.isInput ? text : reason?.note) ?? '')
  }

  return (
    <BaseModal
      isVisible={isVisible}
      animationInTiming={450}
      animationOutTiming={450}
      backdropOpacity={0.5}
      onBackdropPress={dismiss}
      onBackButtonPress={dismiss}
      avoidKeyboard
      label="Lý do huỷ đơn"
      style={styles.area}
    >
      <View style={styles.card}>
        <MyText text="Lý do huỷ đơn" category="h6" accessibilityRole="header" style={styles.title} />
        <MyText text={prompt} category="body.2" style={styles.note} />
        <ScrollView style={styles.body} keyboardShouldPersistTaps="handled">
          {reasons.length > 0 ? (
            <ChoiceGroup label="Lý do huỷ đơn">
              {reasons.map((reason) => (
                <ChoiceRow
                  key={reason.idNote}
                  title={reason.note}
                  isChosen={reason.idNote === chosen?.idNote}
                  onPress={() => setChosen(reason)}
                />
              ))}
            </ChoiceGroup>
          ) : null}
          {chosen?.isInput ? (
            <View style={reasons.length > 0 && styles.own}>
              <TextBox
                label="Lý do khác"
                value={text}
                onChangeText={setText}
                placeholder={`Nhập thêm mô tả. ${gender} vui lòng không bỏ trống...`}
                msgError={problem}
                height={80}
              />
              <ErrorLine isShown={isMissing} text={problem} />
            </View>
          ) : null}
        </ScrollView>
        <VudiverButton text="GỬI" onPress={send} />
        <CloseButton onClosePressed={dismiss} />
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  area: { paddingHorizontal: 16 },
  card: {
    width: '100%',
    maxHeight: '85%',
    gap: 16,
    padding: 16,
    borderRadius: radius.large,
    backgroundColor: ground.card,
  },
  title: { color: ink.strong },
  body: { flexGrow: 0, flexShrink: 1 },
  note: { color: ink.plain, lineHeight: 20 },
  /** Under the words of its reason. */
  own: { marginTop: 16, marginLeft: 32 },
})
