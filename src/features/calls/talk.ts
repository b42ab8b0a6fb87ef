/**
 * Whether the customer is in a call, or waits for the other side to answer. It has a file of its own, because the code
 * of the call itself is loaded only when one begins.
 */
export const talk = { isOn: false }
