/** Photos and films that go along with what customers ask for. */
import { _UploadFile, type UploadItem } from '@/network/uploads'

/**
 * The links of files that are at the server already, by the list that was picked: a second try to send a form doesn't
 * upload its files again.
 */
const uploaded = new WeakMap<readonly UploadItem[], string[]>()

/** Gives the links of the files, in their order. */
export async function uploadOnce(files: readonly UploadItem[]): Promise<string[]> {
  if (files.length === 0) return []
  const links = uploaded.get(files) ?? (await _UploadFile(files)).images
  uploaded.set(files, links)
  return links
}

const PHOTO = 1
const FILM = 2

/** The form in which the services for repairs and tickets take a link. */
export const toAttachment = (link: string) => ({
  image: `${link}?thumb=true`,
  imageType: link.includes('.mp4') ? FILM : PHOTO,
})
