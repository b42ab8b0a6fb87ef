import { useEffect, useRef, useState } from 'react'
import { type ScrollView, StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WrapperKeyboardAwareScrollView } from '@/components/containers/WrapperKeyboardAwareScrollView'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { Input } from '@/components/inputs/Input'
import { Card } from '@/components/surfaces/Card'
import { SavedAddressSheet } from '@/features/addresses/shared/SavedAddressSheet'
import type { ScreenProps } from '@/features/navigation'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { keyboard } from '@/platform/keyboard'
import { AddressList } from '../parts/AddressList'
import { DeliveryTime, DeliveryTimeSheet } from '../parts/DeliveryTime'
import { ListStore } from '../parts/ListStore'
import { OptionDelivery } from '../parts/OptionDelivery'
import { OptionReceive } from '../parts/OptionReceive'
import { useGiftOrder } from '../parts/useGiftOrder'

/** Orders the gift that the customer has chosen, to their door or to a store. */
export function PhysicGiftOrder({ navigation, route }: ScreenProps<'PhysicGiftOrder'>) {
  const order = useGiftOrder(route.params.data)
  const { isPickUp, someone, pickUp, hours, note, setNote, isReady, confirm } = order
  const [sheet, setSheet] = useState<'address' | 'time'>()
  const scroll = useRef<ScrollView>(null)

  // The list of stores is at the end of the page.
  useEffect(() => {
    if (isPickUp) scroll.current?.scrollToEnd({ animated: true })
  }, [isPickUp])

  return (
    <WrapperKeyboardAwareScrollView
      nameTitle="Thông tin đơn hàng"
      separate={false}
      innerRef={scroll}
      onBackPress={() => {
        navigation.goBack()
        return true
      }}
      bottom={
        <VudiverButton
          text="Xác nhận"
          type={isReady ? 'primary' : 'gray'}
          disabled={!isReady}
          isLoading={order.isBusy}
          onPress={confirm}
          containerStyle={styles.button}
        />
      }
    >
      <View style={styles.page}>
        <OptionDelivery onChoose={order.chooseDelivery} />
        <OptionReceive
          receiver={someone.receiver}
          problems={someone.problems}
          onChange={someone.change}
          onToggle={isPickUp ? undefined : someone.toggle}
          onSubmit={confirm}
        />
        <Card>
          <Input
            title="Yêu cầu khác (nếu có)"
            placeholder="Nhập yêu cầu của bạn..."
            multiline
            returnKeyType="done"
            blurOnSubmit
            onSubmitEditing={keyboard.dismiss}
            value={note}
            onChangeText={setNote}
            onPressClearAllText={() => setNote('')}
          />
        </Card>
        {isPickUp ? (
          <ListStore {...pickUp} />
        ) : (
          <>
            <AddressList fullAddress={hours.fullAddress} setOpenAddress={() => setSheet('address')} />
            <DeliveryTime
              time={hours.time ?? undefined}
              loading={hours.loading}
              problem={hours.problem}
              reload={hours.reload}
              onChange={() => {
                keyboard.dismiss()
                setSheet('time')
              }}
            />
          </>
        )}
      </View>
      {sheet === 'address' ? (
        <SavedAddressSheet navigation={navigation} closeModalAddress={() => setSheet(undefined)} />
      ) : null}
      {sheet === 'time' ? (
        <DeliveryTimeSheet
          dates={hours.dates}
          time={hours.time ?? {}}
          onChoose={hours.choose}
          closeDeliveryTime={() => setSheet(undefined)}
        />
      ) : null}
      <ResultCard
        isVisible={!!order.success}
        icon="ic_success_new"
        text={order.success}
        buttons={
          <VudiverButton
            text="Quay lại"
            onPress={() => {
              order.closeSuccess()
              navigation.navigate('Home')
            }}
          />
        }
      />
    </WrapperKeyboardAwareScrollView>
  )
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 12, paddingBottom: 24, paddingHorizontal: SCREEN_MARGIN },
  button: { minHeight: 56 },
})
