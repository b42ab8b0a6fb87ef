import { settings } from '@/platform/settings'

type Article = { /** Before the link, where a company runs several chains. */ label?: string; domain: string }

export type Company = {
  name: string
  registration: string
  address: string
  articles: readonly Article[]
}

/** The companies of the programme, for the demo deployment: none of them exists. */
export const partners: readonly Company[] = [
  {
    name: 'CÔNG TY CỔ PHẦN BÁN LẺ ZELVANO',
    registration: '0300000001 do Sở Kế hoạch và Đầu tư Thành phố Hồ Chí Minh cấp ngày 02/01/2007',
    address: 'Số 1 Đường Mẫu, Phường Bến Nghé, Quận 1, Thành phố Hồ Chí Minh',
    articles: [
      { label: '1/ Norbavia: ', domain: 'norbavia.example' },
      { label: '2/ Velmora: ', domain: 'velmora.example' },
      { label: '3/ Mirexa: ', domain: 'mirexa.example' },
      { label: '4/ Pimora: ', domain: 'pimora.example' },
    ],
  },
  {
    name: 'CÔNG TY CỔ PHẦN THƯƠNG MẠI PELLORA',
    registration: '0300000002 do Sở Kế hoạch và Đầu tư Thành phố Hồ Chí Minh cấp',
    address: 'Số 2 Đường Mẫu, Phường Tân Phú, Quận 7, Thành phố Hồ Chí Minh',
    articles: [{ domain: 'pellora.example' }],
  },
  {
    name: 'CÔNG TY TNHH DỊCH VỤ TẠI NHÀ DOVRETH',
    registration: '0300000003 do Sở Kế hoạch và Đầu tư Thành phố Hồ Chí Minh cấp',
    address: 'Số 3 Đường Mẫu, Phường 12, Quận Tân Bình, Thành phố Hồ Chí Minh',
    articles: [],
  },
  {
    name: 'CÔNG TY CỔ PHẦN DƯỢC PHẨM SORVINA',
    registration: '0300000004 do Sở Kế hoạch và Đầu tư Tỉnh Bình Dương cấp',
    address: 'Số 4 Đường Mẫu, Phường Dĩ An, Thành phố Dĩ An, Tỉnh Bình Dương',
    articles: [{ domain: 'sorvina.example' }],
  },
]

export const articleAddress = (domain: string) => `https://${domain}/tich-diem-zelvano`

export const owner = {
  name: 'CÔNG TY CỔ PHẦN BÁN LẺ ZELVANO',
  registration:
    '0300000001, đăng ký lần đầu ngày 02/01/2007, do Sở Kế hoạch và Đầu tư Thành phố Hồ Chí Minh cấp',
  address: 'Số 1 Đường Mẫu, Phường Bến Nghé, Quận 1, Thành phố Hồ Chí Minh',
  hotline: settings.CALL_CENTER_DISPLAY,
} as const
