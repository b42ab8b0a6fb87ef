import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type { WheelHandle } from '@/features/games/parts/PrizeWheel'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Card } from '../parts/Card'
import { MainButton } from '../parts/MainButton'
import { reasonOf } from '../parts/reasonOf'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'
import { drawPrize, findTurn, keepPrize, type Prize, showPrize } from './turns'

/** The wheel of the season: each turn belongs to something that the customer has bought. */
export default function Game(props: ModuleProps<'GameModule'>) {
  const { WrapperContainerBase, ScrollPage, MyText, WheelCore, navigation } = props
  const { data: turn, state, load } = useAnswer(() => findTurn(props))
  const [prize, setPrize] = useState<Prize>()
  const [step, setStep] = useState<'ready' | 'drawing' | 'won'>('ready')
  const [failure, setFailure] = useState('')
  const segments = turn?.cusRandomDiscountOptionBOList ?? []
  const wheel = useRef<WheelHandle>(null)
  /** The prize that was drawn. It stays after a failure: the order may have it although the answer got lost. */
  const drawn = useRef<Prize>(undefined)

  useEffect(() => {
    if (prize) wheel.current?.startSpin()
  }, [prize])

  async function spin() {
    if (!turn) return
    setStep('drawing')
    setFailure('')
    try {
      drawn.current ??= await drawPrize(props, turn)
      await keepPrize(props, turn, drawn.current)
      setPrize(drawn.current)
    } catch (error) {
      setFailure(reasonOf(error))
      setStep('ready')
    }
  }

  async function goOn() {
    const { error } = await load()
    setFailure(error ? error.errorReason || 'Chưa tải được lượt tiếp theo, vui lòng thử lại.' : '')
    if (error) return
    drawn.current = undefined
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
            <View style={{ alignItems: 'center' }}>
              <WheelCore
                key={turn.randomDiscApplyID}
                ref={wheel}
                rewards={segments.map((option) => ({
                  id: option.discountOptionID,
                  value: option.discountOptionID,
                  discountValue: Number(option.discountType) === 1 ? showPrize(option) : option.discountValue,
                }))}
                winnerIndex={segments.findIndex(
                  ({ discountOptionID }) => discountOptionID === prize?.discountOptionID,
                )}
                lockSpinButton={step !== 'ready'}
                onPressSpin={spin}
                getWinner={() => setStep('won')}
              />
            </View>
            {failure ? <MyText text={failure} category="body.2" style={texts.failure} /> : null}
            {step === 'won' && prize ? (
              <View style={{ gap: 12 }}>
                <MyText text={`Chúc mừng! Đơn hàng được giảm ${showPrize(prize)}.`} style={texts.title} />
                <MainButton title="Tiếp tục" onPress={goOn} />
              </View>
            ) : null}
          </Card>
        </ScrollPage>
      ) : null}
    </WrapperContainerBase>
  )
}
