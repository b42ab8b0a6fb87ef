import { combineReducers } from '@reduxjs/toolkit'
import { names } from '@/foundation/constants/names'
import { AT_REST, requestPhase } from './requestPhase'

/** In this slice "code" is the password of the account. */
export const codeAction = names(
  'START_CREATE_CODE',
  'STOP_CREATE_CODE',
  'START_CHANGE_CODE',
  'STOP_CHANGE_CODE',
)

export const codeState = { createCode: AT_REST, changeCode: AT_REST }

export const codeReducer = combineReducers({
  createCode: requestPhase(codeAction.START_CREATE_CODE, codeAction.STOP_CREATE_CODE),
  changeCode: requestPhase(codeAction.START_CHANGE_CODE, codeAction.STOP_CHANGE_CODE),
})
