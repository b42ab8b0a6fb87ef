import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef } from 'react'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { AREA_NAMES, type AreaLevel, AreaList, type ChosenAreas, narrow } from './AreaList'

type AreaSheetProps = {
  level: AreaLevel
  chosen: ChosenAreas
  onChoose: (chosen: ChosenAreas) => void
  onClosed: () => void
}

/** Lets the customer choose a province, a district or a ward, in a sheet over the form that asks for it. */
export function AreaSheet({ level, chosen, onChoose, onClosed }: AreaSheetProps) {
  const sheet = useRef<BottomSheetModal>(null)
  return (
    <PickerSheet
      sheet={sheet}
      title={`Chọn ${AREA_NAMES[level]}`}
      snapPointsList={level === 'province' ? ['60%', '80%'] : ['60%']}
      onClosed={onClosed}
    >
      <AreaList
        isInSheet
        level={level}
        chosen={chosen}
        onChoose={(area) => {
          onChoose(narrow(chosen, area))
          sheet.current?.close()
        }}
      />
    </PickerSheet>
  )
}
