import type { BottomSheetModal, BottomSheetModalProps } from '@gorhom/bottom-sheet'
import { type ReactNode, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { toast } from '@/foundation/overlays/toast'
import { getInfoUser } from '@/foundation/utils/customer'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { runAfterInteractions } from '@/platform/interactions'

/** Callers open the sheet with `present` and close it with `close`. */
export type SheetRef = RefObject<BottomSheetModal | null>

export type SheetProps = Omit<BottomSheetModalProps, 'children' | 'ref'> & {
  ref?: SheetRef
  /**
   * Fields keep their text in a component in here, not in the sheet's owner. What the owner draws arrives a moment late:
   * browsers would put the old text back, and lose letters.
   */
  children?: ReactNode
  /** Only its own buttons close the sheet: no drag, no press beside it, no back key. */
  isFixed?: boolean
  /** The back key is about to close the sheet. */
  onBackKey?: () => void
}

export type SheetFrameProps = SheetProps & {
  /** What a screen reader calls the sheet. */
  label?: string
  /** How dark the area behind the sheet is, where a press closes it; 0 draws none. */
  backdropOpacity: number
  /** Style of the view around the content. */
  contentStyle?: StyleProp<ViewStyle>
}

/** Loaded late: the library behind the sheets is larger than many a screen, and most customers never open a sheet. */
const load = () => import('./LoadedSheet')
type Loaded = Awaited<ReturnType<typeof load>>['LoadedSheet']

type WaitingProps = {
  ref?: SheetRef
  onLoad: (Sheet: Loaded, data: unknown) => void
  /** Called when the code can't be loaded, for owners that keep whether the sheet is open. */
  onFail?: () => void
}

/** Takes the place of a sheet that has not been opened yet. */
function WaitingSheet({ ref, onLoad, onFail }: WaitingProps) {
  const isWanted = useRef(false)

  useImperativeHandle(ref, () => {
    const cancel = () => {
      isWanted.current = false
    }
    async function present(data?: unknown) {
      isWanted.current = true
      try {
        const { LoadedSheet } = await load()
        if (isWanted.current) onLoad(LoadedSheet, data)
      } catch {
        // Happens in a browser without a connection. The next press tries again.
        toast.show({ type: 'error', text1: TXT_ERROR_SYSTEM(getInfoUser().gender) })
        onFail?.()
      }
    }
    const none = () => {}
    return {
      present,
      close: cancel,
      dismiss: cancel,
      forceClose: cancel,
      snapToIndex: none,
      snapToPosition: none,
      expand: none,
      collapse: none,
    } as BottomSheetModal
  })

  // Loads the code once the screen is drawn, so that the first press opens the sheet at once.
  useEffect(() => runAfterInteractions(() => load().catch(() => {})), [])
  return null
}

/** The base of the app's sheets. Until it is first opened it costs its screen nothing. */
export function SheetFrame(props: SheetFrameProps) {
  const [opened, setOpened] = useState<{ Sheet: Loaded; data: unknown }>()
  if (opened) return <opened.Sheet {...props} data={opened.data} />
  const open = (Sheet: Loaded, data: unknown) => setOpened({ Sheet, data })
  return <WaitingSheet ref={props.ref} onLoad={open} onFail={props.onDismiss} />
}
