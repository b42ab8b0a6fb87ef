import { type ReactNode, useState } from 'react'
import type { ModalPrivacy } from '@/components/documents/ModalPrivacy'
import type { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { service } from '@/foundation/services'

export type PolicyDocument = (typeof PRIVACY_TYPE)[keyof typeof PRIVACY_TYPE]

/** Gives the way to open a policy document, and the viewer to draw. Few customers open one, so it is loaded then. */
export function usePolicyDocument(): [open: (document: PolicyDocument) => Promise<void>, viewer: ReactNode] {
  const [Viewer, setViewer] = useState<typeof ModalPrivacy>()
  const [typePrivacy, setTypePrivacy] = useState<PolicyDocument>()
  const [showModalRules, setShowModalRules] = useState(false)

  async function open(document: PolicyDocument): Promise<void> {
    try {
      const loaded = await import('@/components/documents/ModalPrivacy')
      setViewer(() => loaded.ModalPrivacy)
      setTypePrivacy(document)
      setShowModalRules(true)
    } catch {
      service('showFlashMessage')('bottom', {
        type: 'danger',
        message: 'Không mở được tài liệu. Anh/Chị vui lòng kiểm tra kết nối và thử lại.',
      })
    }
  }

  const viewer = Viewer ? (
    <Viewer
      showModalRules={showModalRules}
      typePrivacy={typePrivacy}
      onPressDismiss={() => setShowModalRules(false)}
    />
  ) : null
  return [open, viewer]
}
