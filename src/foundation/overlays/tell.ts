import { type AlertOptions, service } from '../services'

/** News with one button, which only closes it unless told otherwise. */
export const tell = (options: AlertOptions): void =>
  service('alert')({
    show: true,
    type: 'info',
    confirmText: 'Đóng',
    onlyConfirm: true,
    onConfirmPressed: () => {},
    ...options,
  })

/** The same for news that the customer has to have read. */
export const tellFirmly = (options: AlertOptions): void =>
  tell({ showButtonClose: false, closeOnTouchOutside: false, ...options })
