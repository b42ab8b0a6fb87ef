import { Card } from '@/components/surfaces/Card'
import { InfoBox } from '@/components/surfaces/InfoBox'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { openAddressForm } from '@/features/addresses/requests/changes'
import { useAppDispatch } from '@/features/store'

type AddressListProps = {
  /** Empty while the customer has none. */
  fullAddress: string
  /** Opens the saved addresses. */
  setOpenAddress: () => void
}

/** Where the gift is sent. */
export function AddressList({ fullAddress, setOpenAddress }: AddressListProps) {
  const dispatch = useAppDispatch()
  return (
    <Card>
      <SectionTitle
        title="Địa chỉ nhận hàng"
        action={fullAddress ? 'Đổi địa chỉ' : 'Thêm địa chỉ mới'}
        onPressAction={fullAddress ? setOpenAddress : () => dispatch(openAddressForm())}
      />
      {fullAddress ? <InfoBox icon="ic_location" text={fullAddress} /> : null}
    </Card>
  )
}
