import {
  WrapperContainerBase,
  type WrapperContainerBaseProps,
} from '@/components/containers/WrapperContainerBase'

/** `WrapperContainerBase` with the way back and the title always on one row. */
export const NewBaseWrapperContainer = (props: WrapperContainerBaseProps) => (
  <WrapperContainerBase {...props} separate={false} />
)
