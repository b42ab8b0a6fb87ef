import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { BaseModal, type BaseModalProps } from '@/components/dialogs/BaseModal'
import { BaseView } from '@/components/states/BaseView'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { hitSlopFor, radius } from '@/foundation/theme/shape'

export type PopUpCountryProps = Omit<BaseModalProps, 'children'> & {
  onPressSkip?: () => void
  onPressClose?: () => void
}

/** Asks for the country's dial code; the customer can go on without one. */
export function PopUpCountry({ onPressSkip, onPressClose, ...modal }: PopUpCountryProps) {
  return (
    <BaseModal backdropOpacity={0.2} label="Vui lòng chọn mã quốc gia" {...modal}>
      <BaseView style={styles.view}>
        <View style={styles.card}>
          <MyText text="Vui lòng chọn mã quốc gia" addSize={6} typeFont="medium" style={styles.title} />
          <View style={styles.choice}>
            <MyText text="Chọn mã" addSize={2} style={styles.blue} />
            <Picture name="ic_dropdown" style={styles.arrow} />
          </View>
          <Button style={styles.skip} textStyle={styles.skipText} onPress={onPressSkip}>
            Bỏ qua
          </Button>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Đóng"
            hitSlop={hitSlopFor(20)}
            style={styles.close}
            onPress={() => onPressClose?.()}
          >
            <TouchRoom reach={hitSlopFor(20)} />
            <Picture name="ic_close" size={20} />
          </TouchableOpacity>
        </View>
      </BaseView>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  view: { paddingLeft: 23, paddingRight: 23 },
  card: {
    width: '100%',
    maxHeight: 322,
    marginTop: 30,
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    borderColor: Colors.GRAY65,
    backgroundColor: Colors.WHITE,
  },
  title: { marginTop: 57, marginBottom: 40, color: Colors.CURIOUS_BLUE, textAlign: 'center' },
  choice: {
    alignSelf: 'stretch',
    height: 40,
    marginLeft: 46,
    marginRight: 47,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Colors.CURIOUS_BLUE,
    backgroundColor: Colors.WHITE,
  },
  blue: { color: Colors.CURIOUS_BLUE },
  arrow: { width: 10, height: 8 },
  skip: {
    width: 116,
    height: 57,
    marginTop: 54,
    marginBottom: 48,
    borderRadius: radius.round,
    backgroundColor: Colors.PRIMARY,
  },
  skipText: { color: Colors.LUCKY_POINT },
  close: { position: 'absolute', top: 15, right: 16 },
})
