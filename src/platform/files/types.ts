/** Files of the app. Paths are texts as the phone gives them; in the browser they are object addresses. */
export type Files = {
  documentsPath: string
  temporaryPath: string
  exists(path: string): Promise<boolean>
  mkdir(path: string): Promise<void>
  /** Fails when the target exists. */
  move(from: string, to: string): Promise<void>
  delete(path: string): Promise<void>
  /** Copies a photo-library item at full size to a file and gives that file's path. */
  copyAsset(uri: string, to: string): Promise<string>
}
