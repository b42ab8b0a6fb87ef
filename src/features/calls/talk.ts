/** Whether the customer talks, or waits for the other side. Apart from the call itself, whose code is loaded late. */
export const talk = { isOn: false }
