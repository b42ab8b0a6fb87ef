/** What the compiler reads in the text of a document, to find misspelt variables and fields. */

/** Names an operation. `text` exists for the compiler only. */
export type GraphqlDocument<Text extends string = string> = {
  readonly table: 'mutations' | 'queries'
  readonly key: string
  readonly text?: Text
}

/** The variables that a document declares, all of them; null stands for one without a value. */
export type VariablesOf<Text extends string> = Text extends `${infer Header})${string}`
  ? Declared<Header>
  : Record<never, never>

type Declared<Header extends string> = Header extends `${string}$${infer Name}: ${infer Rest}`
  ? { [Key in Name]: ValueOf<Rest> | null | undefined } & Declared<Rest>
  : Record<never, never>

type ValueOf<Type extends string> =
  Type extends Named<'Int' | 'Float' | 'Long'>
    ? number
    : Type extends Named<'String'>
      ? string
      : Type extends Named<'Boolean'>
        ? boolean
        : object

type Named<Scalar extends string> = Scalar | `${Scalar}${'!' | ',' | ' ' | '\n'}${string}`

/** `Path` itself when the document asks for it and for the fields of `Data` there, else the error in words. */
export type PathIn<Text extends string, Path extends string, Data> = [Unasked<Text, Path, Data>] extends [
  never,
]
  ? Path
  : `The document does not ask for ${Unasked<Text, Path, Data>}`

type Unasked<Text extends string, Path extends string, Data> = [Below<Text, Path>] extends [never]
  ? Path
  : Lacking<Below<Text, Path>, Data>

/** The text from the end of the path on. */
type Below<Text extends string, Path extends string> = Path extends `${infer Field}.${infer Rest}`
  ? Below<After<Text, Field>, Rest>
  : After<Text, Path>

/** The fields of a record, or of those in a list, that the text does not name. Optional ones don't count. */
type Lacking<Text extends string, Data> = Data extends readonly (infer Item)[]
  ? Lacking<Text, Item>
  : Data extends object
    ? {
        [Field in keyof Data]-?: undefined extends Data[Field]
          ? never
          : [After<Text, Field & string>] extends [never]
            ? Field & string
            : never
      }[keyof Data]
    : never

/** What follows a field in the text. A "?" marks fields that may be missing. */
type After<Text extends string, Field extends string> = Field extends `${infer Name}?`
  ? After<Text, Name>
  : Text extends `${string}${Field}${infer Rest}`
    ? Rest extends `${' ' | '\n' | '(' | '}'}${string}`
      ? Rest
      : After<Rest, Field>
    : never
