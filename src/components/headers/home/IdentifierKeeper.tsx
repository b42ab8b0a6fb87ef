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
 * Keeps the identifier, the code for the till that the server issues, up to date while the header shows: stores each
 * new one, starts its countdown, and asks for the next. It is a component of its own because the header would otherwise
 * be drawn anew each second.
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
