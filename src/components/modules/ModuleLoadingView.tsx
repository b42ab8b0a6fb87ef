import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import { ModuleFrame } from './ModuleFrame'
import { ProgressBar } from './ProgressBar'

type Props = {
  title?: string
  /** From 0 to 1. */
  percentComplete: number
  version?: string
}

/** While a feature module is on its way. */
export const ModuleLoadingView = ({ title = '', percentComplete, version }: Props) => (
  <ModuleFrame>
    <View style={styles.middle}>
      <Picture name="ic_logo_introduce" size={80} />
      <MyText text="Zelvano" category="bold.title.1" style={styles.name} />
      <ProgressBar share={percentComplete} style={styles.bar} />
      <MyText text={title} category="bold.headline" style={styles.title} />
      <View style={styles.version}>
        {version ? (
          <MyText text={`Phiên bản: ${version}`} category="regular.footnote" style={styles.versionText} />
        ) : null}
      </View>
    </View>
  </ModuleFrame>
)

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { marginTop: 8, color: ink.strong },
  bar: { width: constants.width - 76, height: 7, marginTop: constants.height / 5 },
  title: { marginTop: 16, color: ink.strong, textAlign: 'center' },
  // Has its height from the start, so that nothing moves when the version becomes known.
  version: { height: 24, justifyContent: 'flex-end' },
  versionText: { color: ink.quiet },
})
