import { useDispatch, useSelector } from 'react-redux'
import {
  checkAndExcuteExpireTime,
  createIdentifierCode,
  type IdentifierDispatch,
  type IdentifierState,
} from '@/device/tillCode/identifier'
import { saveCodeIdentifer, saveDataIdentifer, saveExpiredTime } from '@/foundation/utils/timers'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'

/**
 * Keeps the identifier of the store alive for as long as the header is there: stores each new one, has it counted
 * down, and asks for the next. Apart from the header, which would else be drawn anew each second.
 */
export function IdentifierKeeper() {
  const dispatch = useDispatch<IdentifierDispatch>()
  const { identifier, qrCodeIdentifier, expired } = useSelector(
    (state: IdentifierState) => state.earnPointReducer.data,
  )
  const isCreated = useSelector(
    (state: IdentifierState) => state.earnPointReducer.isSuccessCreatingIdentifier,
  )

  useDidUpdateEffect(() => {
    if (qrCodeIdentifier !== undefined) void saveDataIdentifer(qrCodeIdentifier)
  }, [qrCodeIdentifier])

  useDidUpdateEffect(() => {
    if (identifier !== undefined) void saveCodeIdentifer(identifier)
  }, [identifier])

  useDidUpdateEffect(() => {
    if (!isCreated || expired === undefined) return
    void saveExpiredTime(expired).then(() => dispatch(checkAndExcuteExpireTime()))
  }, [isCreated])

  useDidUpdateEffect(() => {
    if (expired === -1) void dispatch(createIdentifierCode())
  }, [expired])

  return null
}
