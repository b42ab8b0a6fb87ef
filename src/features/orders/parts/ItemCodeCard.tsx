import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { copyText } from '@/foundation/utils/copyText'
import { getCodeCard, updateDataCodeCard } from '../requests/cardCodes'
import type { OrderLine } from '../state/records'

/** Kinds that are keys for software; the others are top-up cards. */
const KEYS = [2, 9, 47]

type ItemCodeCardProps = { line: OrderLine; serialNumber: string; indexItem: number }

/** The code of a top-up card or key: asked for when the customer wants to see it. */
export function ItemCodeCard({ line, serialNumber, indexItem }: ItemCodeCardProps) {
  const dispatch = useAppDispatch()
  const card = useAppSelector((state) =>
    state.trackOrderReducer.listCodeCard.find((entry) => entry.serialNumber === serialNumber),
  )
  const [isFetching, setFetching] = useState(false)
  const kind = KEYS.includes(line.outTransactionID ?? -1) ? 'Mã Key' : 'Mã thẻ nạp'
  const code = card?.isShow ? card.transactionIMEI : ''

  async function toggle(): Promise<void> {
    if (card?.transactionIMEI) {
      dispatch(updateDataCodeCard([serialNumber], true))
      return
    }
    setFetching(true)
    const { saleOrderDetailId, saleorderId } = line
    const inputRequest = {
      saleOrderDetailId: saleOrderDetailId ?? '',
      saleOrderId: saleorderId ?? '',
      serialNumber,
    }
    const { error } = await dispatch(getCodeCard({ inputRequest }))
    setFetching(false)
    if (error) tell({ message: error.errorReason })
  }

  return (
    <View style={styles.row}>
      <MyText text={`${kind} ${indexItem + 1}: `} category="caption" style={styles.label} />
      <TouchableDebounce
        disabled={!code}
        accessibilityLabel={code ? `Sao chép ${code}` : 'Mã đang được ẩn'}
        onPress={() => void copyText(code)}
        style={styles.code}
      >
        <MyText
          text={code || '********'}
          numberOfLines={2}
          category="subtitle.2"
          style={code ? styles.shown : styles.hidden}
        />
      </TouchableDebounce>
      <TouchableDebounce
        accessibilityLabel={code ? 'Ẩn mã' : 'Xem mã'}
        disabled={isFetching}
        debounceTime={0}
        onPress={() => void toggle()}
        style={styles.eye}
      >
        {isFetching ? (
          <ActivityIndicator size="small" color={ink.quiet} />
        ) : (
          <Picture name={code ? 'ic_eye_off' : 'ic_eye_on'} size={20} color={ink.quiet} />
        )}
      </TouchableDebounce>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { color: ink.quiet },
  code: { flex: 1, minHeight: HIT_AREA, justifyContent: 'center' },
  shown: { color: ink.action, textDecorationLine: 'underline' },
  hidden: { color: ink.strong },
  eye: {
    width: HIT_AREA,
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: -12,
  },
})
