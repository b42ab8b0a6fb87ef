import { useState } from 'react'
import { ChristmasCardModal } from '@/features/games/shared/ChristmasCardModal'
import { CHRISTMAS_TYPE_POPUP, ChristmasPopup } from '@/features/games/shared/ChristmasPopup'
import type { PopupProgram } from '@/features/gifts/state/rewardProgramReducer'
import { parsePopupDataToFunctionDetail, parseRespToPopupConfig } from '../homePopupHelpers'

type ChristmasInvitationProps = {
  program: PopupProgram
  /** Called when the customer has answered: the back-end needn't send the popup again. */
  onSeen: () => void
  /** Called when nothing of the popup is left on the screen. */
  onGone: () => void
}

/** The seasonal event on the home tab: a gift, and the card inside, if the back-end has sent one. */
export function ChristmasInvitation({ program, onSeen, onGone }: ChristmasInvitationProps) {
  const [isOpened, setOpened] = useState(false)
  const { titleContent, descriptionContent, headerTitle, htmlContent } = parseRespToPopupConfig(program)
  if (isOpened)
    return (
      <ChristmasCardModal
        headerTitle={headerTitle}
        htmlContent={htmlContent}
        functionsData={parsePopupDataToFunctionDetail(program.listAttributes)}
        actionClose={onGone}
      />
    )
  return (
    <ChristmasPopup
      modalPopupType={CHRISTMAS_TYPE_POPUP.POPUP_OPEN_GIFT}
      // The popup has words of its own for what the back-end leaves out.
      title={titleContent || undefined}
      content={descriptionContent || undefined}
      actionClose={() => {
        onSeen()
        onGone()
      }}
      onPressButton={() => {
        onSeen()
        if (htmlContent) setOpened(true)
        else onGone()
      }}
    />
  )
}
