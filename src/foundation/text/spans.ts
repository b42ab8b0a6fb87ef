/** A stretch of a text. Plain stretches have no kind. */
export type Span<Kind extends string> = {
  text: string
  kind?: Kind
  /** What the first filled group of the pattern caught, or else the whole match. */
  content: string
}

/** The pattern has to search globally. */
export type SpanRule<Kind extends string> = { kind: Kind; pattern: RegExp }

function cut<Kind extends string>(text: string, { kind, pattern }: SpanRule<Kind>): Span<Kind>[] {
  const spans: Span<Kind>[] = []
  const addPlain = (plain: string) => plain && spans.push({ text: plain, content: plain })
  let end = 0
  for (const match of text.matchAll(pattern)) {
    const [found, ...groups] = match
    if (!found) continue
    addPlain(text.slice(end, match.index))
    spans.push({ text: found, kind, content: groups.find((group) => group !== undefined) ?? found })
    end = match.index + found.length
  }
  addPlain(text.slice(end))
  return spans
}

/** Rules apply in their order; a later one sees only what is still plain. */
export function splitText<Kind extends string>(
  text: string,
  rules: ReadonlyArray<SpanRule<Kind>>,
): Span<Kind>[] {
  return rules.reduce<Span<Kind>[]>(
    (spans, rule) => spans.flatMap((span) => (span.kind ? [span] : cut(span.text, rule))),
    [{ text, content: text }],
  )
}

/** Web addresses, without the full stop or bracket that ends the sentence around them. */
export const WEB_ADDRESS = /\b(?:https?:\/\/|www\.)[^\s<>"“”]*[^\s<>"“”.,;:!?)\]}'’]/gi

/** Where an address of a text leads: texts leave the scheme out, the system needs it. */
export const linkOf = (address: string) => (/^www\./i.test(address) ? `https://${address}` : address)

/**
 * Vietnamese numbers, also with single blanks, dots or hyphens between their digits; not those of e-mail addresses.
 * Before iOS 16.4 no page starts whose scripts have a look-behind.
 */
export const PHONE_NUMBER =
  /(?:(?:\B\+84|\b0)(?:[ .-]?\d){9,10}|\b1[89]00(?:[ .-]?\d){4}(?:\d{2})?)(?![\w@])/g

export const EMAIL_ADDRESS = /[\w.+-]+@[\w-]+(?:\.[\w-]+)+/g

/** "@hyperlink:{text}" */
export const HYPERLINK_MARKER = /@hyperlink:\{([^}\r\n]*)\}/gi

/** "@bold:{text}" */
export const BOLD_MARKER = /@bold:\{([^}\r\n]*)\}/gi

/**
 * Service numbers: 1800 or 1900, separators, then four or six digits. A group for each form, so that
 * `split` gives the numbers as pieces of their own.
 */
export const HOTLINE_REGEXT =
  /\b(1800[./\s-]*\d{4})\b|\b(1900[./\s-]*\d{4})\b|\b(1800[./\s-]*\d{6})\b|\b(1900[./\s-]*\d{6})\b/
