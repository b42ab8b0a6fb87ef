import { useEffect, useState } from 'react'
import { loadCustomer } from '@/features/customer/requests/customer'
import { getQuantityUpdateProfile, update_info } from '@/features/customer/requests/profileSave'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import {
  addressOf,
  canEdit,
  checkEmail,
  checkProfile,
  type Edits,
  EMPTY_NAME,
  isEdited,
  type Problems,
  valuesOf,
} from '../profileForm'

/** The customer's record with what was changed in it, the rules for both, and how it is saved. */
export function useProfileForm() {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const { userInfo, numberUpdateProfile } = useAppSelector((state) => state.userReducer)
  /** Only the fields that the customer has changed. So a record that loads meanwhile can't overwrite them. */
  const [edits, setEdits] = useState<Edits>({})
  /** What was found when the customer wanted to save. */
  const [found, setFound] = useState<Problems>({})

  // The home tab has already asked how often each field was changed, but that may have failed.
  const lacksChanges = numberUpdateProfile.length === 0
  useEffect(() => {
    if (lacksChanges) void dispatch(getQuantityUpdateProfile())
  }, [lacksChanges, dispatch])

  const values = { ...valuesOf(userInfo), ...edits }
  const pronoun = addressOf({ gender: edits.gender ?? userInfo.gender })
  const mayRename = canEdit('fullName', numberUpdateProfile)
  const problems: Problems = {
    fullName: found.fullName ?? (edits.fullName === '' ? EMPTY_NAME : undefined),
    email: found.email ?? (edits.email === undefined ? undefined : checkEmail(edits.email, pronoun)),
  }

  function edit(change: Edits): void {
    setEdits((old) => ({ ...old, ...change }))
    setFound({})
  }

  /** Whether everything can be saved as it stands. */
  function check(): boolean {
    const next = checkProfile(values, pronoun, mayRename)
    setFound(next)
    return !next.fullName && !next.email
  }

  async function sendEdits() {
    // A save sends the whole record. An old one would undo what was changed meanwhile, such as at a till.
    const isLatest = await dispatch(loadCustomer())
    const { userInfo: known, updateError, msgUpdate } = store.getState().userReducer
    // There is no error when the customer was signed out meanwhile.
    if (!isLatest) return { data: undefined, error: updateError ? { errorReason: msgUpdate } : undefined }
    const latest = { ...valuesOf(known), ...edits }
    // Undefined leaves the birth date as the server has it. An empty text says that there is none.
    const birthday = latest.birthday === undefined ? '' : edits.birthday
    const outcome = await dispatch(update_info({ ...latest, birthday, email: latest.email.trim() }))
    // Name and birth date can be changed only a few times; this may have been the last one.
    if (outcome.data) await dispatch(getQuantityUpdateProfile())
    return outcome
  }

  /** Whether it worked. If not, the customer is told why. */
  async function save(): Promise<boolean> {
    const { gender } = getInfoUser()
    const { data, error } = await withLoader(sendEdits(), 'Đang cập nhật')
    if (error) tell({ message: error.errorReason || TXT_ERROR_SYSTEM(gender), onlyConfirm: true })
    if (data) setEdits({})
    return !!data
  }

  return {
    values,
    /** Goes by the gender that is chosen in the form, even before it is saved. */
    pronoun,
    problems,
    isChanged: isEdited(edits, userInfo),
    mayRename,
    mayChangeBirthday: canEdit('birthday', numberUpdateProfile),
    edit,
    check,
    save,
  }
}
