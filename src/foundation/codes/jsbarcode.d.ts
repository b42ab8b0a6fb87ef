declare module 'jsbarcode/bin/barcodes/CODE128' {
  export class CODE128 {
    constructor(value: string, options: object)
    valid(): boolean
    /** `data` has a character for each module: "1" for a bar, "0" for a space. */
    encode(): { data: string; text: string }
  }
}
