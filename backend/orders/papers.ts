import { care, done, type PageRequest, pageOf } from '../answers'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { billsOf, invoiceHtml, noChange, seedReminders, seedWarranty } from '../seed/bills'
import type { Customer } from '../world'

const warrantyOf = memory((customer: Customer) => seedWarranty(customer))

type WarrantyPage = PageRequest & { isFinish?: number; typeWarranty?: number }
type WarrantyRequest = { productID: string; description?: string }

/** What comes after a purchase: warranty, invoices and paid bills. */
export const papers: Feature = {
  seed: (customer) => ({ getRemindCustomer: seedReminders(customer) }),
  customers: {
    getProductWarranty: ({ inputRequest }: { inputRequest: WarrantyPage }, { customer }) => {
      const { isFinish, typeWarranty = -1 } = inputRequest
      const wanted = typeWarranty === 1 ? 'Còn bảo hành' : 'Hết bảo hành'
      const products = warrantyOf(customer).filter(
        (entry) => typeWarranty < 0 || entry.typeWarranty === wanted,
      )
      return {
        ...done,
        isSyncingData: false,
        listProductWarranty: isFinish === 1 ? [] : pageOf(products, inputRequest),
      }
    },
    getProductWarrantyDetail: ({ inputRequest }: { inputRequest: WarrantyRequest }, { customer }) => ({
      ...done,
      listProductWarrantyDetail: warrantyOf(customer)
        .filter(({ productId, jobCardId }) => productId === inputRequest.productID && jobCardId)
        .map((entry) => ({ ...entry, listImage: [], listResultSurvey: [] })),
    }),
    createWarrantyRequest: ({ inputRequest }: { inputRequest: WarrantyRequest }, { world, customer }) => {
      const product = warrantyOf(customer).find(({ productId }) => productId === inputRequest.productID)
      if (!product) return { isError: true, message: 'Không tìm thấy sản phẩm.' }
      Object.assign(product, {
        createdDate: world.now(),
        jobCardId: `JC${product.outputVoucherId}`,
        jobCardStatusID: 0,
        jobCardStatus: 'Đã tiếp nhận',
        description: inputRequest.description ?? '',
      })
      return { ...done, createWarrantyResult: { message: 'Yêu cầu đã được tiếp nhận.' } }
    },

    getEbillForOrder: ({ inputRequest: { billID } }: { inputRequest: { billID: string } }) =>
      care({
        listEbillResponse: [{ billID, templateID: 1, templateName: 'Hoá đơn', html: invoiceHtml(billID) }],
      }),
    getBillFromNoti: ({ inputRequest: { billID, id } }: { inputRequest: { billID: string; id: string } }) =>
      care({
        listBillFromNotiResponse: [
          { id, billID, templateID: 1, templateName: 'Hoá đơn', html: invoiceHtml(billID) },
        ],
      }),

    historyPaymentCollectionService: (_: unknown, { customer }) => ({
      ...done,
      historyPaymentCollectionServiceResponse: billsOf(customer),
    }),
    detailHistoryPaymentCollectionService: (
      { inputRequest }: { inputRequest: { saleOrderId: string } },
      { customer },
    ) => {
      const bill = billsOf(customer).find(({ saleOrderId }) => saleOrderId === inputRequest.saleOrderId)
      return {
        ...done,
        detailHistoryPaymentCollectionServiceResponse: bill && {
          ...bill,
          airtimeTransactionTypeId: bill.airTimeTransactionTypeId,
          serviceInfo: { ...bill, expireDate: `Hạn thanh toán: ${bill.createdDate.slice(0, 10)}` },
          paymentInfo: { ...bill, totalAmount: bill.amount, paymentType: 'Chuyển khoản' },
        },
      }
    },
    checkBillChangeService: ({ inputRequest }: { inputRequest: { saleOrderID: string } }, { customer }) => {
      const bill = billsOf(customer).find(({ saleOrderId }) => saleOrderId === inputRequest.saleOrderID)
      const amounts = bill && {
        totalAmountOld: bill.amount,
        totalAmountNew: bill.amount,
        totalPaid: bill.totalPaid,
        totalRemain: bill.totalRemain,
      }
      return {
        ...noChange,
        billChangeResponse: { ...inputRequest, ...noChange.billChangeResponse, ...amounts },
      }
    },
  },
}
