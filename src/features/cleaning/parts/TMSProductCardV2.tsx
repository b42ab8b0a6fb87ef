import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { ChoiceDot } from '@/components/check/ChoiceRow'
import { KImage } from '@/components/media/KImage'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, hitSlopFor, radius } from '@/foundation/theme/shape'
import type { CleanServiceProduct, ServiceChange } from '../catalogue'
import {
  chooseOption,
  entryOf,
  type MainProduct,
  type PromotionChoice,
  type PromotionOption,
  pricesOf,
  promotionText,
} from '../promotions'
import { saves } from '../state/bookingEvents'
import type { PricedProduct } from '../state/records'
import { TMSProductCardItemTypeEnum, TMSProductCardTypeEnum } from '../tmsConstants'
import { AreaApplyPromotion } from './catalogueHead'

type CardProps = {
  /** Services of which the catalogue's header reminds the customer lack some of the fields. */
  data: Partial<CleanServiceProduct> &
    Pick<CleanServiceProduct, 'productPromoID' | 'checked' | 'isTotal' | 'salePriceVAT'>
  /** The prices, in the catalogue with the promotions of each service. */
  lstMainProducts?: readonly (PricedProduct & Partial<Pick<MainProduct, 'giftPromotions'>>)[] | null
  actionCalculator?: (change: ServiceChange) => void
}

const change = (
  { data, actionCalculator }: CardProps,
  type: NonNullable<ServiceChange['type']>,
  checked = data.checked,
) => actionCalculator?.({ ...data, type, checked, ...(!checked && { isTotal: 1 }) })

const PromotionLine = ({ text }: { text: string }) => (
  <View style={styles.promotion}>
    <Picture name="ic_christmas_gift" size={14} color={Colors.SEMANTIC_ORANGE} />
    <MyText text={text} category="caption" numberOfLines={2} style={styles.promotionText} />
  </View>
)

const lineOf = (option: Omit<PromotionOption, 'isActive'>) => (
  <PromotionLine key={`${option.promotionID} ${option.promotionIndex}`} text={promotionText(option)} />
)

const useChoices = () => useAppSelector(({ homeReducer }) => homeReducer.cleanScheduleState.promotionSelected)
const optionsOf = (choices: readonly PromotionChoice[], service: string) =>
  entryOf(choices, service)?.dataInputPromotionProducts ?? []

type GroupProps = {
  service: CardProps['data']
  group: MainProduct['giftPromotions']['subCategoryPromotions'][0]['productListGroups'][0]
}

/** A group of promotions that come with a service. Where the customer may choose one of them, they are buttons. */
function PromotionGroup({ service: { productPromoID, productPromoName }, group }: GroupProps) {
  const dispatch = useAppDispatch()
  const choices = useChoices()
  const options = optionsOf(choices, productPromoID).filter(
    ({ promotionID, isSingle }) => promotionID === group.promotionID && isSingle === false,
  )
  if (group.isFixed !== false || options.length === 0) return group.productLists.map(lineOf)
  return (
    <View role="radiogroup" aria-label={`Ưu đãi tùy chọn của ${productPromoName}`}>
      <MyText text="Ưu đãi tùy chọn" category="caption" style={styles.heading} />
      {options.map((option) => (
        <TouchableDebounce
          key={option.promotionIndex}
          role="radio"
          aria-checked={option.isActive}
          debounceTime={0}
          style={styles.option}
          onPress={() => dispatch(saves.promotions(chooseOption(choices, productPromoID, option)))}
        >
          <ChoiceDot isChosen={option.isActive} />
          <MyText
            text={promotionText(option)}
            category="caption"
            numberOfLines={2}
            style={styles.promotionText}
          />
        </TouchableDebounce>
      ))}
    </View>
  )
}

type RoundButtonProps = { name: PictureName; label: string; onPress: () => void }

const RoundButton = ({ name, label, onPress }: RoundButtonProps) => (
  <TouchableDebounce
    aria-label={label}
    debounceTime={0}
    hitSlop={hitSlopFor(STEP)}
    onPress={onPress}
    style={styles.step}
  >
    <TouchRoom reach={hitSlopFor(STEP)} />
    <Picture name={name} size={16} color={ink.onBrand} />
  </TouchableDebounce>
)

/** How many devices the service is for. "Minus" at one device removes the service. */
function Stepper(props: CardProps) {
  const { checked, isTotal, productPromoName } = props.data
  const add = `Thêm ${productPromoName}`
  if (!checked) {
    return (
      <View style={styles.end}>
        <RoundButton name="ic_plus_add" label={add} onPress={() => change(props, 'CHANGE_CHECK', true)} />
      </View>
    )
  }
  const reduce = () =>
    isTotal > 1 ? change(props, 'CHANGE_NUMBER_REDUCER') : change(props, 'CHANGE_CHECK', false)
  return (
    <View style={styles.end}>
      <View style={styles.stepper}>
        <RoundButton name="ic_minus" label={`Bớt ${productPromoName}`} onPress={reduce} />
        <MyText text={String(isTotal)} category="subtitle.1" style={styles.count} />
        <RoundButton name="ic_plus_add" label={add} onPress={() => change(props, 'CHANGE_NUMBER_ADD')} />
      </View>
    </View>
  )
}

