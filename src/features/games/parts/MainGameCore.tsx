import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { WheelCore } from '../shared/WheelCore'
import type { WheelReward } from '../wheel'
import { ChristmasButton } from './ChristmasButton'
import type { WheelHandle } from './PrizeWheel'

type MainGameCoreProps = {
  rewards: readonly WheelReward[]
  /** -1 when no segment has the prize. Then there is no wheel, only the button to leave. */
  winnerIndex: number
  lockSpinButton: boolean
  isRotating: boolean
  updateRotatingStatus: (isRotating: boolean) => void
  /** Called when the wheel has stopped. */
  autoSyncResultFunc: () => void
  onExitScreen: () => void
}

/** The wheel of the season, and the button to leave, which is locked while the wheel turns. */
export function MainGameCore(props: MainGameCoreProps) {
  const { rewards, winnerIndex, lockSpinButton, isRotating, updateRotatingStatus } = props
  const wheel = useRef<WheelHandle>(null)
  return (
    <>
      {winnerIndex >= 0 ? (
        <WheelCore
          ref={wheel}
          rewards={rewards}
          winnerIndex={winnerIndex}
          lockSpinButton={lockSpinButton}
          onPressSpin={() => {
            updateRotatingStatus(true)
            wheel.current?.startSpin()
          }}
          getWinner={() => {
            props.autoSyncResultFunc()
            updateRotatingStatus(false)
          }}
        />
      ) : null}
      <ChristmasButton
        text="Thoát"
        disabled={isRotating}
        onPress={props.onExitScreen}
        containerStyle={styles.exit}
      />
    </>
  )
}

const styles = StyleSheet.create({ exit: { width: 120 } })
