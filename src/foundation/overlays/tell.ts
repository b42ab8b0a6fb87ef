import { type AlertOptions, service } from '../services'

/**
 * Tells the customer something. The alert has the buttons "OK" and "Bỏ qua", or only one when there is a `confirmText`.
 * They just close it, unless the options say otherwise.
 */
export const tell = (options: AlertOptions): void =>
  service('alert')({
    show: true,
    type: 'info',
    onlyConfirm: options.confirmText !== undefined,
    onConfirmPressed: () => {},
    ...options,
  })

/** Like `tell`, for what the customer has to read: only a button closes the alert. */
export const tellFirmly = (options: AlertOptions): void =>
  tell({ showButtonClose: false, closeOnTouchOutside: false, ...options })

/** A question with two buttons. The second, "Bỏ qua" unless `cancelText` names it, needs no handler to close it. */
export const askCustomer = (options: AlertOptions): void =>
  service('alert')({ show: true, type: 'info', ...options })
