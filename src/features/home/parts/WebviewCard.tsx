import { StyleSheet, View } from 'react-native'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { HtmlPage } from '@/components/documents/HtmlPage'
import { WebPage } from '@/components/documents/WebPage'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { ground } from '@/foundation/theme/roles'
import { useInsets } from '@/foundation/theme/useInsets'

type WebviewCardProps = {
  isVisible: boolean
  actionClose: () => void
  /** Takes the place of the page at `urlWeb`. */
  htmlContent?: string
  urlWeb?: string
  headerTitle?: string
}

/** The page behind the button of a popup. */
export function WebviewCard({
  isVisible,
  actionClose,
  htmlContent,
  urlWeb,
  headerTitle = '',
}: WebviewCardProps) {
  const { top, bottom } = useInsets()
  return (
    <BaseModal isVisible={isVisible} onBackButtonPress={actionClose} label={headerTitle} style={styles.modal}>
      <View style={[styles.page, { paddingTop: top + 8, paddingBottom: bottom }]}>
        <HeaderMenu nameTitle={headerTitle} separate={false} onPressBack={actionClose} />
        {htmlContent ? (
          <HtmlPage html={htmlContent} title={headerTitle} style={styles.content} />
        ) : (
          <WebPage link={urlWeb} title={headerTitle} />
        )}
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  modal: { flex: 1, margin: 0 },
  page: { flex: 1, width: '100%', backgroundColor: ground.card },
  content: { flex: 1 },
})
