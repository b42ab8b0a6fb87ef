import type { Feature } from '../feature'
import { provinces } from '../seed/areas'
import type { Address, Customer } from '../world'

const done = { error: false, toastMessage: '' }
const COUNTRY = { countryID: 2 }

type Area = { provinceID: number; districtID: number; wardID: number }

export function namesOf({ provinceID, districtID, wardID }: Area) {
  const province = provinces.find((entry) => entry.provinceID === Number(provinceID))
  const district = province?.districts.find((entry) => entry.districtID === Number(districtID))
  const ward = district?.wards.find((entry) => entry.wardID === Number(wardID))
  return {
    provinceName: province?.provinceName,
    districtName: district?.districtName,
    wardName: ward?.wardName,
  }
}

/** An address as the services answer it, with the names of its area. */
export function showAddress(address: Address) {
  const { SHIPPROVINCEID, SHIPDISTRICTID, SHIPWARDID } = address
  const names = namesOf({ provinceID: SHIPPROVINCEID, districtID: SHIPDISTRICTID, wardID: SHIPWARDID })
  return {
    ...address,
    PROVINCENAME: names.provinceName,
    DISTRICTNAME: names.districtName,
    WARDNAME: names.wardName,
  }
}

/** One address at a time is the default. */
function setDefault(customer: Customer, id: string): void {
  for (const address of customer.addresses) address.ISDEFAULT = address.SHIPADDRESSID === id ? 1 : 0
}

const nextId = ({ id, addresses }: Customer): string =>
  String(Math.max(Number(id) * 100, ...addresses.map(({ SHIPADDRESSID }) => Number(SHIPADDRESSID))) + 1)

type AddressInput = Partial<Address>

function save(customer: Customer, input: AddressInput): Address | undefined {
  const known = customer.addresses.find(({ SHIPADDRESSID }) => SHIPADDRESSID === input.SHIPADDRESSID)
  if (input.SHIPADDRESSID && !known) return undefined
  const address = known ?? {
    SHIPADDRESSID: nextId(customer),
    SHIPADDRESS: '',
    SHIPCOUNTRYID: COUNTRY.countryID,
    SHIPPROVINCEID: 0,
    SHIPDISTRICTID: 0,
    SHIPWARDID: 0,
    ISDEFAULT: 0,
  }
  Object.assign(address, input, { SHIPADDRESSID: address.SHIPADDRESSID })
  if (!known) customer.addresses.push(address)
  if (address.ISDEFAULT || customer.addresses.length === 1) setDefault(customer, address.SHIPADDRESSID)
  return address
}

export const addresses: Feature = {
  customers: {
    updateShipAddress: ({ shipAddress }: { shipAddress: AddressInput[] }, { customer }) =>
      shipAddress.flatMap((input) => save(customer, input) ?? []),
    updateDefaultShipAddress: ({ shipAddress }: { shipAddress: AddressInput }, { customer }) => {
      const address = customer.addresses.find(
        ({ SHIPADDRESSID }) => SHIPADDRESSID === shipAddress.SHIPADDRESSID,
      )
      if (!address) return null
      setDefault(customer, address.SHIPADDRESSID)
      return [address]
    },
    updateDeleteShipAddress: ({ shipAddress }: { shipAddress: AddressInput[] }, { customer }) => {
      const ids = shipAddress.map(({ SHIPADDRESSID }) => SHIPADDRESSID)
      const gone = customer.addresses.filter(({ SHIPADDRESSID }) => ids.includes(SHIPADDRESSID))
      customer.addresses = customer.addresses.filter((address) => !gone.includes(address))
      if (gone.some(({ ISDEFAULT }) => ISDEFAULT) && customer.addresses[0])
        setDefault(customer, customer.addresses[0].SHIPADDRESSID)
      return gone.map(({ SHIPADDRESSID }) => ({ SHIPADDRESSID, ISDELETED: 1 }))
    },
    getLocationProvince: () => ({
      ...done,
      locationAddress: provinces.map((province) => ({ ...COUNTRY, ...province })),
    }),
    getLocationDistrict: ({ provinceID }: Area) => ({
      ...done,
      locationAddress:
        provinces.find((province) => province.provinceID === Number(provinceID))?.districts ?? [],
    }),
    getLocationWard: ({ provinceID, districtID }: Area) => ({
      ...done,
      locationAddress:
        provinces
          .find((province) => province.provinceID === Number(provinceID))
          ?.districts.find((district) => district.districtID === Number(districtID))?.wards ?? [],
    }),
    getNameLocationByID: (area: Area) => ({ ...done, locationNameAddress: { ...area, ...namesOf(area) } }),
  },
}
