import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Tag } from '@/components/marks/Tag'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Fact } from '@/components/surfaces/Fact'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'
import { checkValidTime, convert_time_format } from '@/foundation/utils/date'
import { imeiOf, UNKNOWN, VALID, type WarrantyProductProps } from './records'

const BADGES = {
  valid: { color: ink.onBrand, fill: Colors.DANDELION },
  over: { color: Colors.WHITE, fill: Colors.RADICAL_RED },
} as const

const dayOf = (time: WarrantyProductProps['toDate']) =>
  checkValidTime(time) ? convert_time_format(time ?? '', 'DD/MM/YYYY') : ''

type RowProps = {
  data: WarrantyProductProps
  hideBottomBorder?: boolean
  lastIndex?: boolean
  children?: ReactNode
}

/** A product in a list. */
export const ItemStatus = ({
  data,
  index = 0,
  hideBottomBorder,
  lastIndex,
  children,
}: RowProps & { index?: number }) => {
  const isValid = data.typeWarranty === VALID
  return (
    <View style={[styles.row, index % 2 === 0 && styles.white]}>
      <View style={styles.line}>
        <MyText text={data.productName ?? ''} category="subtitle.1" style={styles.name} />
        <Tag text={data.typeWarranty ?? ''} {...BADGES[isValid ? 'valid' : 'over']} />
      </View>
      <View style={styles.line}>
        <Fact isLong label="Ngày mua" value={dayOf(data.outOfSystemDate)} />
        <Picture name="ic_trans" size={20} color={ink.quiet} />
        <Fact isLong label="Hạn bảo hành" value={dayOf(data.toDate)} />
      </View>
      {children}
      {hideBottomBorder || lastIndex ? null : <View style={styles.shortRule} />}
    </View>
  )
}

/** A product with the shop that sold it. */
export const ItemStatusNew = ({
  data,
  objStatus,
  hideBottomBorder,
  lastIndex,
  children,
}: RowProps & { objStatus?: { title?: string } }) => {
  const imei = imeiOf(data)
  const isOver = objStatus?.title === 'Hết bảo hành'
  return (
    <View style={styles.card}>
      <Thumbnail uri={data.thumnailBranch || 'ic_logo_introduce'} size={40} />
      <View style={styles.texts}>
        <MyText text={data.productName ?? ''} category="subtitle.1" numberOfLines={3} style={styles.name} />
        {imei ? <Fact label="IMEI: " value={imei} /> : null}
        <Fact label="Thời gian mua: " value={dayOf(data.outOfSystemDate)} />
        {isOver ? (
          <MyText text="Đã hết hạn bảo hành" category="body.2" style={styles.over} />
        ) : (
          <Fact label="Hạn bảo hành: " value={dayOf(data.toDate)} />
        )}
        {children}
        {hideBottomBorder || lastIndex ? null : <View style={styles.rule} />}
      </View>
    </View>
  )
}

type ButtonRequestProps = { selectRequest: () => void; typeWarranty?: string }

export const ButtonRequest = ({ selectRequest, typeWarranty }: ButtonRequestProps) => {
  const isWarranty = typeWarranty === VALID
  return (
    <TouchableDebounce onPress={selectRequest} style={[styles.pill, isWarranty && styles.warranty]}>
      <MyText
        text={isWarranty ? 'Yêu cầu bảo hành' : 'Yêu cầu sửa chữa'}
        category="button"
        style={{ color: isWarranty ? Colors.WHITE : ink.onBrand }}
      />
    </TouchableDebounce>
  )
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchableDebounce accessibilityRole="link" onPress={onPress} style={styles.link}>
    <MyText text={text} category="body.2" style={styles.linkText} />
  </TouchableDebounce>
)

export const ButtonRequestNew = ({
  selectRequest,
  titleButton,
}: {
  selectRequest: () => void
  titleButton: string
}) => <Link text={titleButton} onPress={selectRequest} />

type RequestedProps = { data: WarrantyProductProps; detailRequest: () => void }

/** A request that the customer has made already. */
export const StatusRequestedGuarantee = ({ data, detailRequest }: RequestedProps) => {
  // 0 stands for none.
  const created = Number(data.createdDate ?? 0) === 0 ? '' : dayOf(data.createdDate)
  return (
    <View style={styles.requested}>
      <View style={styles.requestedTexts}>
        <MyText
          text="Sản phẩm đã tạo yêu cầu bảo hành"
          category="subtitle.2"
          numberOfLines={2}
          style={styles.name}
        />
        <Fact label="Ngày tạo: " value={created || UNKNOWN} />
        <Fact label="Tình trạng: " value={data.jobCardStatus ?? UNKNOWN} />
      </View>
      <TouchableDebounce onPress={detailRequest} style={styles.open}>
        <MyText text={'Xem phiếu \nyêu cầu'} category="caption" style={styles.openText} />
        <Picture name="launch" size={16} color={ink.action} />
      </TouchableDebounce>
    </View>
  )
}

export const StatusRequestedGuaranteeNew = ({ detailRequest }: Pick<RequestedProps, 'detailRequest'>) => (
  <Link text="Xem phiếu yêu cầu" onPress={detailRequest} />
)

/** The style sheet of these components, for what feature modules draw beside them. */
export const StyleItemStatus = StyleSheet.create({
  row: { gap: 12, padding: 16 },
  white: { backgroundColor: ground.card },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1, color: ink.strong, lineHeight: 22 },
  shortRule: { width: 64, height: 1, alignSelf: 'center', backgroundColor: ground.border },
  rule: { height: 1, marginTop: 8, backgroundColor: ground.line },
  card: { flexDirection: 'row', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
  over: { color: readable(Colors.RED_500) },
  pill: {
    minHeight: HIT_AREA,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: radius.round,
    backgroundColor: Colors.PRIMARY_200,
  },
  warranty: { backgroundColor: ink.action },
  link: { minHeight: HIT_AREA, alignSelf: 'flex-start', justifyContent: 'center' },
  linkText: { color: ink.action, textDecorationLine: 'underline' },
  requested: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: radius.small,
    borderColor: ground.border,
  },
  requestedTexts: { flex: 1, gap: 8 },
  open: { minHeight: HIT_AREA, flexDirection: 'row', alignItems: 'center', gap: 4 },
  openText: { color: ink.action, lineHeight: 18 },
})
const styles = StyleItemStatus
