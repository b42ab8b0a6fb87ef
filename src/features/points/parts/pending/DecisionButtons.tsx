import { memo } from 'react'
import { VudiverButton } from '@/components/buttons/VudiverButton'

type DecisionButtonProps = { text: string; onPress: () => void; disabled?: boolean }

export const ButtonRejectPoint = memo(function ButtonRejectPoint(props: DecisionButtonProps) {
  return <VudiverButton {...props} type="gray" />
})

export const ButtonAgreePoint = memo(function ButtonAgreePoint(props: DecisionButtonProps) {
  return <VudiverButton {...props} type={props.disabled ? 'gray' : 'primary'} />
})
