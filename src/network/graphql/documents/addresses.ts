export const addressesMutations = {
  updateAddress: `mutation updateShipAddress($shipAddress: [ShipAddressInput]!) {
    updateShipAddress(shipAddress: $shipAddress) {
      RID SHIPADDRESSID SHIPADDRESS SHIPDISTRICTID SHIPWARDID SHIPPROVINCEID SHIPCOUNTRYID ISDEFAULT
    }
  }`,
  updateDefaultShipAddress: `mutation updateDefaultShipAddress($shipAddress: ShipAddressInput!) {
    updateDefaultShipAddress(shipAddress: $shipAddress) { SHIPADDRESSID ISDEFAULT }
  }`,
  updateDeleteShipAddress: `mutation updateDeleteShipAddress($shipAddress: [ShipAddressInput]!) {
    updateDeleteShipAddress(shipAddress: $shipAddress) { SHIPADDRESSID ISDELETED }
  }`,
} as const

export const addressesQueries = {
  getUserAddress: `query customerInfo {
    customerInfo {
      CUSTOMERID
      SHIPADDRESS {
        SHIPADDRESSID SHIPADDRESS SHIPDISTRICTID SHIPWARDID SHIPPROVINCEID SHIPCOUNTRYID PROVINCENAME
        DISTRICTNAME WARDNAME ISDEFAULT
      }
    }
  }`,
  getProvice: `query getLocationProvince {
    getLocationProvince {
      error toastMessage
      locationAddress { countryID provinceID provinceName }
    }
  }`,
  getDistrict: `query getLocationDistrict($provinceID: Int!) {
    getLocationDistrict(provinceID: $provinceID) {
      error toastMessage
      locationAddress { districtID districtName }
    }
  }`,
  getWard: `query getLocationWard($provinceID: Int!, $districtID: Int!) {
    getLocationWard(provinceID: $provinceID, districtID: $districtID) {
      error toastMessage
      locationAddress { wardID wardName }
    }
  }`,
  getNameLocationByID: `query getNameLocationByID($provinceID: Int!, $districtID: Int!, $wardID: Int!) {
    getNameLocationByID(provinceID: $provinceID, districtID: $districtID, wardID: $wardID) {
      error toastMessage
      locationNameAddress { provinceID provinceName districtID districtName wardID wardName }
    }
  }`,
} as const
