import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { BottomBar } from '@/components/buttons/BottomBar'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WrapperContainerProfile } from '@/components/containers/WrapperContainerProfile'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { Thumbnail } from '@/components/media/Thumbnail'
import { InfoError } from '@/components/states/InfoError'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppSelector } from '@/features/store'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { useCustomer } from '@/foundation/utils/customer'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { invitationOf, orderOf } from '../choice'
import { GiftUnitCard } from '../parts/GiftUnitCard'
import { useGiftUnits } from '../parts/useGiftUnits'
import { findRewardWithAttributeKey } from '../requests/rewardPrograms'

/** One gift out of several: the customer picks it here, and orders it on the next screen. */
export function RewardUnit({ navigation, route }: ScreenProps<'RewardUnit'>) {
  const programId = Number.parseInt(String(route.params.DataFunct[0]?.rewardProgramId), 10)
  const leave = () => navigation.goBack()
  const { attributes, units, fetching, error, ...gifts } = useGiftUnits(programId, leave)
  const { isReceived, chosen, choose, reload } = gifts
  const customer = useAppSelector((state) => state.userReducer.userInfo)
  const textOf = (code: string) => findRewardWithAttributeKey(attributes, code)?.value
  const [note, policy] = [textOf('CONDITIONAL_NOTE'), textOf('APP_POLICY')]
  const { gender, shortName } = useCustomer()

  return (
    <WrapperContainerProfile nameTitle="Danh sách quà tặng" separate={false} onPressBack={leave}>
      <ScrollPage onPull={reload} style={styles.scroll}>
        <View style={styles.heading}>
          <Thumbnail uri={textOf('REWARD_PROGRAM_LOGO')} size={32} />
          <MyText
            text={textOf('TITLE')?.toLocaleUpperCase('vi') || 'CHI TIẾT ĐƠN HÀNG'}
            category="subtitle.1"
            style={styles.title}
          />
        </View>
        {fetching ? (
          <ActivityIndicator size="large" color={Colors.PRIMARY} style={styles.loading} />
        ) : error ? (
          <InfoError title={TXT_ERROR_SYSTEM(gender)} actionRetry={reload} />
        ) : (
          <>
            <SectionTitle title={textOf('GENERAL_UNIT_NAME') ?? 'Danh sách quà tặng'} />
            {isReceived ? (
              <MyText
                text={`${gender} ${shortName} đã được nhận quà của chương trình này. Xin cảm ơn!`}
                category="body.2"
                style={styles.received}
              />
            ) : (
              <MyText
                text={invitationOf(textOf('GENERAL_UNIT_DECRIPTION'), customer)}
                category="body.2"
                style={styles.text}
              />
            )}
            {units?.map((unit) => (
              <GiftUnitCard
                key={unit.rewardUnitId}
                unit={unit}
                isChosen={unit === chosen && !isReceived}
                disabled={isReceived}
                onPress={() => choose(unit)}
              />
            ))}
          </>
        )}
        {note && policy ? (
          <View style={styles.note}>
            <MyText text={note} typeFont="semiBold" addSize={3} style={styles.text} />
            <MyText text={policy} category="body.2" style={styles.text} />
          </View>
        ) : null}
      </ScrollPage>
      <BottomBar style={styles.bar}>
        <VudiverButton
          text="Xác nhận quà"
          type={chosen && !isReceived ? 'primary' : 'gray'}
          disabled={!chosen || isReceived}
          onPress={() => {
            if (chosen) navigation.navigate('PhysicGiftOrder', { data: orderOf(chosen, programId) })
          }}
          containerStyle={styles.button}
        />
      </BottomBar>
    </WrapperContainerProfile>
  )
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, color: ink.strong, lineHeight: 22 },
  loading: { marginVertical: 32 },
  received: { color: readable(Colors.SEMANTIC_RED), lineHeight: 20 },
  text: { color: ink.quiet, lineHeight: 20 },
  note: { gap: 4, marginTop: 12 },
  bar: { paddingTop: 12 },
  button: { height: 56 },
})
