/**
 * Updates in a browser, which takes the newest page whenever it loads one. So an update is here the signed list of the
 * scripts that the newest page starts with. They are fetched and checked beforehand, and the next start has them at hand.
 */
import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { isPublished } from '../crypto/signature'
import { deviceInfo } from '../deviceInfo'
import { http } from '../http'
import { settings } from '../settings'
import { type SyncOptions, SyncStatus, type UpdatePackage } from './types'

const HOUR = 3_600_000

/** In the page's storage. A sign-out leaves it alone, for the app stays as new as it is. */
const PLACE = 'updates'

type Kept = {
  running?: UpdatePackage
  waiting?: { update: UpdatePackage; scripts: string[] }
  /** The last update that the page did not start with. */
  failed?: { packageHash: string; count: number; time: number }
}

function read(): Kept {
  try {
    return JSON.parse(localStorage.getItem(PLACE) ?? '{}')
  } catch {
    return {}
  }
}

const write = (kept: Kept) => localStorage.setItem(PLACE, JSON.stringify(kept))

/** An update that waited for this start runs now, unless the server still gave the old page. */
function start(): void {
  const { running, waiting, failed } = read()
  if (!waiting) return
  const { update, scripts } = waiting
  const present = [...document.scripts].map(({ src }) => src)
  if (scripts.every((script) => present.includes(script))) {
    write({ running: { ...update, isPending: false } })
  } else {
    const { packageHash } = update
    const count = failed?.packageHash === packageHash ? failed.count + 1 : 1
    write({ running, failed: { packageHash, count, time: Date.now() } })
  }
}

start()

async function get(url: string): Promise<string> {
  const { status, text } = await http({ url })
  if (status !== 200) throw new Error(`${url} was answered with ${status}.`)
  return text
}

async function getChecked(url: string, hash: string): Promise<string> {
  const text = await get(url)
  if (bytesToHex(sha256(utf8ToBytes(text))) !== hash) throw new Error(`${url} is not what was published.`)
  return text
}

type Offer = { update: UpdatePackage; url: string; signature: string }

async function findOffer(): Promise<Offer | null> {
  if (!settings.UPDATE_HOST) return null
  const { running, waiting, failed } = read()
  const newest = waiting?.update ?? running
  const query = new URLSearchParams({ label: newest?.label ?? '', app_version: deviceInfo.appVersion })
  const answer = await get(`${settings.UPDATE_HOST}/v0.1/public/codepush/update_check?${query}`)
  const { update_info: found } = JSON.parse(answer)
  if (!found.is_available) return null
  const update = {
    label: found.label,
    appVersion: found.target_binary_range,
    description: found.description,
    isMandatory: found.is_mandatory,
    isPending: false,
    failedInstall: found.package_hash === failed?.packageHash,
    packageHash: found.package_hash,
    packageSize: found.package_size,
  }
  return { update, url: found.download_url, signature: found.signature }
}

/** The browser keeps the scripts that it has fetched: their names change with their content. */
async function download({ update, url, signature }: Offer): Promise<string[]> {
  const text = await getChecked(url, update.packageHash)
  if (!isPublished(text, signature)) throw new Error(`${url} is not signed.`)
  const files = Object.entries<string>(JSON.parse(text).files)
  return Promise.all(
    files.map(async ([path, hash]) => {
      const { href } = new URL(path, location.origin)
      await getChecked(href, hash)
      return href
    }),
  )
}

function isPassedOver({ update }: Offer, retry: SyncOptions['rollbackRetryOptions']): boolean {
  const { failed } = read()
  if (!update.failedInstall || !failed) return false
  return failed.count > retry.maxRetryAttempts || Date.now() - failed.time < retry.delayInHours * HOUR
}

async function install({ onStatus, onProgress, rollbackRetryOptions }: SyncOptions): Promise<number> {
  onStatus(SyncStatus.CHECKING_FOR_UPDATE)
  const offer = await findOffer()
  if (!offer || isPassedOver(offer, rollbackRetryOptions))
    return read().waiting ? SyncStatus.UPDATE_INSTALLED : SyncStatus.UP_TO_DATE

  onStatus(SyncStatus.DOWNLOADING_PACKAGE)
  const scripts = await download(offer)
  const { packageSize } = offer.update
  onProgress({ receivedBytes: packageSize, totalBytes: packageSize })

  onStatus(SyncStatus.INSTALLING_UPDATE)
  const update = { ...offer.update, isPending: true, failedInstall: false }
  write({ ...read(), waiting: { update, scripts } })
  return SyncStatus.UPDATE_INSTALLED
}

let isInstalling = false

export async function sync(options: SyncOptions): Promise<void> {
  if (isInstalling) return options.onStatus(SyncStatus.SYNC_IN_PROGRESS)
  isInstalling = true
  const status = await install(options).catch(() => SyncStatus.UNKNOWN_ERROR)
  isInstalling = false
  options.onStatus(status)
}

export const checkForUpdate = async (): Promise<UpdatePackage | null> => (await findOffer())?.update ?? null

export async function getUpdateMetadata(state: 'pending' | 'latest'): Promise<UpdatePackage | null> {
  const { running, waiting } = read()
  return waiting?.update ?? (state === 'latest' ? running : undefined) ?? null
}

export function restart(): void {
  if (read().waiting) location.reload()
}
