import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { BaseCheckBoxv2 } from '@/components/check/BaseCheckBox'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { askCustomer, tell, tellFirmly } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { Picture, type PictureSource } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { IMAGES } from '@/foundation/theme/images'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { useBusy } from '@/foundation/utils/useBusy'
import { riskAtLeft } from '../parts/alertChoice'
import { deleteAccount, promptFinishDeletion } from '../requests/settings'

const TERMS = 'Điều khoản & Chính sách'
const RIGHTS =
  'bao gồm nhưng không giới hạn: điểm tích lũy, quà tặng, phiếu mua hàng, hoặc các quyền lợi khác (nếu có).'

const promise = (form: string) =>
  `${form} cam kết không có bất kỳ thắc mắc, khiếu nại nào liên quan ngay khi chúng tôi thực hiện theo yêu cầu của ${form}.`

const showTerms = (form: string) =>
  tell({
    title: TERMS,
    message: [
      `Vui lòng xác nhận ${form} muốn xóa tài khoản tại Zelvano? Lưu ý rằng, sau khi bấm xác nhận, chúng tôi sẽ:`,
      `1. Xóa toàn bộ dữ liệu cá nhân của ${form} tại Zelvano;`,
      `2. Chấm dứt toàn bộ quyền lợi của ${form} tại Zelvano, ${RIGHTS} ${promise(form)}`,
    ].join('\n'),
    confirmText: 'Đóng',
    showButtonClose: false,
    showImage: false,
  })

const tellDeleted = () =>
  tellFirmly({
    title: 'Tài khoản đã bị xoá!',
    message: '',
    confirmText: 'Đóng',
    imageAsset: IMAGES.ACCOUNT_DELETED,
    iconObject: { width: 47, height: 76 },
    imageContainerStyle: { alignItems: 'flex-start' },
  })

type ConsequenceProps = { picture: PictureSource; before?: string; bold: string; after: string }

const Consequence = ({ picture, before, bold, after }: ConsequenceProps) => (
  <Card style={styles.consequence}>
    <Picture source={picture} size={32} resizeMode="contain" />
    <MyText category="body.2" style={styles.consequenceText}>
      {before}
      <MyText text={bold} category="subtitle.2" style={styles.bold} />
      {after}
    </MyText>
  </Card>
)

/** Says what it means to delete the account, and does it once the customer has ticked that they agree. */
export function AccountDeletion({ navigation }: ScreenProps<'AccountDeletion'>) {
  const dispatch = useAppDispatch()
  const [isAgreed, setAgreed] = useState(false)
  const { isBusy, run } = useBusy()
  const { gender: form } = useCustomer()

  async function remove(): Promise<void> {
    const work = async () => {
      const { data } = await dispatch(deleteAccount())
      if (data) await dispatch(promptFinishDeletion())
      return data !== undefined
    }
    if (await withLoader(work())) tellDeleted()
  }

  const confirmDeletion = () =>
    askCustomer({
      title: `${form} muốn xoá tài khoản?`,
      message: `Sau khi xoá thành công, ${form} không thể đăng nhập lại vào tài khoản đã xoá.\n\nChúng tôi cảm ơn vì đã được phục vụ ${form}!`,
      showButtonClose: false,
      confirmText: 'Huỷ',
      ...riskAtLeft,
      cancelText: 'Xoá tài khoản',
      onConfirmPressed: () => {},
      onCancelPressed: () => run(remove),
    })

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Yêu cầu xoá tài khoản"
      separate={false}
      onPressBack={() => navigation.goBack()}
      bottom={
        <View style={styles.bottom}>
          <View>
            <MyText text={promise(form)} category="caption" style={styles.note} />
            <TouchableDebounce accessibilityRole="link" onPress={() => showTerms(form)} style={styles.link}>
              <MyText text={TERMS} category="caption" style={styles.linkText} />
            </TouchableDebounce>
          </View>
          <ButtonRow>
            <VudiverButton
              text="Xoá tài khoản"
              disabled={!isAgreed}
              isLoading={isBusy}
              containerStyle={styles.red}
              textStyle={styles.onRed}
              onPress={confirmDeletion}
            />
            <VudiverButton text="Huỷ" type="gray" onPress={() => navigation.goBack()} />
          </ButtonRow>
        </View>
      }
    >
      <ScrollPage>
        <MyText
          text={`Vui lòng xác nhận ${form} muốn xóa tài khoản tại Zelvano. Lưu ý rằng, sau khi bấm xác nhận, chúng tôi sẽ:`}
          category="body.2"
          style={styles.text}
        />
        <Consequence
          picture={IMAGES.USER_GROUP}
          before="Xóa toàn bộ "
          bold="dữ liệu cá nhân"
          after={` của ${form} tại Zelvano.`}
        />
        <Consequence
          picture={IMAGES.TASK_REMOVE}
          bold="Chấm dứt toàn bộ quyền lợi"
          after={` của ${form} tại Zelvano, ${RIGHTS}`}
        />
        <BaseCheckBoxv2
          propsCheckbox={{
            value: isAgreed,
            onValueChange: () => setAgreed(!isAgreed),
            nameIcon: 'ic_checked',
          }}
          styleCheckBox={{ size: 20, borderRadius: 4 }}
          propContent={{
            content: 'Đồng ý, tôi muốn xoá tài khoản của tôi.',
            allowTextPress: true,
            numberOfLines: 2,
            style: styles.agreement,
          }}
        />
      </ScrollPage>
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  text: { color: ink.plain, lineHeight: 20 },
  consequence: { flexDirection: 'row', alignItems: 'center' },
  consequenceText: { flex: 1, color: ink.plain, lineHeight: 20 },
  bold: { color: ink.strong },
  agreement: { minHeight: HIT_AREA, paddingLeft: 12 },
  bottom: { gap: 12 },
  note: { color: ink.quiet, lineHeight: 18 },
  link: { height: HIT_AREA, justifyContent: 'center', alignSelf: 'flex-start', marginVertical: -8 },
  linkText: { color: ink.action, textDecorationLine: 'underline' },
  // The caption needs the room on the smallest phones.
  red: { paddingHorizontal: 8, borderColor: Colors.SEMANTIC_RED, backgroundColor: Colors.SEMANTIC_RED },
  onRed: { color: Colors.WHITE },
})
