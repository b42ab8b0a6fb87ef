import { StyleSheet, View } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { BottomActions } from './BottomActions'

type Props = { title: string; onBackPress: () => boolean; failure: string; goOn: () => Promise<void> }

/** The number is proved, but who it belongs to could not be loaded. The code is used up, so only this leads on. */
export function ProvedNotice({ title, onBackPress, failure, goOn }: Props) {
  return (
    <WrapperContainerLogin title={title} onBackPress={onBackPress}>
      <View style={styles.body}>
        <Picture name="ic_network" size={120} />
        <MyText text="Đã xác thực số điện thoại" category="bold.title.3" style={styles.title} />
        <MyText text={failure} category="regular.callout" style={styles.text} />
      </View>
      <BottomActions>
        <ButtonWithKeyBoard text="Thử lại" onPress={() => void goOn()} />
      </BottomActions>
    </WrapperContainerLogin>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { marginTop: 16, color: Colors.NEUTRALS_100, lineHeight: 28, textAlign: 'center' },
  text: { color: Colors.NEUTRALS_400, lineHeight: 24, textAlign: 'center' },
})
