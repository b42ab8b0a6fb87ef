import { scanBag } from '../account/links'
import { done, type PageRequest, pageOf } from '../answers'
import { localTime } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import {
  cancelVoucher,
  createVoucher,
  type Entry,
  entryKeyOf,
  type PointAccount,
  pendingSum,
  pointsOf,
  settlePending,
  type Voucher,
} from './account'
import { earnByInvoice } from './invoices'
import { issueIdentity } from './till'

const ACCEPTED = 'KRV001'
const historyEntry = ({ code, label, points, brand, order, time }: Entry, index: number) => ({
  pointInformationCode: code,
  pointInformation: label,
  pointInformationID: index + 1,
  point: Math.abs(points),
  pointTypeID: points < 0 ? 2 : 1,
  pointType: points < 0 ? 'Dùng điểm' : 'Tích điểm',
  voucherconcern: order,
  partnerID: brand.partnerID,
  partnerName: brand.name,
  thumnailBranch: brand.logo,
  createDate: localTime(time),
})

/** Points earned and used in each of the last months, the present one first. */
function monthsOf({ history, balance }: PointAccount, now: number, count: number) {
  const present = new Date(`${localTime(now)}Z`)
  return Array.from({ length: count }, (_, back) => {
    const month = new Date(Date.UTC(present.getUTCFullYear(), present.getUTCMonth() - back, 1))
    const key = month.toISOString().slice(0, 7)
    const points = history.filter(({ time }) => localTime(time).startsWith(key)).map((entry) => entry.points)
    const sum = (values: number[]) => values.reduce((total, value) => total + Math.abs(value), 0)
    return {
      month: month.getUTCMonth() + 1,
      year: month.getUTCFullYear(),
      earnedPoint: sum(points.filter((value) => value > 0)),
      usedPoint: sum(points.filter((value) => value < 0)),
      availablePoint: balance,
      lockedPoint: 0,
    }
  })
}

const voucherEntry = (
  { id, code, points, state, createdAt, expiresAt, endedAt }: Voucher,
  customerID: string,
) => ({
  customerID,
  chequeID: id,
  chequeCode: code,
  point: points,
  isLocked: 0,
  chequeState: state,
  createdDate: localTime(createdAt),
  expiredDate: localTime(expiresAt),
  cancelDate: state === 4 && endedAt ? localTime(endedAt) : null,
  usedDate: state === 2 && endedAt ? localTime(endedAt) : null,
})

/** Answers a notification that offers points. */
const settleNotice =
  (isAccepted: boolean) =>
  ({ entryKey }: { entryKey: string }, { world, customer }: CustomerCall) => ({
    ...done,
    applyPointReponse: settled(settlePending(world, customer, entryKey, isAccepted)),
  })

const settled = (isDone: boolean) =>
  isDone
    ? { status: ACCEPTED, statusMessage: 'Thành công' }
    : { status: 'KRV002', statusMessage: 'Giao dịch đã được xử lý trước đó' }

const configAnswer = (isAccepPoint: boolean) => ({
  ...done,
  byCustomer: { isAllowConfig: true, messenger: '', configOption: { isAccepPoint } },
})

