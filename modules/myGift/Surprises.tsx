import { useState } from 'react'
import { useDispatch } from 'react-redux'
import type { AppDispatch } from '@/features/slices'
import { Card } from '../parts/Card'
import { MainButton } from '../parts/MainButton'
import { useGiven } from '../parts/screens'
import { texts } from '../parts/texts'
import { useAnswer } from '../parts/useAnswer'

export function useSurprises() {
  const { actionWowGiftCreator: actions } = useGiven<'GiftScreen'>()
  const dispatch = useDispatch<AppDispatch>()
  return useAnswer(async () => (await dispatch(actions.getGiftWalletShowPopup())).data ?? [])
}

type Props = Pick<ReturnType<typeof useSurprises>, 'data' | 'load'> & { onTaken: () => void }

/** Gifts that the chains announce. One comes into the wallet when the customer takes it. */
export function Surprises({ data = [], load, onTaken }: Props) {
  const { MyText, actionWowGiftCreator: actions } = useGiven<'GiftScreen'>()
  const dispatch = useDispatch<AppDispatch>()
  const [taking, setTaking] = useState('')
  const [failure, setFailure] = useState('')

  async function take(gift: (typeof data)[number]) {
    setTaking(gift.partnerGiftCode)
    const { error } = await dispatch(actions.doAcceptPopupGift(gift))
    setFailure(error?.errorReason ?? '')
    if (!error) {
      await load()
      onTaken()
    }
    setTaking('')
  }

  return (
    <>
      {data.map((gift) => (
        <Card key={gift.partnerGiftCode}>
          <MyText text="Quà bất ngờ" category="caption" style={texts.quiet} />
          <MyText text={gift.title} category="subtitle.1" style={texts.title} />
          <MainButton title="Nhận quà" loading={taking === gift.partnerGiftCode} onPress={() => take(gift)} />
        </Card>
      ))}
      {failure ? <MyText text={failure} category="body.2" style={texts.failure} /> : null}
    </>
  )
}
