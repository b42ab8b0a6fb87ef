import { StyleSheet, View } from 'react-native'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { ElementResult } from '@/components/states/ElementResult'

type Props = { title: string; onBackPress: () => boolean; failure: string; goOn: () => Promise<void> }

/** For a proved number whose customer record didn't load. The code works only once, so the retry is the way on. */
export const ProvedNotice = ({ title, onBackPress, failure, goOn }: Props) => (
  <WrapperContainerLogin title={title} onBackPress={onBackPress}>
    <View style={styles.body}>
      <ElementResult
        props={{
          nameImage: 'ic_network',
          content: 'Đã xác thực số điện thoại',
          descriptionEmpty: failure,
          nameButton: 'Thử lại',
          actionButton: () => void goOn(),
        }}
      />
    </View>
  </WrapperContainerLogin>
)

const styles = StyleSheet.create({ body: { flex: 1, justifyContent: 'center', paddingBottom: 56 } })
