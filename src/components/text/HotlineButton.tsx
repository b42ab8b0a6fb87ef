import { memo } from 'react'
import { useSelector } from 'react-redux'
import { Colors } from '@/foundation/theme/colors'
import { PlainText } from './PlainText'

type Hotlines = { audioCallReducer?: { hotlineList?: ReadonlyArray<{ phone?: string | null }> } }

const selectHotlines = (state: Hotlines) => state.audioCallReducer?.hotlineList

type HotlineButtonProps = {
  /** The number as it stands in the text. */
  text: string
  onPress: () => void
  /** Also a number that the call centre doesn't list can be pressed. */
  isCallPhone?: boolean
}

/** A service number inside a text. */
export const HotlineButton = memo(function HotlineButton({ text, onPress, isCallPhone }: HotlineButtonProps) {
  const hotlines = useSelector(selectHotlines)
  const phone = text.replace(/[^A-Za-z0-9]/g, '')
  const isKnown = isCallPhone || hotlines?.some((hotline) => hotline.phone === phone)
  // The number stays on one line.
  const shown = text.replace(/\s/g, '\u00a0')
  // The text around this one is a link already. A second link or button would be read out twice.
  return isKnown ? (
    <PlainText
      text={shown}
      style={{ color: Colors.CURIOUS_BLUE }}
      onPress={() => onPress()}
      accessibilityRole="text"
    />
  ) : (
    <PlainText text={shown} style={{ color: Colors.BLACK3 }} />
  )
})
