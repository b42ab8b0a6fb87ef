import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { BottomBar } from '@/components/buttons/BottomBar'
import { Button } from '@/components/buttons/Button'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { HeaderNew } from '@/components/headers/HeaderNew'
import { MyText } from '@/components/text/MyText'
import { tell } from '@/foundation/overlays/tell'
import { service } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { isValidUrlFromNotify } from '@/foundation/utils/links'
import { useOnline } from '@/foundation/utils/useOnline'
import { HtmlPage } from './HtmlPage'
import { OfflineView } from './OfflineView'
import { type RewardFunction, type RewardProgram, rewardFunctionsOf } from './rewardFunctions'
import { WebPage } from './WebPage'

type GiftsState = {
  rewardProgramReducer: { getAttributeByRewardProgram: { fetching: boolean; message?: string } }
}
const selectGifts = (state: GiftsState) => state.rewardProgramReducer.getAttributeByRewardProgram

type ModalBirthdayRewardProps = {
  data?: RewardProgram | null
  showModalDetail: boolean
  /** Asks the owner to close. */
  onPressDimiss: () => void
  headerName?: string | null
  navigation: {
    navigate(name: 'RewardUnit', params: { item: RewardProgram; DataFunct: readonly RewardFunction[] }): void
  }
}

const HAS_ENDED = 'KRV004'
/** In ms. The modal stays until the next screen has come in below it. */
const CLOSES_AFTER = 300

/** The description of a reward programme, with the way to its gifts or to a page about it. */
export function ModalBirthdayReward(props: ModalBirthdayRewardProps) {
  const { showModalDetail, onPressDimiss, navigation } = props
  const data = props.data ?? {}
  const { isOnline, check } = useOnline(true, true)
  const isLoading = useSelector((state: GiftsState) => selectGifts(state).fetching)
  /** The page that is open in place of the description. */
  const [link, setLink] = useState('')

  const title = props.headerName || 'Chi tiết'
  const functions = rewardFunctionsOf(data)
  const [action] = functions

  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = showModalDetail
    return () => {
      isOpen.current = false
    }
  }, [showModalDetail])

  function chooseGift(rewardProgramId: number | string) {
    const { dispatch, getState } = service('store')
    const getGifts = service('getAttributeByRewardProgramUnit')
    const end = (code?: string) => {
      // The customer has gone back meanwhile.
      if (!isOpen.current) return
      if (code !== HAS_ENDED) {
        navigation.navigate('RewardUnit', { item: data, DataFunct: functions })
        setTimeout(onPressDimiss, CLOSES_AFTER)
        return
      }
      const { message } = selectGifts(getState() as GiftsState)
      tell({ type: 'error', message, confirmText: 'Quay lại', closeOnTouchOutside: true })
    }
    dispatch(getGifts({ rewardProgramId }, end))
  }

  function press({ functionType, functionName, deepLink, rewardProgramId }: RewardFunction) {
    if (functionType === 'navigate-link' && isValidUrlFromNotify(deepLink)) setLink(deepLink?.trim() ?? '')
    if (functionType === 'connection' && functionName === 'reward') chooseGift(rewardProgramId ?? '')
  }

  const description = (
    <>
      <HtmlPage html={data.intension} title={title} />
      {action ? (
        <BottomBar style={styles.bar}>
          <Button
            isLoading={isLoading}
            accessibilityLabel={action.buttonName ?? undefined}
            onPress={() => press(action)}
            style={styles.button}
          >
            <MyText text={action.buttonName} category="bold.body" numberOfLines={1} style={styles.label} />
          </Button>
        </BottomBar>
      ) : null}
    </>
  )
  const page = link ? <WebPage link={link} title={title} /> : description
  return (
    <BaseModal
      isVisible={showModalDetail}
      onBackButtonPress={onPressDimiss}
      label={title}
      style={styles.modal}
    >
      <HeaderNew nameTitle={title} onPressBack={link ? () => setLink('') : onPressDimiss}>
        <View style={styles.body}>{isOnline ? page : <OfflineView onRetry={check} />}</View>
      </HeaderNew>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  modal: { backgroundColor: Colors.NEUTRALS_GRAY_3 },
  body: { flex: 1 },
  bar: { paddingTop: 12 },
  button: {
    width: '100%',
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
    backgroundColor: Colors.PRIMARY,
  },
  label: { color: ink.onBrand },
})
