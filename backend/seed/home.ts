import { care, done } from '../answers'

const banner = (bannerID: number, name: string, companyName: string) => ({
  bannerID,
  image: `/static/art/banner/${name}.svg`,
  link: `https://zelvano.example/uu-dai/${name}`,
  content: '',
  description: '',
  placeID: 8078,
  companyName,
})

const banners = [
  banner(1, 'double-points', 'Zelvano Mobile'),
  banner(2, 'fresh-market', 'Zelvano Fresh'),
  banner(3, 'cool-summer', 'Zelvano Clean'),
]

export const seedHome = () => ({
  getBannerCMS: { ...done, bannerResponses: banners },
  getBannerTopCMS: { ...done, bannerResponses: [banner(4, 'new-member', 'Zelvano')] },
  getBannerByPlaceIdCMS: { ...done, bannerResponses: [banner(5, 'fresh-market', 'Zelvano Fresh')] },
  updateStatusIsShowPopup: care(),
})
