type CallParty = {
  userName: string
  numberPhone: string
  /** The address or the name of a picture. */
  image?: string | null
  firstName?: string
  lastName?: string
}

/** Who has begun a call: the customer, or the call centre. */
export const OUTGOING = 1
export const INCOMING = 2

/** Notes a call in the phone's history. Nobody waits for it; a call that can't be noted takes place all the same. */
export async function saveDBCall(party: CallParty, direction: number): Promise<void> {
  const { userName, numberPhone, image, firstName = '', lastName = '' } = party
  const startTime = Date.now()
  try {
    // With the database comes a library that no start of the app waits for.
    const { insertDBCall } = await import('@/features/support/database/chatDatabase')
    await insertDBCall('histories', {
      receiverUsername: userName,
      startTime,
      duration: 0,
      imageReceiver: image || null,
      audioCallStatus: direction === OUTGOING ? 'OUTGOING_CALL' : 'INCOMING_CALL',
      firstNameReceiver: firstName,
      lastNameReceiver: lastName,
      hideNumber: true,
      phoneReceiver: numberPhone,
    })
  } catch {
    // The history is incomplete then.
  }
}
