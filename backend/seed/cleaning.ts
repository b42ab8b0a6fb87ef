import { care } from '../answers'
import { logoOf } from '../brands'
import { DAY, localTime } from '../dates'
import type { Customer } from '../world'

const service = (
  productID: string,
  group: [number, string],
  name: string,
  salePrice: number,
  picture: string,
) => ({
  productID,
  svCategoryID: group[0],
  svCategoryName: group[1],
  svCategoryTypeID: 1,
  svCategoryTypeName: 'Vệ sinh',
  productName: `Dịch vụ ${name.toLowerCase()}`,
  shortProductName: name,
  salePrice,
  promotionSalePrice: salePrice,
  vat: 0,
  vatPercent: 8,
  quantity: 1,
  index: group[0],
  productImageUrl: `/static/art/product/${picture}.svg`,
  giftPromotionItem: [],
})

export const services = [
  service('301', [1, 'Máy lạnh'], 'Vệ sinh máy lạnh treo tường', 199_000, 'aircon'),
  service('304', [1, 'Máy lạnh'], 'Vệ sinh máy lạnh âm trần', 449_000, 'aircon'),
  service('305', [2, 'Máy giặt'], 'Vệ sinh máy giặt cửa trên', 249_000, 'washer'),
  service('306', [2, 'Máy giặt'], 'Vệ sinh máy giặt cửa trước', 349_000, 'washer'),
]

const account = (bankID: number, bankName: string, bankaAccount: string) => ({
  companyID: 1,
  companyName: 'CÔNG TY ZELVANO',
  bankaAccount,
  bankID,
  bankName: `Ngân hàng ${bankName}`,
  bankBranchName: 'Chi nhánh Bến Thành',
  bankShortBranchName: 'Bến Thành',
  isPaymentQrCode: true,
  syntax: 'ZELVANO THANH TOAN',
  qrCodeDataRaw: `ZELVANO|${bankaAccount.replaceAll(' ', '')}|THANH TOAN`,
  logoBank: logoOf(bankName),
})

export const bankAccounts = [
  account(1, 'Sao Mai', '0071 0099 8877'),
  account(2, 'Hoa Sen', '1902 3344 5566'),
  account(3, 'Biển Đông', '6688 2211 0045'),
]

export const seedCleaning = ({ since }: Customer) => ({
  getDataSalePriceVudiver: care({ listSalePriceResponse: services }),
  getListVoucherByCustomerByVudiver: care({
    tmsResponseDataPromotions: {
      giftVoucherResult: {
        dataObjetcResponseListGiftVoucher: [
          {
            imei: 'VSML50',
            giftVoucherIssueID: 'VC1',
            imeiExpireTime: localTime(since + 20 * DAY),
            description: 'Giảm 50.000₫ dịch vụ vệ sinh',
            giftVoucherTypeID: 1,
            giftVoucherTypeName: 'Phiếu giảm giá',
            paymentAmount: 50_000,
            discountValue: 50_000,
            isPercentDiscount: false,
            isApplyVoucher: true,
          },
        ],
      },
    },
  }),
  checkNewCustomerTMS: care({ status: '0', isExistNewCustomerTMS: false }),
  getPaymentMethods: care({
    listTMSPaymentMethod: [
      { paymentMethodsTypeID: 1, paymentMethodsTypeName: 'Chuyển khoản ngân hàng' },
      { paymentMethodsTypeID: 2, paymentMethodsTypeName: 'Tiền mặt' },
    ],
  }),
})
