import type { ApolloLink } from '@apollo/client'
import type { DocumentNode } from 'graphql'
import { OperationTypeNode } from 'graphql/language/ast'
import { getOperationAST } from 'graphql/utilities/getOperationAST'
import { WRITING_QUERIES } from '@/network/graphql'
import { currentSession } from '@/network/session'

/** Answers about the customer, and with codes and links that are worth money: no log has them. */
const SECRET_ANSWERS = [
  'customerInfo',
  'getOusTrans',
  'getBarCodeGiftWalletById',
  'getGiftPrivateLinkById',
  'getGiftWalletDetailById',
  'getGiftWalletShowPopup',
  'getMyGiftByCustomer',
  'getMyGiftDetailByCustomer',
  'configGiftService',
  'doAcceptPopupGift',
  'doBatchAcceptPopupGift',
]

/**
 * The answers that screens watch, and see before the network has answered. Only these are cached and written to
 * the phone: others hold gift codes, vouchers and passwords, and nobody asks for them twice.
 */
export const WATCHED_FIELDS = [
  'getBannerCMS',
  'getBannerTopCMS',
  'getBannerByPlaceIdCMS',
  'getStateSettingNotify',
]

function rootFields(document: DocumentNode): string[] {
  const selections = getOperationAST(document)?.selectionSet.selections ?? []
  return selections.flatMap((selection) => ('name' in selection ? selection.name.value : []))
}

export const isMutation = (document: DocumentNode) =>
  getOperationAST(document)?.operation === OperationTypeNode.MUTATION

export const hasSecretAnswer = (document: DocumentNode) =>
  rootFields(document).some((field) => SECRET_ANSWERS.includes(field))

export const isWatched = (document: DocumentNode) =>
  rootFields(document).some((field) => WATCHED_FIELDS.includes(field))

/** Whether the server may get the operation twice without doing anything twice. */
export const isPlainRead = (document: DocumentNode) =>
  !isMutation(document) && !rootFields(document).some((field) => WRITING_QUERIES.includes(field))

/** Whether the customer who started the operation is still the one who is signed in. */
export const isOfThisSession = (operation: ApolloLink.Operation) =>
  operation.getContext().session === currentSession()
