import { memo } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { QrCode } from '@/components/codes/QrCode'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius, shadow } from '@/foundation/theme/shape'
import { AnimationView } from '@/platform/animation'
import { CircleNumber } from './CircleNumber'
import { useIdentifier } from './useIdentifier'

type QrCodeProps = { base64CodeIdentifier: string; size: number }

export const IdentifierQrCode = memo(function IdentifierQrCode({ base64CodeIdentifier, size }: QrCodeProps) {
  if (!base64CodeIdentifier) return null
  return (
    <QrCode
      value={base64CodeIdentifier}
      size={size}
      logo={<Picture name="ic_app" size={(size * 25) / 100} />}
    />
  )
})

/** Spaced, so that it can be read out digit by digit. */
export const IdentifierText = memo(function IdentifierText({ identifierCode }: { identifierCode: string }) {
  if (!identifierCode) return null
  return <MyText text={[...identifierCode].join(' ')} category="h4" style={styles.code} />
})

export const Loading = memo(function Loading({ isCreatingIdentifier }: { isCreatingIdentifier: boolean }) {
  return isCreatingIdentifier ? <AnimationView source={animations.loading} style={styles.loading} /> : null
})

/** The till code as the customer holds it to a scanner: QR code, digits, and how long they are good for. */
export const IdentifierComponent = memo(function IdentifierComponent({ isFocused }: { isFocused: boolean }) {
  const identifier = useIdentifier(isFocused)
  // A scanner has to see the whole code, in low windows too.
  const size = Math.min(constants.width - 104, useWindowDimensions().height - 240)
  return (
    // As high as with the code, so that nothing jumps when it is renewed.
    <View style={[styles.card, { width: size + 48, minHeight: size + 160 }]}>
      {identifier ? (
        <>
          <IdentifierQrCode base64CodeIdentifier={identifier.qrCode} size={size} />
          <IdentifierText identifierCode={identifier.code} />
          <CircleNumber index={identifier.secondsLeft} enableTimer expiredTotal={60} />
        </>
      ) : (
        <Loading isCreatingIdentifier />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingVertical: 24,
    borderRadius: radius.large,
    backgroundColor: Colors.WHITE,
    ...shadow.card,
  },
  code: { color: Colors.NEUTRALS_100, textAlign: 'center', fontVariant: ['tabular-nums'] },
  loading: { width: 48, height: 48 },
})
