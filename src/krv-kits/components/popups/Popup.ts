import { ActionPopup } from './ActionPopup'
import { AlertPopup } from './AlertPopup'

/** What `Navigator.show` and `Navigator.showBottom` take as their screen. */
export const Popup = { Alert: AlertPopup, Action: ActionPopup } as const
