import { useEffect, useState } from 'react'
import { get_userInfo } from '@/features/customer/requests/customer'
import { updateAddressSelect } from '@/features/customer/state/userActions'
import type { ShipAddress } from '@/features/customer/state/userReducer'
import { isOutcomeOpen } from '@/features/request/call'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { type AreaNames, getProvinceNameById, updateAddressIntoGraphQL } from '../requests/addresses'

/**
 * The names of an address's province, district and ward. Addresses that an older version of the app has saved lack
 * them; the server then tells them by their ids.
 */
export function useAreaNames(address: ShipAddress): Required<Pick<ShipAddress, keyof AreaNames>> {
  const dispatch = useAppDispatch()
  const { shipProvinceId, shipDistrictId, shipWardId, provinceName, districtName, wardName } = address
  const ids = [shipProvinceId, shipDistrictId, shipWardId].join()
  const isComplete = !!provinceName && !!districtName && !!wardName
  const [found, setFound] = useState<{ ids: string; names: AreaNames }>()

  useEffect(() => {
    if (isComplete || ids === ',,') return
    let isAwaited = true
    void dispatch(getProvinceNameById(shipProvinceId, shipDistrictId, shipWardId)).then(({ data }) => {
      if (isAwaited && data) setFound({ ids, names: data })
    })
    return () => {
      isAwaited = false
    }
  }, [dispatch, isComplete, ids, shipProvinceId, shipDistrictId, shipWardId])

  const names = isComplete || found?.ids !== ids ? address : found.names
  return {
    provinceName: names.provinceName ?? '',
    districtName: names.districtName ?? '',
    wardName: names.wardName ?? '',
  }
}

const warn = (message: string) =>
  tell({ type: 'warning', title: 'Thông báo', message, closeOnTouchOutside: false })

/**
 * The address that is being edited lies in the store: the picker of areas writes into it, and what was typed outlives a
 * failed save and a closed form.
 */
export function useAddressForm(onSaved: (address: ShipAddress) => void) {
  const dispatch = useAppDispatch()
  const address = useAppSelector((state) => state.userReducer.addressSelect)
  const [isFirst] = useState(useAppSelector((state) => !state.userReducer.userInfo.address?.length))
  const [isSaving, setSaving] = useState(false)
  const names = useAreaNames(address ?? {})

  async function save() {
    if (address?.shipAddress === undefined) return warn('Vui lòng nhập địa chỉ')
    setSaving(true)
    const { data, error } = await dispatch(
      updateAddressIntoGraphQL(isFirst ? { ...address, isDefault: 1 } : address),
    )
    setSaving(false)
    if (error) warn(isOutcomeOpen(error) ? error.errorReason : 'Lỗi khi cập nhật địa chỉ')
    if (!data) return
    void dispatch(get_userInfo())
    onSaved(data)
  }

  return {
    address: { ...address, ...names },
    isSaving,
    save,
    writeStreet: (shipAddress: string) => dispatch(updateAddressSelect({ ...address, shipAddress })),
  }
}
