import { memo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Tooltip } from '@/components/dialogs/Tooltip'
import { IconTile } from '@/components/surfaces/IconTile'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import type { AppNavigation } from '@/features/navigation'
import { changeScreenName } from '@/features/notifications/requests/notifications'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { addTourGuide, cancelTourGuide } from '@/features/tour/tourGuide'
import { constants } from '@/foundation/constants/app'
import { TOOLTIP_STATE } from '@/foundation/constants/tables'
import { Colors } from '@/foundation/theme/colors'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { luckyWheel, type Utility, utilities } from '../utilities'
import { IconImage } from './IconImage'
import { TooltipContentHomeUtil } from './TooltipContentHomeUtil'

type UtilitiesProps = {
  navigation: Pick<AppNavigation, 'navigate'>
  countAvailableGift?: number
}

/** The bubbles of the tour through the home tab are switched off, but other screens still count its steps. */
const IS_TOUR_SHOWN = false

const TOUR_TEXT =
  'Đây là danh mục các tiện ích như: Đặt lịch vệ sinh thiết bị, Góp ý - Khiếu nại, Theo dõi đơn hàng, Quà tặng,...'

/** The shortcuts under the header of the home tab. */
export const ExtendsConvientComponent = memo(function ExtendsConvientComponent(props: UtilitiesProps) {
  const { navigation, countAvailableGift } = props
  const dispatch = useAppDispatch()
  const [isFull, setIsFull] = useState(false)
  const isExplained = useAppSelector(
    ({ homeReducer, screenReducer }) =>
      homeReducer.toolTipState.toolTip === TOOLTIP_STATE.STEP2 && screenReducer.screen_name === 'Home',
  )

  function open({ entry, open }: Utility) {
    if (entry) dispatch(changeScreenName({ screenName: entry }))
    open(navigation)
  }

  return (
    <View style={styles.block}>
      <SectionTitle
        title="Tiện ích và hỗ trợ nhanh"
        action={isFull ? 'Rút gọn' : 'Xem thêm'}
        onPressAction={() => setIsFull(!isFull)}
      />
      <Tooltip
        visible={IS_TOUR_SHOWN}
        alwaysAbove
        backdropColor={Colors.BLACK85}
        containerStyle={styles.bubble}
        pointerStyle={styles.noPointer}
        popover={
          <TooltipContentHomeUtil
            content={TOUR_TEXT}
            actionNext={() => dispatch(addTourGuide())}
            actionCancel={() => dispatch(cancelTourGuide())}
          />
        }
      >
        <View style={styles.grid}>
          {(isFull ? [...utilities, luckyWheel] : utilities).map((utility) => (
            <IconTile
              key={utility.title}
              title={utility.title}
              debounceTime={250}
              onPress={() => open(utility)}
              square={
                <IconImage
                  icon={utility.icon}
                  color={utility.color}
                  countAvailableGift={countAvailableGift}
                  isVisible={isExplained}
                />
              }
              style={styles.tile}
            />
          ))}
        </View>
      </Tooltip>
    </View>
  )
})

const GAP = 8

const styles = StyleSheet.create({
  block: { paddingTop: 16, paddingHorizontal: SCREEN_MARGIN },
  // The last tile of a row has its gap too, which the margin of the page takes up.
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginRight: -GAP },
  tile: { width: (constants.width - 2 * SCREEN_MARGIN - 2 * GAP) / 3, marginRight: GAP, marginVertical: GAP },
  bubble: { backgroundColor: 'transparent', boxShadow: 'none' },
  noPointer: { display: 'none' },
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Draws nothing. */
export const ShotcutButton = (_: Pick<UtilitiesProps, 'navigation'>) => null
