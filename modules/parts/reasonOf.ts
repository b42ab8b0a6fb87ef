/**
 * The codes of failures whose text is written for customers: no answer in time, a file that wasn't taken, no network,
 * no gateway, a silent gateway.
 */
const WRITTEN_FOR_CUSTOMERS = [408, 1009, 1400, 1404, 1408]

/**
 * Why something failed, in words for the customer. Modules throw an `errorReason` alone. Most of what the app's client
 * says of a failure is for developers. `otherwise` has to be true also when the work was done and only the answer got
 * lost.
 */
export function reasonOf(failure: unknown, otherwise = 'Hệ thống chưa phản hồi, vui lòng thử lại.'): string {
  const { code, error, errorReason } = Object(failure)
  const isReadable = error === undefined || WRITTEN_FOR_CUSTOMERS.includes(code)
  return (isReadable && errorReason) || otherwise
}
