import { forEach } from './each'
import type { PermissionName, PermissionStatus, Permissions } from './types'

/** What the browser calls the permissions that it asks for. */
const queries: Partial<Record<PermissionName, string>> = {
  camera: 'camera',
  microphone: 'microphone',
  location: 'geolocation',
}

const asks: Partial<Record<PermissionName, () => Promise<unknown>>> = {
  camera: () => openMedia({ video: true }),
  microphone: () => openMedia({ audio: true }),
  location: () =>
    new Promise<void>((resolve, reject) => {
      const isAllowed = ({ code, PERMISSION_DENIED }: GeolocationPositionError) => code !== PERMISSION_DENIED
      // Only the permission matters here, and a position can take long. Most browsers tell at once when it is given.
      navigator.permissions?.query({ name: 'geolocation' }).then(
        (permission) => {
          permission.onchange = () => permission.state === 'granted' && resolve()
        },
        () => {},
      )
      navigator.geolocation.getCurrentPosition(
        () => resolve(),
        (error) => (isAllowed(error) ? resolve() : reject(error)),
        // With a few milliseconds Chrome may give up before it tells that the customer has refused.
        { maximumAge: Number.POSITIVE_INFINITY, timeout: 8000 },
      )
    }),
}

async function openMedia(constraints: MediaStreamConstraints): Promise<void> {
  const stream = await navigator.mediaDevices.getUserMedia(constraints)
  for (const track of stream.getTracks()) track.stop()
}

const notificationStatus = { granted: 'granted', denied: 'blocked', default: 'denied' } as const

async function check(name: PermissionName): Promise<PermissionStatus> {
  // The customer picks each photo in the browser's own dialog, which needs no permission.
  if (name === 'photos') return 'granted'
  if (name === 'notifications') {
    return 'Notification' in window ? notificationStatus[Notification.permission] : 'unavailable'
  }
  const query = queries[name]
  if (!query) return 'unavailable'
  try {
    const { state } = await navigator.permissions.query({ name: query as globalThis.PermissionName })
    if (state === 'granted') return 'granted'
    return state === 'denied' ? 'blocked' : 'denied'
  } catch {
    // Some browsers can't be asked for a permission's state. They tell it only after a request.
    return 'denied'
  }
}

async function request(name: PermissionName): Promise<PermissionStatus> {
  const before = await check(name)
  if (before !== 'denied') return before
  if (name === 'notifications') return notificationStatus[await Notification.requestPermission()]
  try {
    await asks[name]?.()
    return 'granted'
  } catch (error) {
    // No camera, or a page that may not use it: nothing that the customer could allow.
    if (error instanceof DOMException && error.name === 'NotFoundError') return 'unavailable'
    const after = await check(name)
    return after === 'granted' ? 'denied' : after
  }
}

export const permissions: Permissions = {
  check,
  request,
  checkMultiple: (names) => forEach(names, check),
  requestMultiple: (names) => forEach(names, request),
  openSettings: async () => false,
}
