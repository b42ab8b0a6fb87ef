import { useState } from 'react'
import { View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Card } from '../parts/Card'
import { MainButton } from '../parts/MainButton'
import { reasonOf } from '../parts/reasonOf'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'
import { drawPrize, findTurn, type Prize, showPrize } from './turns'
import { Wheel } from './Wheel'

/** The wheel of the season: each turn belongs to something that the customer has bought. */
export default function Game(props: ModuleProps<'GameModule'>) {
  const { WrapperContainerBase, ScrollPage, MyText, navigation } = props
  const { data: turn, state, load } = useAnswer(() => findTurn(props))
  const [prize, setPrize] = useState<Prize>()
  const [step, setStep] = useState<'ready' | 'drawing' | 'won'>('ready')
  const [failure, setFailure] = useState('')
  const segments = turn?.cusRandomDiscountOptionBOList ?? []

  async function spin() {
    if (!turn) return
    setStep('drawing')
    setFailure('')
    try {
      setPrize(await drawPrize(props, turn))
    } catch (error) {
      setFailure(reasonOf(error, 'Chưa quay được, vui lòng thử lại.'))
      setStep('ready')
    }
  }

  async function goOn() {
    const { error } = await load()
    setFailure(error ? error.errorReason || 'Chưa tải được lượt tiếp theo, vui lòng thử lại.' : '')
    if (error) return
    setPrize(undefined)
    setStep('ready')
  }

  return (
    <WrapperContainerBase
      {...state}
      isSuccess={turn !== undefined}
      isEmpty={turn === null}
      messageEmpty="Đã dùng hết lượt quay"
      messageEmptyDescription="Mỗi đơn hàng trong mùa Giáng sinh có thêm lượt quay mới."
      hideButtonRetry
      navigation={navigation}
      nameTitle="Vòng quay Giáng sinh"
      separate={false}
      onPressBack={navigation.goBack}
    >
      {turn ? (
        <ScrollPage>
          <Card>
            <MyText text={`Lượt quay cho: ${turn.productName}`} category="subtitle.1" style={texts.title} />
            <Wheel
              key={turn.randomDiscApplyID}
              labels={segments.map(showPrize)}
              winner={
                prize && segments.findIndex((option) => option.discountOptionID === prize.discountOptionID)
              }
              onStop={() => setStep('won')}
            />
            {failure ? <MyText text={failure} category="body.2" style={texts.failure} /> : null}
            {step === 'won' && prize ? (
              <View style={{ gap: 12 }}>
                <MyText text={`Chúc mừng! Đơn hàng được giảm ${showPrize(prize)}.`} style={texts.title} />
                <MainButton title="Tiếp tục" onPress={goOn} />
              </View>
            ) : (
              <MainButton title="Quay" loading={step === 'drawing'} onPress={spin} />
            )}
          </Card>
        </ScrollPage>
      ) : null}
    </WrapperContainerBase>
  )
}
