import type { ApolloLink } from '@apollo/client'
import type { DocumentNode, SelectionSetNode } from 'graphql'
import { OperationTypeNode } from 'graphql/language/ast'
import { getOperationAST } from 'graphql/utilities/getOperationAST'
import { throwError } from 'rxjs'
import { WRITING_QUERIES } from '@/network/graphql'
import { currentSession } from '@/network/session'
import { signedOutFailure } from './failures'

/**
 * No log has an answer with one of these fields. It is the customer's record, or holds codes and links that are worth
 * money under names that the logger doesn't know.
 */
const SECRET_FIELDS = ['BIRTHDAY', 'attributeList', 'transactionIMEI', 'privateLink']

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

/**
 * Mutations that say what the result shall be, such as a setting or a deletion. To do them twice changes nothing more,
 * so they are sent again when no answer has come.
 */
const REPEATABLE_MUTATIONS = [
  // The account and this phone
  'updateCustomerInfo',
  'updateCustomerInfoV2',
  'putConfigData',
  'updateUserAppSetting',
  'subscribeNotifyToken',
  // Identity and partner apps
  'createVerifiedApp',
  'removeVerifiedAppByID',
  'authenticatorAppVerify',
  'authenticateVerifyByOpaque',
  'authenticatorPimoraProfile',
  // What the customer wants to hear of
  'updateStateSettingNotify',
  'updateStatusNotify',
  'deleteNotify',
  'insertNotificationTimeCustomer',
  'updateNotificationTimeCustomer',
  'insertProductGroupCustomer',
  'updateProductGroupCustomer',
  // Gifts, events and ratings
  'configGiftService',
  'doAcceptPopupGift',
  'doBatchAcceptPopupGift',
  'updatePopupProgramByCustomer',
  'vudiverEventPreOrder',
  'createSurveyFeedBack',
  // A declined call, whose caller still waits
  'callcenterCancelEvent',
]

function rootFields(document: DocumentNode): string[] {
  const selections = getOperationAST(document)?.selectionSet.selections ?? []
  return selections.flatMap((selection) => ('name' in selection ? selection.name.value : []))
}

export const isMutation = (document: DocumentNode) =>
  getOperationAST(document)?.operation === OperationTypeNode.MUTATION

const selects = (node: SelectionSetNode | undefined, names: readonly string[]): boolean =>
  node?.selections.some(
    (selection) =>
      ('name' in selection && names.includes(selection.name.value)) ||
      ('selectionSet' in selection && selects(selection.selectionSet, names)),
  ) ?? false

export const hasSecretAnswer = (document: DocumentNode) =>
  selects(getOperationAST(document)?.selectionSet, SECRET_FIELDS)

export const isWatched = (document: DocumentNode) =>
  rootFields(document).some((field) => WATCHED_FIELDS.includes(field))

/** Whether the operation only reads, so that it can be sent again without harm. */
export const isPlainRead = (document: DocumentNode) =>
  !isMutation(document) && !rootFields(document).some((field) => WRITING_QUERIES.includes(field))

/** Whether a mutation can be sent again without changing anything more. */
export const isRepeatableMutation = (document: DocumentNode) =>
  isMutation(document) && rootFields(document).every((field) => REPEATABLE_MUTATIONS.includes(field))

/** Whether the customer who started the operation is still the one who is signed in. */
export const isOfThisSession = (operation: ApolloLink.Operation) =>
  operation.getContext().session === currentSession()

/** Sends an operation again that had to wait, unless the customer has signed out meanwhile. */
export const sendAfterWait = (operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) =>
  isOfThisSession(operation) ? forward(operation) : throwError(signedOutFailure)
