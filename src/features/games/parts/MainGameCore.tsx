import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { WheelCore } from '../shared/WheelCore'
import type { WheelReward } from '../wheel'
import { ChristmasButton } from './ChristmasButton'
import type { WheelHandle } from './PrizeWheel'

type MainGameCoreProps = {
  rewards: readonly WheelReward[]
  /** Without a segment to win there is only the way out. */
  winnerIndex: number
  lockSpinButton: boolean
  isRotating: boolean
  updateRotatingStatus: (isRotating: boolean) => void
  /** The wheel has stopped. */
  autoSyncResultFunc: () => void
  onExitScreen: () => void
}

/** The wheel of the season with its way out, which is closed while the wheel turns. */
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
