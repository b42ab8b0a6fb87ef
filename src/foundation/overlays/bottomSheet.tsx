import { createContext, type ReactNode, useContext, useState } from 'react'

type Close = () => void

function createHolder() {
  let held: Close | undefined
  return {
    /** Notes how the sheet that is open now can be closed. Gives the function that forgets it again. */
    holdBottomSheet(close: Close): () => void {
      held = close
      return () => {
        if (held === close) held = undefined
      }
    },
    onCloseBottomSheet(): void {
      held?.()
    },
  }
}

const BottomSheetContext = createContext(createHolder())

export function BottomSheetContextProvider({ children }: { children?: ReactNode }) {
  const [holder] = useState(createHolder)
  return <BottomSheetContext.Provider value={holder}>{children}</BottomSheetContext.Provider>
}

/** Closes the open sheet from anywhere below the provider. */
export const useMyBottomSheet = () => useContext(BottomSheetContext)
