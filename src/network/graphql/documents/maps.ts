const storesByDistance = `{
  isError messageDetail
  listDistanceStoreRes {
    searchAddress distance rating ward source sourceUpdate subNoHouse version placeType province road
    createTime searchName district id place noHouse table imageBrand
    location { lat lon }
    objectUnits { roadId wardId districtId provinceId }
  }
}`

const getReverseAddressText = `query getReverseAddress($inputRequest: MapTrackingRequest!) {
  getReverseAddress(inputRequest: $inputRequest) {
    isError messageDetail
    listNearestStoreAddreass {
      coordinates storeID storeName storeAddress companyName country region county locality street
    }
  }
}`

export const mapsQueries = {
  searchLocationFromAddress: `query searchLocationMap($inputRequest: MapTrackingRequest!) {
    searchLocationMap(inputRequest: $inputRequest) {
      isError messageDetail
      listNearestStoreAddreass { coordinates }
    }
  }`,
  getCoordsFromAddress: `query administrativeByLevelAndId($inputRequest: AdministrativeRequest) {
    administrativeByLevelAndId(inputRequest: $inputRequest) { id type name lon lat }
  }`,
  searchAddressFromLocation2: getReverseAddressText,
  getSearchAllGisWeb: `query getSearchAllGisWeb($searchAddress: String) {
    getSearchAllGisWeb(searchAddress: $searchAddress) {
      isError messageDetail
      gisWebSearchAddressResponse {
        addressRequest
        elasticSearchResult {
          geometry { type coordinates }
          id type
          properties {
            wardname searchAddress districtid road districtName provinceName searchName wardid source
            noHouse provinceID
          }
        }
        analyseAddress { other }
      }
    }
  }`,
  getNearestAddressGisWeb: `query getNearestAddressGisWeb($inputRequest: GisWebNearestAddressRequest) {
    getNearestAddressGisWeb(inputRequest: $inputRequest) {
      isError messageDetail
      nearestAddressRes {
        searchAddress rating ward source sourceUpdate subNoHouse version placeType province road createTime
        searchName district id place noHouse table
        location { lat lon }
        objectUnits { roadId wardId districtId provinceId }
      }
    }
  }`,
  getLineString: `query routingDirections($inputRequest: RouteRequest!, $inputRoutingProfileRequest: String) {
    routingDirections(inputRoutingProfileRequest: $inputRoutingProfileRequest, inputRequest: $inputRequest) {
      features {
        type
        geometry { type coordinates }
        properties {
          ascent descent
          summary { value distance amount }
          way_points
          warnings { code message }
          extras {
            traildifficulty { values }
            suitability { values }
            steepness { values }
            waytypes { values }
            surface { values }
            waycategory { values }
          }
          segments {
            distance duration detourfactor percentage avgspeed
            steps {
              distance duration type instruction name way_points
              maneuver { bearing_before bearing_after location }
            }
          }
        }
        bbox
      }
      bbox
    }
  }`,
  searchAddressFromLocation: getReverseAddressText,
  getNearStoreQuery: `query getNearestStoreNameAddress($inputRequest: MapTrackingRequest!) {
    getNearestStoreNameAddress(inputRequest: $inputRequest) {
      isError messageDetail
      listNearestStoreAddreass { coordinates storeID storeName storeAddress companyName thumnailBranch }
    }
  }`,
  getStoreDistanceGisWebMap: `query getStoreDistanceGisWebMap($inputRequest: GISWebMapDistanceRequest) {
    getStoreDistanceGisWebMap(inputRequest: $inputRequest) ${storesByDistance}
  }`,
  getStoreDistanceRadiusGisWebMap: `query getStoreDistanceRadiusGisWebMap(
    $inputRequest: GISWebMapDistanceRequest
  ) {
    getStoreDistanceRadiusGisWebMap(inputRequest: $inputRequest) ${storesByDistance}
  }`,
} as const
