import { useEffect, useEffectEvent, useState } from 'react'
import { AreaPicker } from '@/components/area/AreaPicker'
import { getDistrict, getProvince, getWard } from '@/features/customer/requests/areas'
import type { District, Province, Ward } from '@/features/customer/state/addressReducer'
import type { Call, Outcome } from '@/features/request/call'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { searchKey } from '@/foundation/utils/text'
import { codeOfReason } from '@/network/errorTexts'

type Areas = { province: Province; district: District; ward: Ward }
export type AreaLevel = keyof Areas

/** What the customer has chosen so far. */
export type ChosenAreas = Partial<Province & District & Ward>

const nameOf = ({ provinceName, districtName, wardName }: ChosenAreas) =>
  provinceName ?? districtName ?? wardName ?? ''

const LOADS: { [Level in AreaLevel]: (chosen: ChosenAreas) => Call<Areas[Level][]> } = {
  province: getProvince,
  district: ({ provinceID }) => getDistrict(provinceID),
  ward: ({ provinceID, districtID }) => getWard(provinceID, districtID),
}

/** What is chosen after one more tap. A new province drops the old district and ward, a new district the old ward. */
export function narrow(chosen: ChosenAreas, area: Areas[AreaLevel]): ChosenAreas {
  if ('wardID' in area) return { ...chosen, ...area }
  const { provinceID, provinceName } = chosen
  return 'districtID' in area ? { provinceID, provinceName, ...area } : area
}

const LEVELS: readonly AreaLevel[] = ['province', 'district', 'ward']
export const AREA_NAMES = { province: 'Tỉnh/ Thành phố', district: 'Quận/ Huyện', ward: 'Phường/ Xã' }

const stepsOf = ({ provinceName, districtName, wardName }: ChosenAreas, index: number) =>
  [provinceName || 'Tỉnh / TP', districtName || 'Quận / Huyện', wardName || 'Phường/ Xã'].map(
    (title, place) => ({ title, isDone: place < index }),
  )

/** Sheets find a name by its letters with their marks. Some keyboards send the two apart. */
const asWritten = (text: string) => text.normalize('NFC').trim().toLowerCase()

type AreaListProps<Level extends AreaLevel> = {
  level: Level
  /** What lies above the level: the list of districts needs the province, that of wards also the district. */
  chosen?: ChosenAreas
  onChoose: (area: Areas[Level]) => void
  /** In a sheet, a title replaces the steps, and only the long list of provinces can be searched. */
  isInSheet?: boolean
}

function OneList<Level extends AreaLevel>(props: AreaListProps<Level>) {
  const { level, chosen = {}, onChoose, isInSheet = false } = props
  const dispatch = useAppDispatch()
  // Provinces that the app has loaded before can be searched at once.
  const provinces = useAppSelector((state) => state.addressReducer.provinceState.data)
  const [answer, setAnswer] = useState<Outcome<Areas[Level][]> | undefined>(
    level === 'province' && provinces.length > 0 ? { data: provinces as Areas[Level][] } : undefined,
  )
  const [wanted, setWanted] = useState('')

  async function load() {
    setAnswer((before) => (before?.data ? before : undefined))
    const next = await dispatch(LOADS[level](chosen))
    setAnswer((before) => (before?.data && !next.data ? before : next))
    return next
  }
  const start = useEffectEvent(load)
  useEffect(() => void start(), [])

  const keyOf = isInSheet ? asWritten : searchKey
  const key = keyOf(wanted)
  const found = answer?.data?.filter((area) => keyOf(nameOf(area)).includes(key)) ?? []
  const index = LEVELS.indexOf(level)
  const reason = answer?.error?.errorReason
  return (
    <AreaPicker
      steps={isInSheet ? undefined : stepsOf(chosen, index)}
      index={index}
      names={found.map(nameOf)}
      wanted={wanted}
      onChangeWanted={isInSheet && level !== 'province' ? undefined : setWanted}
      placeholder={isInSheet ? `Tìm kiếm ${AREA_NAMES[level]}` : undefined}
      onChoose={(_name, place) => onChoose(found[place])}
      isLoading={!answer}
      messageLoading={`Đang tải danh sách ${AREA_NAMES[level]}`}
      isSuccess={!!answer?.data}
      messageEmpty={`Không có danh sách ${AREA_NAMES[level]}`}
      isError={!!answer && !answer.data}
      errorCode={codeOfReason(reason)}
      messageError={reason}
      actionRetry={load}
    />
  )
}

/**
 * Loads the provinces, the districts of a province or the wards of a district, and lets the customer search and choose:
 *
 *   <AreaList level="district" chosen={{ provinceID, provinceName }} onChoose={({ districtID }) => …} />
 */
export function AreaList<Level extends AreaLevel>(props: AreaListProps<Level>) {
  const { provinceID, districtID } = props.chosen ?? {}
  // The key makes each list a component of its own. So a search text or a late answer never turns up under another
  // area.
  const parents = { province: [], district: [provinceID], ward: [provinceID, districtID] }[props.level]
  return <OneList key={[props.level, ...parents].join()} {...props} />
}
