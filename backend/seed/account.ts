/** Offers of the profile and settings screens that never change. */
export const seedAccount = () => ({
  getQuantityUpdateProfile: {
    isError: false,
    attributeUpdateProfile: [0, 1, 3, 5].map((attributeId) => ({ attributeId, quantity: 0 })),
  },
  getSettingWS: true,
  getDataTrinoAndCaching: 'OK',
  updateUserAppSetting: { isError: false, message: '' },
})

export const productGroups = [
  { interestedProductID: 1, interestedProduct: 'Điện thoại, máy tính bảng' },
  { interestedProductID: 2, interestedProduct: 'Điện máy, gia dụng' },
  { interestedProductID: 3, interestedProduct: 'Thực phẩm tươi sống' },
  { interestedProductID: 0, interestedProduct: 'Sản phẩm khác' },
]

export const contactTimes = [
  { notificationTimeID: 1, notificationTimeName: 'Buổi sáng', timeFrom: '08:00:00', timeTo: '11:00:00' },
  { notificationTimeID: 2, notificationTimeName: 'Buổi chiều', timeFrom: '13:00:00', timeTo: '17:00:00' },
  { notificationTimeID: 3, notificationTimeName: 'Buổi tối', timeFrom: '18:00:00', timeTo: '20:30:00' },
]

/** Partner apps that can be linked to the account. */
export const partnerApps = [
  {
    id: 'zelvano-clean',
    branchId: 19,
    partnerAppName: 'Zelvano Clean',
    thumnailBranch: '/static/art/brand/Clean.svg',
  },
  {
    id: 'zelvano-baby',
    branchId: 10,
    partnerAppName: 'Zelvano Baby',
    thumnailBranch: '/static/art/brand/Baby.svg',
  },
  {
    id: 'zelvano-sport',
    branchId: 11,
    partnerAppName: 'Zelvano Sport',
    thumnailBranch: '/static/art/brand/Sport.svg',
  },
]
