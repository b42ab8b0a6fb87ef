import { service } from '@/foundation/services'

/** Shows the app's loader for as long as the work runs, however it ends. */
export async function withLoader<Result>(work: Promise<Result>, text?: string): Promise<Result> {
  service('showLoader')(text)
  try {
    return await work
  } finally {
    service('hideLoader')()
  }
}
