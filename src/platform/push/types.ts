export type PushMessage = { title?: string; body?: string; data: Record<string, string> }

/**
 * Push messaging. In the browser the local back-end stands in for the push service. It keeps what is sent while no
 * page is open.
 */
export type Push = {
  requestPermission(): Promise<'authorized' | 'provisional' | 'denied'>
  isRegistered(): boolean
  register(): Promise<void>
  unregister(): Promise<void>
  getToken(): Promise<string | null>
  deleteToken(): Promise<void>
  onTokenRefresh(listener: (token: string) => void): () => void
  onForegroundMessage(listener: (message: PushMessage) => void): () => void
  setBadge(count: number): Promise<void>
  getBadge(): Promise<number>
}

/**
 * To be called when the process starts: the phone starts one for a message that comes while the app is closed. The
 * listener also hears of messages that come while the app is open.
 */
export type OnBackgroundMessage = (listener: (data: Record<string, string>) => Promise<void>) => void