export const points: Feature = {
  customers: {
    createIdentity: (_: unknown, { world, customer }) => issueIdentity(world, customer),
    getTotalPointByCustomer: (_: unknown, { customer }) => {
      const account = pointsOf(customer)
      return {
        ...done,
        pointByCustomer: {
          expiringPoint: account.expiring.points,
          availablePoint: account.balance,
          usablePoint: account.balance,
          pendingPoint: pendingSum(account),
          totalPoint: account.balance + pendingSum(account),
          minExpiredDate: localTime(account.expiring.date),
        },
      }
    },
    getPointHistoryByCustomer: ({ inputRequest }: { inputRequest: PageRequest }, { world, customer }) => {
      const account = pointsOf(customer)
      return {
        ...done,
        pointHistoryResponse: {
          totalRow: account.history.length,
          listPointHistoryInfo: pageOf(account.history.map(historyEntry), inputRequest),
          listERPPointHistoryByMonth: monthsOf(account, world.now(), Number(inputRequest.pageSize)),
        },
      }
    },
    getPendingPointsByCustomer: (_: unknown, { customer }) => ({
      ...done,
      erpGetPendingPointsByCustomer: pointsOf(customer).pending.map(
        ({ hash, points, brand, order, time }, index) => ({
          activityID: index + 1,
          activityTypeID: 1,
          hashID: hash,
          point: points,
          pointState: 'PENDING',
          customerID: customer.id,
          partnerID: brand.partnerID,
          lastActivityDate: localTime(time),
          voucherConcern: order,
          methodType: 'EARNING_BY_PURCHASING',
          inputTime: localTime(time),
          reason: 'Tích điểm mua hàng',
          thumnailBranch: brand.logo,
        }),
      ),
    }),
    accepPointPending: (
      { inputRequest }: { inputRequest: { isAccep: boolean; pendingPoints: { entryKey: string }[] } },
      { world, customer },
    ) => {
      const keys = inputRequest.pendingPoints.map(({ entryKey }) => entryKey)
      const waiting = new Set(pointsOf(customer).pending.map((entry) => entryKeyOf(customer, entry)))
      const failed = keys.filter((key) => !waiting.has(key))
      // All or nothing: the customer decides about the whole list.
      if (!failed.length) for (const key of keys) settlePending(world, customer, key, inputRequest.isAccep)
      return {
        ...done,
        applyPointReponse: {
          ...settled(!failed.length),
          errorEntries: failed.map((entryKey) => ({ entryKey, ...settled(false) })),
        },
      }
    },
    doAccessPoint: settleNotice(true),
    doRejectPoint: settleNotice(false),
    createAccumulatePoint: (
      {
        baseQRCode,
        identifier,
        saleOrderID,
      }: { baseQRCode: string; identifier: string; saleOrderID: string },
      { world, customer },
    ) => {
      const code = baseQRCode || identifier
      const bag = scanBag(world, customer, code)
      if (bag) return bag
      const { points } = earnByInvoice(world, customer, {
        code,
        order: saleOrderID,
        isScanned: baseQRCode !== '',
      })
      return { ...done, statusAccumulate: { status: 1, point: points, pendingTime: 24 } }
    },
    vudiverEventPreOrder: ({ baseQRCode }: { baseQRCode: string }) =>
      baseQRCode.startsWith('EVENT')
        ? { ...done, messageDetail: 'Check in thành công. Chúc bạn vui vẻ!' }
        : { isError: true, messageDetail: 'Mã sự kiện không đúng.' },
    getConfigData: (_: unknown, { customer }) => configAnswer(pointsOf(customer).acceptsAutomatically),
    putConfigData: ({ inputRequest }: { inputRequest: { isAccepPoint: boolean } }, { customer }) => {
      pointsOf(customer).acceptsAutomatically = inputRequest.isAccepPoint
      return configAnswer(inputRequest.isAccepPoint)
    },
    getChequeByCustomer: (
      { inputRequest }: { inputRequest: PageRequest & { isHistory: number } },
      { customer },
    ) => {
      const isWanted = ({ state }: Voucher) => (inputRequest.isHistory === 2) === (state === 1)
      const vouchers = pointsOf(customer).vouchers.filter(isWanted)
      const entries = pageOf(vouchers, inputRequest).map((voucher) => voucherEntry(voucher, customer.id))
      return { ...done, chequeByCustomer: { customerID: customer.id, listChequeInfo: entries } }
    },
    createCheque: ({ points }: { points: string }, { world, customer }) => {
      const voucher = createVoucher(world, customer, Number(points))
      if (!voucher) return { isError: true, messageDetail: 'Số điểm không đủ để tạo phiếu điểm.' }
      return {
        ...done,
        responseCheque: {
          status: 1,
          statusMessage: 'Thành công',
          chequeCode: voucher.code,
          points: voucher.points,
          expiredDate: localTime(voucher.expiresAt),
          chequeID: voucher.id,
          vudiverTransactionID: `TX${voucher.id}`,
        },
      }
    },
    deleteCheque: (
      { inputRequest }: { inputRequest: { listChequeID: { chequeID: string }[] } },
      { world, customer },
    ) => {
      const isDone = inputRequest.listChequeID.every(({ chequeID }) =>
        cancelVoucher(world, customer, String(chequeID)),
      )
      return isDone
        ? { ...done, statusDeleteCheque: { status: 1 } }
        : { isError: true, messageDetail: 'Phiếu điểm không còn hiệu lực.' }
    },
  },
}
