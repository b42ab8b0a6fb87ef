import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'

type Props = { picture: PictureName; text: string; aside?: ReactNode; children?: ReactNode }

/** Tells whether the customer's call is awaited or came too late. `aside` follows in the last line of the text. */
export const CallNotice = ({ picture, text, aside, children }: Props) => (
  <View style={styles.notice}>
    <View style={styles.medal}>
      <Picture name={picture} size={44} color={Colors.YELLOW_100} />
    </View>
    <MyText text={text} category="regular.callout" style={styles.text}>
      {aside}
    </MyText>
    {children}
  </View>
)

const MEDAL = 96

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 24, marginTop: constants.height / 10 },
  medal: {
    width: MEDAL,
    height: MEDAL,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.YELLOW_900,
  },
  text: { color: Colors.NEUTRALS_300, lineHeight: 24, textAlign: 'center' },
})
