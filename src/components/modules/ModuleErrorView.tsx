import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { ElementResult } from '@/components/states/ElementResult'
import { RELOAD } from '@/components/states/loadFailure'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { useWhenBackOnline } from '@/foundation/utils/useOnline'
import { ModuleFrame } from './ModuleFrame'

/** In place of a feature module that did not load, or could not be drawn. */
export function ModuleErrorView({ reload }: { reload: () => void }) {
  useWhenBackOnline(reload)
  return (
    <ModuleFrame style={styles.page}>
      <View style={styles.middle}>
        <ElementResult
          props={{
            nameImage: 'ic_error_new',
            content: 'Sự cố khi tải dữ liệu',
            styleTitle: styles.title,
            descriptionEmpty: 'Đã có sự cố xảy ra trong quá trình tải dữ liệu.\nBạn vui lòng thử lại!',
            hideButtonRetry: true,
          }}
        />
        <TouchableDebounce onPress={reload} style={styles.reload}>
          <MyText text={RELOAD} category="bold.body" style={styles.link} />
        </TouchableDebounce>
      </View>
    </ModuleFrame>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  middle: { flex: 1, justifyContent: 'center', backgroundColor: Colors.WHITE },
  title: { color: readable(Colors.SEMANTIC_RED) },
  reload: { alignSelf: 'center', marginTop: 60, minHeight: 44, justifyContent: 'center' },
  link: { color: ink.action, textDecorationLine: 'underline' },
})
