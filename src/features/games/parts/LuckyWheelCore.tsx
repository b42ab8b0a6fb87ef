import { StyleSheet, View } from 'react-native'
import { constants } from '@/foundation/constants/app'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { VectorImage } from '@/platform/vectorImage'
import { adjustSpinTextSize } from '../wheel'
import { PrizeWheel, svgText, type WheelLook, type WheelProps } from './PrizeWheel'

const FILLS = ['#FFB0FF', '#007056', '#E65051', '#FBA629', '#39A1E8', '#F3F3E9', '#ED1064']
/** A white edge, which keeps letters readable on all these colours. */
const EDGE = 'stroke="#FFFFFF" stroke-width="4" stroke-linejoin="round"'

const look: WheelLook = {
  radius: (constants.width - 2 * SCREEN_MARGIN) / 2,
  spread: 2,
  fillOf: (index) => FILLS[index % FILLS.length],
  labelOf({ name = '' }, _index, count) {
    const letters = { size: adjustSpinTextSize(count, name), color: '#444444' }
    return svgText(name, { ...letters, edge: EDGE }) + svgText(name, letters)
  },
}

const HUB = 110
const hub =
  '<path d="M0-55L20-20H-20z" fill="#FFFFFF"/><circle r="30" fill="#FFFFFF"/><circle r="20" fill="#3B82F6"/>'

/** The wheel that customers may turn for a purchase. The arrow in its middle points to the prize. */
export const LuckyWheelCore = (props: WheelProps) => (
  <View style={styles.place}>
    <PrizeWheel {...props} look={look} />
    <View style={styles.hub}>
      <VectorImage markup={hub} width={HUB} height={HUB} viewBox={`${-HUB / 2} ${-HUB / 2} ${HUB} ${HUB}`} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  hub: { position: 'absolute', pointerEvents: 'none' },
})
