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

/**
 * Adds a call to the history on the phone. The call itself doesn't wait for this, and takes place even when it fails.
 */
export async function saveDBCall(party: CallParty, direction: number): Promise<void> {
  const { userName, numberPhone, image, firstName = '', lastName = '' } = party
  const startTime = Date.now()
  try {
    // Loaded only now: the database brings a library that would slow down the start of the app.
    const { insertDBCall } = await import('@/features/database/chatDatabase')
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
    // The history lacks this call, which is no reason to disturb the customer.
  }
}
