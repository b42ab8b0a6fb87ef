import { CLEAN, logoOf } from '../brands'
/** Offers of the profile and settings screens that never change. */
export const seedAccount = () => ({
  getSettingWS: true,
  getDataTrinoAndCaching: 'OK',
  updateUserAppSetting: { isError: false, message: '' },
})

export const productGroups = [
  { interestedProductID: 1, interestedProduct: 'Điện thoại, máy tính bảng' },
  { interestedProductID: 2, interestedProduct: 'Điện máy, gia dụng' },
  { interestedProductID: 3, interestedProduct: 'Thực phẩm tươi sống' },
  { interestedProductID: 4, interestedProduct: 'Đồ cho mẹ và bé' },
  { interestedProductID: 5, interestedProduct: 'Thuốc, thực phẩm chức năng' },
  // No longer on offer.
  { interestedProductID: 6, interestedProduct: 'Băng đĩa', isActivated: false },
  { interestedProductID: 0, interestedProduct: 'Sản phẩm khác' },
]

export const contactTimes = [
  { notificationTimeID: 1, notificationTimeName: 'Buổi sáng', timeFrom: '08:00:00', timeTo: '11:00:00' },
  { notificationTimeID: 4, notificationTimeName: 'Buổi trưa', timeFrom: '11:00:00', timeTo: '13:00:00' },
  { notificationTimeID: 2, notificationTimeName: 'Buổi chiều', timeFrom: '13:00:00', timeTo: '17:00:00' },
  { notificationTimeID: 3, notificationTimeName: 'Buổi tối', timeFrom: '18:00:00', timeTo: '20:30:00' },
]

/** Partner apps that can be linked to the account. */
export const partnerApps = [
  {
    id: 'tho-velmora',
    branchId: 19,
    partnerAppName: 'Thợ Velmora',
    brandDescription: 'Vệ sinh, sửa chữa và lắp đặt đồ gia dụng tại nhà',
    thumnailBranch: CLEAN.logo,
  },
  {
    id: 'pimora',
    branchId: 10,
    partnerAppName: 'Pimora',
    brandDescription: 'Mọi thứ cho mẹ và bé',
    thumnailBranch: logoOf('Pimora'),
  },
  {
    id: 'mirexa',
    branchId: 11,
    partnerAppName: 'Mirexa',
    brandDescription: 'Thuốc và thực phẩm chức năng',
    thumnailBranch: logoOf('Mirexa'),
  },
]
