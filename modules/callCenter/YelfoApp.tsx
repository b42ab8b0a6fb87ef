import type { CallProps } from '@/features/calls/screens/Call'
import OutboundCall from './OutboundCall'

/** Takes the call centre's calls. Without one, customers see that they can wait. */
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
