/** The stars of a product: to tap, or as the customer has given them. */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Skeleton } from '@/components/states/Skeleton'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { MotionView } from '@/platform/motion'
import { reviewRatingList, scoreOf } from '../reviewRules'
import type { ProductRating } from '../state/records'

type ProductInfoProps = { productThumbnail?: string | null; productName?: string | null }

export const ProductInfo = memo(function ProductInfo({ productThumbnail, productName }: ProductInfoProps) {
  return (
    <View style={styles.product}>
      <Thumbnail uri={productThumbnail} size={80} />
      <MyText text={productName ?? ''} category="subtitle.1" style={styles.name} />
    </View>
  )
})

const Star = ({ isFull, size }: { isFull: boolean; size: number }) => (
  <Picture name={isFull ? 'ic_star_fill' : 'ic_star_empty_v2'} size={size} />
)

type RatingStarsProps = {
  currentRate?: number
  /** Without it the stars only show. */
  onRatePress?: (score: number) => void
}

/** The tapped stars fill one after the other, in ms. */
const STEP = 40

export const RatingStars = memo(function RatingStars({ currentRate = 0, onRatePress }: RatingStarsProps) {
  return (
    <View role="radiogroup" aria-label="Số sao" style={styles.row}>
      {reviewRatingList.map(({ value, content }) => {
        const isFull = value <= currentRate
        const isChosen = value === Math.trunc(currentRate)
        return (
          <TouchableDebounce
            key={value}
            role="radio"
            aria-checked={isChosen}
            aria-label={`${value} sao, ${content}`}
            debounceTime={0}
            disabled={!onRatePress}
            onPress={() => onRatePress?.(value)}
            style={styles.choice}
          >
            <View>
              <Star isFull={false} size={36} />
              <MotionView
                style={[
                  styles.full,
                  { opacity: isFull ? 1 : 0 },
                  !isMotionReduced() && {
                    transitionProperty: 'opacity',
                    transitionDuration: `${isFull ? value * STEP : 0}ms`,
                  },
                ]}
              >
                <Star isFull size={36} />
              </MotionView>
            </View>
            <MyText
              text={content}
              category={isChosen ? 'caption.bold' : 'caption'}
              style={[styles.label, isChosen && styles.chosen]}
            />
          </TouchableDebounce>
        )
      })}
    </View>
  )
})

const ResultRatingSection = memo(function ResultRatingSection({ currentRate }: { currentRate: number }) {
  return (
    <View style={styles.result}>
      <View role="img" aria-label={`${currentRate} sao`} style={styles.given}>
        {reviewRatingList.map(({ value }) => (
          <Star key={value} isFull={value <= currentRate} size={16} />
        ))}
      </View>
      <View style={styles.done}>
        <Picture name="ic_success" size={28} />
        <MyText text="Sản phẩm đã được đánh giá thành công" category="body.2" style={styles.doneText} />
      </View>
    </View>
  )
})

type OwnRatingProps = RatingStarsProps & {
  isLoading?: boolean
  rating?: ProductRating | null
}

/** What the customer has given the product, else the stars to tap. */
export function OwnRating({ isLoading, rating, ...stars }: OwnRatingProps) {
  const score = scoreOf(rating)
  if (isLoading) {
    return (
      <View style={styles.waiting}>
        <Skeleton type="wave" style={{ width: '70%', height: 15 }} />
        <Skeleton type="wave" style={{ width: '80%', height: 20 }} />
      </View>
    )
  }
  return score > 0 ? <ResultRatingSection currentRate={score} /> : <RatingStars {...stars} />
}

const styles = StyleSheet.create({
  product: { alignItems: 'center', gap: 16 },
  name: { maxWidth: 280, color: ink.strong, lineHeight: 22, textAlign: 'center' },
  row: { flexDirection: 'row', marginHorizontal: -8 },
  choice: { flex: 1, alignItems: 'center', gap: 8, paddingVertical: 8 },
  full: { position: 'absolute' },
  label: { color: ink.quiet, lineHeight: 18, textAlign: 'center' },
  chosen: { color: ink.strong },
  result: { gap: 16 },
  given: { flexDirection: 'row', justifyContent: 'center' },
  done: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: radius.small,
    backgroundColor: ground.page,
  },
  doneText: { flex: 1, color: ink.strong, lineHeight: 20 },
  waiting: { alignItems: 'center', gap: 12 },
})
