import { care, done } from '../answers'
import { wordsOn } from '../pictures/banners'

/** 0 is the large place of the top block, 1 a small one; the slides have none. */
const banner = (bannerID: number, kind: string, name: string, placeID: 0 | 1 | null = null) => ({
  bannerID,
  image: `/static/art/${kind}/${name}.svg`,
  link: `/static/pages/${name}.html`,
  content: wordsOn(name),
  description: '',
  placeID,
  companyName: 'Ưu đãi dành cho bạn',
})

export const seedHome = () => ({
  getBannerByPlaceIdCMS: {
    ...done,
    bannerResponses: [banner(1, 'banner', 'double-points'), banner(2, 'banner', 'new-member')],
  },
  getBannerCMS: {
    ...done,
    bannerResponses: ['fresh-market', 'cool-summer', 'big-race'].map((name, index) =>
      banner(3 + index, 'strip', name),
    ),
  },
  getBannerTopCMS: {
    ...done,
    bannerResponses: [
      banner(6, 'poster', 'step-by-step', 0),
      banner(7, 'card', 'fresh-market', 1),
      banner(8, 'card', 'cool-summer', 1),
    ],
  },
  updateStatusIsShowPopup: care(),
})
