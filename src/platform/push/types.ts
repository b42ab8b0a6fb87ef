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
