import { useEffect, useRef, useState } from 'react'
import { type ScrollView, StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WrapperKeyboardAwareScrollView } from '@/components/containers/WrapperKeyboardAwareScrollView'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { Input } from '@/components/inputs/Input'
import { Card } from '@/components/surfaces/Card'
import type { ChosenAreas } from '@/features/addresses/shared/AreaList'
import { SavedAddressSheet } from '@/features/addresses/shared/SavedAddressSheet'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { getInfoUser } from '@/foundation/utils/customer'
import { useBusy } from '@/foundation/utils/useBusy'
import { keyboard } from '@/platform/keyboard'
import { NOBODY, nameProblem, type Problems, phoneProblem, toGiftOrderRequest } from '../order'
import { AddressList } from '../parts/AddressList'
import { DeliveryTime, DeliveryTimeSheet } from '../parts/DeliveryTime'
import { ListStore } from '../parts/ListStore'
import { OptionDelivery, TO_HOME } from '../parts/OptionDelivery'
import { OptionReceive } from '../parts/OptionReceive'
import { useDeliveryHours } from '../parts/useDeliveryHours'
import { useListStore } from '../parts/useOffers'
import { addTranstionReward, isOrderRefused } from '../requests/giftOrders'
import {
  chooseOptionDeliveryAction,
  chooseOtherReceiveAction,
  chooseStoreAction,
  chooseStoreDeliveryTimeAction,
  type DeliveryOption,
  ENUM_OPTION_DELIVERY,
  resetOrderPhysicGiftFormState,
} from '../state/orderPhysicGiftFormReducer'

/** Orders the gift that the customer has chosen, to their door or to a store. */
export function PhysicGiftOrder({ navigation, route }: ScreenProps<'PhysicGiftOrder'>) {
  const gift = route.params.data
  const { productCode } = gift.attributes
  const dispatch = useAppDispatch()
  const form = useAppSelector((state) => state.orderPhysicGiftFormReducer)
  const customer = useAppSelector((state) => state.userReducer.userInfo)
  const { gender, shortName } = getInfoUser()
  const [someone, setSomeone] = useState(NOBODY)
  const [problems, setProblems] = useState<Problems>({})
  const [note, setNote] = useState('')
  const [area, setArea] = useState<ChosenAreas>({})
  const [sheet, setSheet] = useState<'address' | 'time'>()
  const [success, setSuccess] = useState('')
  const scroll = useRef<ScrollView>(null)
  const { isBusy, run } = useBusy()

  // Clears what the last visit has left in the state.
  useEffect(() => {
    dispatch(resetOrderPhysicGiftFormState())
    dispatch(chooseOptionDeliveryAction(TO_HOME))
  }, [dispatch])

  const isPickUp = form.chooseOptionDelivery?.type === ENUM_OPTION_DELIVERY.STORE
  // The list of stores is at the end of the page.
  useEffect(() => {
    if (isPickUp) scroll.current?.scrollToEnd({ animated: true })
  }, [isPickUp])
  const receiver = form.chooseOtherReceive && !isPickUp ? someone : undefined

  const stores = useListStore({
    provinceID: area.provinceID ?? -1,
    districtID: area.districtID ?? -1,
    wardID: area.wardID ?? 0,
    listProductRequestCRMs: [{ productID: productCode ?? '' }],
  })
  // The chosen store counts only while it is in the list that the customer sees.
  const store = stores.data?.find(({ storeID }) => storeID === form.storeInfo?.storeID)

  const hours = useDeliveryHours(productCode)
  const canBeBrought = receiver ? problems.name === '' && problems.phone === '' : hours.isChosen
  const isReady = isPickUp ? !!store : canBeBrought

  function resetReceiver() {
    dispatch(chooseOtherReceiveAction())
    setSomeone(NOBODY)
    setProblems({})
  }
  function chooseDelivery(option: DeliveryOption) {
    if (option.type === form.chooseOptionDelivery?.type) return
    dispatch(chooseOptionDeliveryAction(option))
    setNote('')
    if (form.chooseOtherReceive) resetReceiver()
  }

  async function order() {
    const wanted = toGiftOrderRequest({
      gift,
      customer,
      note,
      time: hours.time,
      store: isPickUp ? store : undefined,
      address: hours.address,
      receiver,
    })
    const { data, error } = await dispatch(addTranstionReward(wanted))
    if (error) tell({ message: error.errorReason, onlyConfirm: true })
    // The chosen time or store may no longer be on offer, above all when the form was open for long.
    if (isOrderRefused(error)) {
      if (isPickUp) stores.reload()
      else hours.reloadAfterRefusal()
    }
    if (!data) return
    const isWanted = JSON.stringify(data) === JSON.stringify(wanted)
    const created = `Đơn hàng quà tặng của ${gender} ${shortName} đã được tạo thành công!`
    setSuccess(isWanted ? created : `${created} Quà được gửi theo thông tin của lần xác nhận trước.`)
  }
  function confirm() {
    keyboard.dismiss()
    if (receiver) {
      const found = {
        name: nameProblem(receiver.name, gender),
        phone: phoneProblem(receiver.phone, gender),
      }
      setProblems(found)
      if (found.name || found.phone) return
    }
    if (!isPickUp && !hours.isChosen) {
      const wait = `Đang tìm thời gian nhận hàng, ${gender} vui lòng chờ trong giây lát.`
      return tell({ message: hours.problem ?? wait, onlyConfirm: true })
    }
    run(order)
  }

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
          isLoading={isBusy}
          onPress={confirm}
          containerStyle={styles.button}
        />
      }
    >
      <View style={styles.page}>
        <OptionDelivery onChoose={chooseDelivery} />
        <OptionReceive
          receiver={receiver}
          problems={problems}
          onChange={(next, found) => {
            setSomeone(next)
            setProblems(found)
          }}
          onToggle={isPickUp ? undefined : resetReceiver}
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
          <ListStore
            area={area}
            onChangeArea={setArea}
            stores={stores}
            chosen={store}
            onChoose={(chosen) => dispatch(chooseStoreAction(chosen))}
          />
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
          onChoose={(time) => dispatch(chooseStoreDeliveryTimeAction(time))}
          closeDeliveryTime={() => setSheet(undefined)}
        />
      ) : null}
      <ResultCard
        isVisible={!!success}
        icon="ic_success_new"
        text={success}
        buttons={
          <VudiverButton
            text="Quay lại"
            onPress={() => {
              setSuccess('')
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
