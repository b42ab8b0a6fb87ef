import { QRCodeView } from '@krv-kits/components'
import type { StackScreenProps } from '@react-navigation/stack'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '../parts/Card'
import { MainButton } from '../parts/MainButton'
import { reasonOf } from '../parts/reasonOf'
import { useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'
import { loadGift, takeGift } from './gifts'

/** One gift, ready to be shown at the till. */
export function DetailGift({ navigation, route }: StackScreenProps<{ DetailGift: { id: string | number } }>) {
  const objects = useGiven<'GiftScreen'>()
  const { NewBaseWrapperContainer, ScrollPage, MyText, Barcode, date } = objects
  const { id } = route.params
  const { data: gift, state, load } = useAnswer(() => loadGift(objects, id))
  const [isTaking, setTaking] = useState(false)
  const [failure, setFailure] = useState('')

  async function take() {
    setTaking(true)
    setFailure('')
    try {
      await takeGift(objects, id)
    } catch (refusal) {
      setFailure(reasonOf(refusal))
    }
    // Also after a failure: only the answer may have got lost.
    await load()
    setTaking(false)
  }

  return (
    <NewBaseWrapperContainer
      {...state}
      navigation={navigation}
      nameTitle="Chi tiết quà"
      onPressBack={navigation.goBack}
    >
      {gift ? (
        <ScrollPage onPull={load}>
          <Card>
            <MyText text={gift.title} category="subtitle.1" style={texts.title} />
            <MyText
              text={`Hạn dùng: ${date.convert_time_format(gift.expiredDate, 'DD/MM/YYYY')}`}
              category="caption"
              style={texts.quiet}
            />
            {gift.code ? (
              <View style={styles.codes}>
                <QRCodeView value={gift.code} style={styles.square} />
                <Barcode value={gift.code} maxWidth={280} height={56} />
                <MyText text={gift.code} category="subtitle.1" style={texts.title} />
                <MyText
                  text="Đưa mã này cho thu ngân trước khi thanh toán."
                  category="body.2"
                  style={texts.quiet}
                />
              </View>
            ) : gift.isWaiting ? (
              <>
                <MainButton title="Nhận quà" loading={isTaking} onPress={take} />
                {failure ? <MyText text={failure} category="body.2" style={texts.failure} /> : null}
              </>
            ) : (
              <MyText text="Quà này không còn dùng được." category="body.2" style={texts.quiet} />
            )}
          </Card>
          {gift.conditions.map(({ attributeName, data }) => (
            <Card key={attributeName}>
              <MyText text={attributeName} category="subtitle.1" style={texts.title} />
              <MyText text={data ?? ''} category="body.2" style={texts.plain} />
            </Card>
          ))}
        </ScrollPage>
      ) : null}
    </NewBaseWrapperContainer>
  )
}

const styles = StyleSheet.create({
  codes: { alignItems: 'center', gap: 12, paddingTop: 16 },
  square: { width: 180, height: 180 },
})
