/** What these components read of a product with a warranty, and of a step of its repair. */
type Time = number | string | null

export type WarrantyProductProps = {
  productName?: string | null
  typeWarranty?: string | null
  thumnailBranch?: string | null
  iMei?: string | null
  outOfSystemDate?: Time
  toDate?: Time
  createdDate?: Time
  jobCardStatus?: string | null
}

export type WarrantyStepProps = {
  avatar?: string
  jobCardStatus?: string | null
  jobCardStatusID?: number | null
  description?: string | null
  listImage?: string[] | null
  createdDate?: Time
}

export const UNKNOWN = 'Không xác định'
export const VALID = 'Còn bảo hành'

/** Where a repair stands. */
export function stepStatus({ jobCardStatus, jobCardStatusID }: WarrantyStepProps): string {
  if (jobCardStatus) return jobCardStatus
  return jobCardStatusID === 0 ? 'Đã tiếp nhận' : UNKNOWN
}

/** Some products carry the word "null" in place of their number. */
export const imeiOf = ({ iMei }: WarrantyProductProps): string => (iMei && iMei !== 'null' ? iMei : '')
