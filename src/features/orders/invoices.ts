/** Electronic invoices by template: the tabs of their screen. */
import type { EBillRecord } from './state/eBillReducer'

export const EBillBusinessTypeEnum = { EBillNotify: 'EBillNotify', EBillOrder: 'EBillOrder' } as const

export const EBillTemplateEnum = {
  POSPLROffline: 'pos_plr_offline',
  POSERPEBillContent: 'pos_erp_ebill_content',
} as const

const NAMES = new Map<unknown, string>([
  [EBillTemplateEnum.POSPLROffline, 'Phiếu thanh toán Pellora'],
  [EBillTemplateEnum.POSERPEBillContent, 'Biên nhận thanh toán kiêm phiếu giao hàng'],
])

export const showTemplateName = (templateID: string): string => NAMES.get(templateID) ?? ''

type Bills = readonly EBillRecord[] | null | undefined
type Tab = { templateID: string; templateName: string }

/** One tab for each invoice that has a template. */
export const getTemplateIDsTab = (bills: Bills): Tab[] =>
  (bills ?? []).flatMap(({ templateID, templateName }) =>
    templateID ? { templateID, templateName: templateName || showTemplateName(templateID) } : [],
  )

/** Gives all invoices for null, and those without a template for undefined. */
export const filterListBillWithTemplateID = (
  bills: Bills,
  templateID?: string | null,
): readonly EBillRecord[] =>
  (bills ?? []).filter((bill) => templateID === null || (bill.templateID ?? undefined) === templateID)
