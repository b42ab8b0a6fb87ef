import { useState } from 'react'
import { keyboard } from '@/platform/keyboard'
import { toDay, toMilliseconds } from '../birthday'
import { BirthdayPicker } from './BirthdayPicker'
import { OfferProducts } from './OfferProducts'
import { OfferTimes } from './OfferTimes'
import { SelectProvince } from './SelectProvince'

export type ProfileSheet = 'birthday' | 'province' | 'products' | 'times'

/** `opening` counts how often a sheet was opened. As its key it makes each opening start afresh. */
type Opened = { name: ProfileSheet; opening: number }

/** Which sheet of a form about the customer is open. */
export function useProfileSheets() {
  const [opened, setOpened] = useState<Opened>()
  return {
    opened,
    open(name: ProfileSheet): void {
      keyboard.dismiss()
      // The code of a sheet is loaded late, and that can fail. A new key tries it again.
      setOpened({ name, opening: (opened?.opening ?? 0) + 1 })
    },
    close: () => setOpened(undefined),
  }
}

type ProfileSheetsProps = {
  opened?: Opened
  /** For forms with other words than the profile. */
  texts?: { ownProducts?: string; noProvinces?: string }
  close: () => void
  /** Asks which "other products" the customer means as soon as they are ticked. */
  asksAtOnce?: boolean
  birthday?: number
  onEdit: (change: { birthday?: number; currentProvince?: number }) => void
}

/**
 * The open sheet of a form, in which the customer chooses a birth date, a province, product groups or contact times.
 * `onEdit` receives the first two; groups and times are ticked in the store.
 */
export function ProfileSheets({
  opened,
  close,
  birthday,
  onEdit,
  texts = {},
  asksAtOnce,
}: ProfileSheetsProps) {
  switch (opened?.name) {
    case 'birthday':
      return (
        <BirthdayPicker
          key={opened.opening}
          day={toDay(birthday ?? Date.now())}
          onChoose={(day) => onEdit({ birthday: toMilliseconds(day) })}
          onClosed={close}
        />
      )
    case 'province':
      return (
        <SelectProvince
          key={opened.opening}
          setModalProvince={close}
          messageMissing={texts.noProvinces}
          setChosenProvince={({ provinceID }) => onEdit({ currentProvince: provinceID })}
        />
      )
    case 'products':
      return (
        <OfferProducts
          key={opened.opening}
          setModalOfferProducts={close}
          placeholder={texts.ownProducts}
          asksAtOnce={asksAtOnce}
        />
      )
    case 'times':
      return <OfferTimes key={opened.opening} setModalOfferTimes={close} />
    default:
      return null
  }
}
