/** The customer's own question for an update over the air. */
import { service } from '@/foundation/services'
import { updates } from '@/platform/updates'

export const CHECKING = 'Đang kiểm tra phiên bản của ứng dụng.'

export const tellNewestVersion = () =>
  service('alert')({
    show: true,
    type: 'info',
    title: 'Ứng dụng đang ở phiên bản mới nhất',
    iconObject: { imageUri: 'ic_version', width: 26, height: 26, imageResizeMode: 'cover' },
    confirmText: 'ĐỒNG Ý',
    onlyConfirm: true,
    onConfirmPressed: () => {},
  })

const OPTIONS = {
  minimumBackgroundDuration: 0,
  rollbackRetryOptions: { delayInHours: 1, maxRetryAttempts: 2 },
  onStatus: () => {},
  onProgress: () => {},
}

/** Downloads an update when there is one; it runs from the next start on. */
export const actionCodepushWithLoading = () => async (): Promise<void> => {
  service('showLoader')(CHECKING)
  try {
    const found = await updates.checkForUpdate()
    if (found) await updates.sync(OPTIONS)
    service('hideLoader')(found ? undefined : tellNewestVersion)
  } catch {
    service('hideLoader')()
  }
}
