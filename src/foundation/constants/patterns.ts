const LETTERS =
  'A-Za-zÀÁÂÃÈÉÊÌÍÒÓÔÕÙÚĂĐĨŨƠàáâãèéêìíòóôõùúăđĩũơƯẠẢẤẦẨẪẬẮẰẲẴẶẸẺẼỀỂẾưạảấầẩẫậắằẳẵặẹẻẽềểếỄỆỈỊỌỎỐỒỔỖỘỚỜỞỠỢỤỦỨỪ' +
  'ễệỉịọỏốồổỗộớờởỡợụủứừỬỮỰỲỴÝỶỸửữựỳỵỷỹý'

/**
 * Words with blanks between or before them, but not at the end. There is only one way to match a text, which keeps long
 * ones fast.
 */
const words = (characters: string) => new RegExp(`^(?:\\s*[${characters}])*$`)

/** Full names. */
export const regExpTextVN = words(LETTERS)
export const regExpCharVN = words(`${LETTERS}0-9`)
export const regExpCharVNForAddress = words(`${LETTERS}0-9/\\-`)

export const regEmail = /^([a-zA-Z0-9]+(?:[._-][a-zA-Z0-9]+)*)@([a-z0-9]+(?:[.-][a-z0-9]+)*\.[a-z]{2,})$/

/** Every emoji of a text. It searches globally, so use it with `replace` or `match`, not with `test`. */
export const emojiRegex =
  /[\u{A9}\u{AE}\u{2122}\u{23E9}-\u{23EF}\u{23F3}\u{23F8}-\u{23FA}\u{24C2}\u{25B6}\u{2600}-\u{27BF}\u{2934}\u{2935}\u{2B05}-\u{2B07}\u{2B1B}\u{2B1C}\u{2B50}\u{2B55}\u{3030}\u{303D}\u{3297}\u{3299}\u{1F004}\u{1F0CF}\u{1F170}\u{1F171}\u{1F17E}\u{1F17F}\u{1F18E}\u{1F191}-\u{1F251}\u{1F300}-\u{1F64F}\u{1F680}-\u{1F6FF}\u{1F900}-\u{1F9FF}]/gu
