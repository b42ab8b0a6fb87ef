import type { CallProps } from '@/features/calls/screens/Call'
import OutboundCall from './OutboundCall'

/** Shows a call of the call centre. Without one it says that there is none yet. */
export default function YelfoApp(props: CallProps) {
  const { WrapperContainerBase, navigation, incomingCallData } = props
  if (incomingCallData) return <OutboundCall {...props} />
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle="Nhận cuộc gọi"
      separate={false}
      onPressBack={navigation.goBack}
      isSuccess
      isEmpty
      hideButtonRetry
      messageEmpty="Chưa có cuộc gọi nào"
    />
  )
}
