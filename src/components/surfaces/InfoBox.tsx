import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'

type InfoBoxProps = {
  /** The name of a packaged picture. */
  icon: PictureName
  text?: string
  /** In place of the text, or below it. */
  children?: ReactNode
}

/** What has been chosen, inside a card: an address, a time, a shop. */
export const InfoBox = ({ icon, text, children }: InfoBoxProps) => (
  <View style={styles.box}>
    <Picture name={icon} size={20} color={ink.plain} />
    <View style={styles.texts}>
      {text ? <MyText text={text} category="body.2" style={styles.text} /> : null}
      {children}
    </View>
  </View>
)

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderRadius: radius.small,
    backgroundColor: ground.page,
  },
  texts: { flex: 1, gap: 4 },
  text: { color: ink.strong, lineHeight: 20 },
})
