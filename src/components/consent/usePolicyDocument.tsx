import { type ReactNode, useState } from 'react'
import { ModalPrivacy } from '@/components/documents/ModalPrivacy'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'

export type PolicyDocument = (typeof PRIVACY_TYPE)[keyof typeof PRIVACY_TYPE]

/** Returns a function that opens a policy document, and the viewer, which the caller has to draw. */
export function usePolicyDocument(): [open: (document: PolicyDocument) => void, viewer: ReactNode] {
  const [typePrivacy, setTypePrivacy] = useState<PolicyDocument>(PRIVACY_TYPE.PRIVACY)
  const [showModalRules, setShowModalRules] = useState(false)

  function open(document: PolicyDocument): void {
    setTypePrivacy(document)
    setShowModalRules(true)
  }

  const viewer = (
    <ModalPrivacy
      showModalRules={showModalRules}
      typePrivacy={typePrivacy}
      onPressDismiss={() => setShowModalRules(false)}
    />
  )
  return [open, viewer]
}
