import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { TextBox } from '@/components/inputs/TextBox'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { FlatListMediaV2 } from '@/components/media/FlatListMediaV2'
import { MediaField } from '@/components/media/MediaField'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { useAppDispatch } from '@/features/store'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { getPolicyComment } from '../requests/reviews'
import { countWords } from '../reviewRules'
import { ReviewPolicyModal } from './ReviewPolicyModal'
import { PopupSubmitReviewResult, PopupSubmitReviewResultList } from './reviewResults'
import { ProductInfo, RatingStars } from './stars'
import { type ReviewProps, useReview } from './useReview'

type ReviewFormProps = ReviewProps & {
  productThumbnail?: string | null
  onRate: (score: number) => void
}

/** A review with its stars, text and photos. All of it stays until it has arrived. */
export function ReviewForm({ productThumbnail, onRate, ...props }: ReviewFormProps) {
  const { navigation, productName, choice, site, isInList } = props
  const dispatch = useAppDispatch()
  const { media, text, hasArrived, result, ...review } = useReview(props)
  const [hasRules, setRules] = useState(false)
  const { gender, fullName = '' } = useCustomer()
  const name = `${gender} ${fullName}`.trim()
  const words = countWords(text.value)

  const loadRules = () => void dispatch(getPolicyComment(site))
  function openRules(): void {
    review.hideResult()
    setRules(true)
    loadRules()
  }

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Đánh giá sản phẩm"
      separate={false}
      onPressBack={review.leave}
      bottom={
        hasArrived ? null : (
          <View style={styles.bottom}>
            <VudiverButton
              text="Gửi đánh giá"
              disabled={!choice}
              onPress={review.submit}
              containerStyle={styles.send}
            />
            <TouchableDebounce role="link" onPress={openRules} style={styles.rules}>
              <MyText text="Quy định viết đánh giá" category="body.2" style={styles.rulesText} />
            </TouchableDebounce>
          </View>
        )
      }
    >
      <ScrollPage>
        <Card>
          <ProductInfo productName={productName} productThumbnail={productThumbnail} />
          <RatingStars currentRate={choice?.ratingScore} onRatePress={hasArrived ? undefined : onRate} />
          {isInList && !hasArrived ? (
            <MyText
              text={`${name} ơi, mời ${gender.toLowerCase()} chia sẻ chút cảm nhận để mọi người dễ lựa chọn hơn nhé!`}
              category="body.2"
              style={styles.greeting}
            />
          ) : null}
          {hasArrived ? (
            words > 0 && <MyText text={text.value} category="body.2" style={styles.sent} />
          ) : (
            <TextBox
              {...text}
              height={96}
              label="Cảm nhận"
              placeholder={isInList ? 'Nhập cảm nhận...' : 'Mời bạn chia sẻ thêm cảm nhận...'}
            />
          )}
          {words > 0 ? <MyText text={`${words} từ`} category="caption" style={styles.words} /> : null}
        </Card>
        {hasArrived ? (
          media.files.length > 0 && <FlatListMediaV2 lsMedia={media.files} hiddenDeleteButton />
        ) : (
          <>
            <MediaField title="Gửi ảnh thực tế" {...media.field} limit={`(${media.field.limit})`} />
            <Card>
              <ChoiceGroup label="Giới thiệu" isMany>
                <ChoiceRow
                  title="Tôi sẽ giới thiệu sản phẩm này cho người thân"
                  isMany
                  isChosen={review.isRecommended}
                  onPress={review.toggleRecommended}
                />
              </ChoiceGroup>
            </Card>
          </>
        )}
      </ScrollPage>
      {isInList ? (
        <PopupSubmitReviewResultList {...result} onGoBack={() => navigation.goBack()} />
      ) : (
        <PopupSubmitReviewResult {...result} productName={productName} onViewPolicyPress={openRules} />
      )}
      <ReviewPolicyModal
        showModal={hasRules}
        onPressDismiss={() => setRules(false)}
        actionRetry={loadRules}
      />
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  bottom: { gap: 4 },
  send: { minHeight: 52 },
  rules: { minHeight: HIT_AREA, alignItems: 'center', justifyContent: 'center' },
  rulesText: { color: ink.action },
  greeting: { color: ink.plain, lineHeight: 20, textAlign: 'center' },
  sent: {
    padding: 12,
    borderRadius: radius.small,
    backgroundColor: ground.page,
    color: ink.plain,
    lineHeight: 20,
  },
  words: { color: ink.quiet, lineHeight: 18, textAlign: 'right' },
})
