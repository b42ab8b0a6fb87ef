/** The one-time code of a text message: six digits that are no part of a longer number. */
export const findCode = (message: string): string | undefined => /(?:^|\D)(\d{6})(?!\d)/.exec(message)?.[1]
