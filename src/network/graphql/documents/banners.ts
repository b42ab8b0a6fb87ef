export const bannersQueries = {
  getBannerCMS: `query getBannerCMS($provinceID: Int!) {
    getBannerCMS(provinceID: $provinceID) { isError message bannerResponses { bannerID link image } }
  }`,
  // The banner is the same in every province, so the province is no variable.
  getBannerTopCMS: `query getBannerTopCMS {
    getBannerTopCMS(provinceID: 3) {
      isError message
      bannerResponses { bannerID content link image placeID description companyName }
    }
  }`,
  getBannerByPlaceIdCMS: `query getBannerByPlaceIdCMS($placeId: String!) {
    getBannerByPlaceIdCMS(placeId: $placeId) { isError message bannerResponses { bannerID link image } }
  }`,
} as const
