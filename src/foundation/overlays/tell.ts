import { type AlertOptions, service } from '../services'

/**
 * News. An alert has two buttons of its own, "OK" and "Bỏ qua"; with a `confirmText` that is the only one. They only
 * close it unless told otherwise.
 */
export const tell = (options: AlertOptions): void =>
  service('alert')({
    show: true,
    type: 'info',
    onlyConfirm: options.confirmText !== undefined,
    onConfirmPressed: () => {},
    ...options,
  })

/** The same for news that the customer has to have read. */
export const tellFirmly = (options: AlertOptions): void =>
  tell({ showButtonClose: false, closeOnTouchOutside: false, ...options })

/** A question with two buttons. The second, "Bỏ qua" unless `cancelText` names it, needs no handler to close it. */
export const askCustomer = (options: AlertOptions): void =>
  service('alert')({ show: true, type: 'info', ...options })
