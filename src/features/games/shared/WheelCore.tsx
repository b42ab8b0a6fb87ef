import { Pressable, StyleSheet, View } from 'react-native'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { readable } from '@/foundation/theme/roles'
import { VectorImage } from '@/platform/vectorImage'
import { PrizeWheel, svgText, type WheelLook, type WheelProps } from '../parts/PrizeWheel'
import { getXY, spinFormatMoney } from '../wheel'

type WheelCoreProps = WheelProps & {
  /** Called when the customer taps the button in the middle. The wheel turns only when its owner then starts it. */
  onPressSpin?: () => void
  lockSpinButton?: boolean
}

const RADIUS = (constants.width - 128) / 2
const WHITE_RING = 6
const BLUE_RING = 12
const WIDTH = 2 * (RADIUS + WHITE_RING + BLUE_RING)

/** Letters grow with the wheel: segments of narrow phones are small. */
const UNIT = RADIUS / 130

const look: WheelLook = {
  radius: RADIUS,
  spread: 2.25,
  fillOf: (index) => (index % 2 ? '#FFFFFF' : '#007CDB'),
  labelOf({ discountValue = '' }, index) {
    const color = index % 2 ? readable(Colors.ORANGE_F9A23E) : '#FFFFFF'
    return (
      svgText('PMH', { size: 12 * UNIT, color, y: -8 * UNIT }) +
      svgText(spinFormatMoney(discountValue), {
        size: 20 * UNIT,
        color,
        font: 'Inter-Bold',
        y: 16 * UNIT,
      })
    )
  },
}

const LAMPS = 24
const lamps = Array.from({ length: LAMPS }, (_, index) => {
  const { x, y } = getXY((100 * index) / LAMPS, RADIUS + WHITE_RING + BLUE_RING / 2)
  return `<circle cx="${x}" cy="${y}" r="3" fill="#FFFFFF"/>`
})
const ring = `<circle r="${WIDTH / 2}" fill="#1D97F5"/><circle r="${RADIUS + WHITE_RING}" fill="#FFFFFF"/>${lamps.join('')}`
const pointer = '<path d="M2 1.5H26L14 26z" fill="#D73A49" stroke="#FFFFFF" stroke-width="2.5"/>'

type WheelSpinButtonProps = { onPress?: () => void; disabled?: boolean }

const WheelSpinButton = ({ onPress, disabled }: WheelSpinButtonProps) => (
  <View style={styles.layer}>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Quay"
      disabled={disabled}
      onPress={() => onPress?.()}
      style={styles.button}
    >
      <Picture source={themeImages.IMAGE_CHRISTMAS_GAME.SPIN_BUTTON} size={96} />
    </Pressable>
  </View>
)

/** The wheel of the season, with vouchers on it and its button in the middle. */
export const WheelCore = ({ onPressSpin, lockSpinButton, ...wheel }: WheelCoreProps) => (
  <View style={styles.place}>
    <View style={StyleSheet.absoluteFill}>
      <VectorImage markup={ring} viewBox={`${-WIDTH / 2} ${-WIDTH / 2} ${WIDTH} ${WIDTH}`} />
    </View>
    <PrizeWheel {...wheel} look={look} />
    <View style={styles.pointer}>
      <VectorImage markup={pointer} width={28} height={28} viewBox="0 0 28 28" />
    </View>
    <WheelSpinButton onPress={onPressSpin} disabled={lockSpinButton} />
  </View>
)

const styles = StyleSheet.create({
  place: { width: WIDTH, height: WIDTH, alignItems: 'center', justifyContent: 'center' },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  button: { width: 80, height: 80, alignItems: 'center', justifyContent: 'center', borderRadius: 40 },
  pointer: { position: 'absolute', top: 0, pointerEvents: 'none' },
})
