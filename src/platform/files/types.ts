/**
 * Files of the app. Paths are texts as the phone gives them. A browser shows a file only under the object
 * address that it was given, so there a "moved" file keeps its address: show what `move` and `copyAsset` give.
 */
export type Files = {
  documentsPath: string
  temporaryPath: string
  exists(path: string): Promise<boolean>
  mkdir(path: string): Promise<void>
  /** Fails when the target exists. Gives the path under which the file can now be shown. */
  move(from: string, to: string): Promise<string>
  /** Ends well when nothing is there. */
  delete(path: string): Promise<void>
  /** Copies a photo-library item at full size to a file and gives that file's path. */
  copyAsset(uri: string, to: string): Promise<string>
}
