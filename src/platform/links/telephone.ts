/** Numbers found in texts keep their blanks, which no dialler takes. */
export const withoutBlanks = (url: string): string =>
  /^tel(prompt)?:/i.test(url) ? url.replace(/\s|%20/g, '') : url.trim()
