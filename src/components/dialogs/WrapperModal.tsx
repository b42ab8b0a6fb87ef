import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { WrapperModalContent } from '@/foundation/services'
import { BaseModal } from './BaseModal'

export type WrapperModalHandle = {
  /** `resolve` is called when the modal closes; not when other content takes the place of this one. */
  setDataModal(content: WrapperModalContent, resolve: () => void): void
  closeModal(): void
}

type WrapperModalProps = { ref?: Ref<WrapperModalHandle>; onPressDimiss?: () => void }

/** A modal that code anywhere can fill and wait for. Its content lies at the bottom. */
export function WrapperModal({ ref, onPressDimiss }: WrapperModalProps) {
  const [isVisible, setIsVisible] = useState(false)
  const [content, setContent] = useState<WrapperModalContent>()
  const resolvePromise = useRef<() => void>(undefined)

  function closeModal() {
    setIsVisible(false)
    const resolve = resolvePromise.current
    resolvePromise.current = undefined
    resolve?.()
  }
  useImperativeHandle(ref, () => ({
    setDataModal(next, resolve) {
      resolvePromise.current = resolve
      setContent(next)
      setIsVisible(true)
    },
    closeModal,
  }))

  // As a component of its own, so that the content may have state.
  const Content = content?.ComponentContent
  return (
    <BaseModal
      isVisible={isVisible}
      backdropOpacity={0.5}
      onBackButtonPress={onPressDimiss ?? closeModal}
      onModalHide={() => setContent(undefined)}
    >
      <View style={styles.column}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Đóng"
          style={styles.above}
          onPress={closeModal}
        />
        {Content ? <Content /> : null}
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({ column: { flex: 1 }, above: { flex: 1 } })