const OldPrice = ({ value }: { value: number }) => (
  <Amount value={value} unit="money" category="caption" color={ink.quiet} style={styles.old} />
)

/** A service in the catalogue, where the customer chooses it, the number of devices, and its promotions. */
function VerticalCard(props: CardProps) {
  const { data, lstMainProducts } = props
  const { price, promoted } = pricesOf(data, lstMainProducts)
  const product = entryOf(lstMainProducts, data.productPromoID)
  const groups = product?.giftPromotions?.subCategoryPromotions[0]?.productListGroups ?? []
  return (
    <View style={[styles.vertical, data.checked && styles.chosen]}>
      <KImage
        source={{ uri: data.productImageUrl ?? '' }}
        resizeMode="contain"
        containerStyle={styles.picture}
      />
      <MyText
        text={data.productPromoName}
        category="regular.sub.headline"
        numberOfLines={2}
        style={styles.name}
      />
      <View>
        <View style={styles.price}>
          <Amount value={promoted ?? price} unit="money" category="subtitle.1" />
          <MyText text="/ Thiết bị" category="caption" style={styles.quiet} />
        </View>
        {promoted ? <OldPrice value={price} /> : null}
      </View>
      {groups.map((group) => (
        <PromotionGroup key={group.promotionID} service={data} group={group} />
      ))}
      <AreaApplyPromotion />
      <Stepper {...props} />
    </View>
  )
}

/** A service of the booking. */
function HorizontalCard({ hasCross, ...props }: CardProps & { hasCross: boolean }) {
  const { data, lstMainProducts } = props
  const { price, promoted } = pricesOf(data, lstMainProducts)
  const options = optionsOf(useChoices(), data.productPromoID)
  return (
    <Card style={styles.horizontal}>
      <Thumbnail uri={data.productImageUrl} size={64} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <MyText
            text={data.productPromoName}
            category="regular.sub.headline"
            numberOfLines={2}
            style={[styles.name, styles.room]}
          />
          {hasCross ? (
            <TouchableDebounce
              aria-label={`Xoá ${data.productPromoName}`}
              hitSlop={hitSlopFor(CROSS)}
              onPress={() => change(props, 'CHANGE_CHECK', false)}
            >
              <TouchRoom reach={hitSlopFor(CROSS)} />
              <Picture name="ic_close" size={CROSS} color={ink.quiet} />
            </TouchableDebounce>
          ) : null}
        </View>
        {options.filter(({ isActive }) => isActive).map(lineOf)}
        <View style={styles.price}>
          <MyText text={`x${data.isTotal}`} category="body.2" style={[styles.quiet, styles.room]} />
          {promoted ? <OldPrice value={price} /> : null}
          <Amount value={promoted ?? price} unit="money" color={Colors.SEMANTIC_ORANGE} />
        </View>
      </View>
    </Card>
  )
}

type TMSProductCardV2Props = CardProps & {
  cardType: string
  typeItem: string
  /** Whether a chosen service has a button to remove it. */
  showDeleteLeftBtn?: boolean
}

/** One cleaning service. Taps go to `actionCalculator`; only the choice of promotions goes straight to the store. */
export function TMSProductCardV2(props: TMSProductCardV2Props) {
  const { cardType, typeItem, showDeleteLeftBtn = true, ...card } = props
  if (cardType !== TMSProductCardTypeEnum.Horizontal) return <VerticalCard {...card} />
  const isChosen = typeItem === TMSProductCardItemTypeEnum.Selected
  return <HorizontalCard {...card} hasCross={isChosen && showDeleteLeftBtn} />
}

const STEP = 32
const CROSS = 20

const styles = StyleSheet.create({
  vertical: {
    flex: 1,
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: ground.border,
    backgroundColor: ground.card,
  },
  chosen: { borderColor: Colors.PRIMARY },
  picture: {
    width: '100%',
    height: 96,
    borderRadius: radius.small,
    overflow: 'hidden',
    backgroundColor: ground.sunken,
  },
  name: { color: ink.strong, lineHeight: 20 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  old: { textDecorationLine: 'line-through' },
  quiet: { color: ink.quiet, lineHeight: 20 },
  promotion: { flexDirection: 'row', gap: 6 },
  promotionText: { flex: 1, color: ink.plain, lineHeight: 18 },
  heading: { color: ink.strong, lineHeight: 18 },
  option: { minHeight: HIT_AREA, flexDirection: 'row', alignItems: 'center', gap: 8 },
  // At the foot, so that the buttons of two cards side by side stand on one line.
  end: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'flex-end' },
  stepper: {
    width: 104,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.PRIMARY_100,
  },
  step: {
    width: STEP,
    height: STEP,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.PRIMARY_200,
  },
  count: { flex: 1, color: ink.strong, textAlign: 'center', fontVariant: ['tabular-nums'] },
  horizontal: { flexDirection: 'row' },
  texts: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', gap: 12 },
  room: { flex: 1 },
})
