import { useEffect } from 'react'
import { generateID, STAGE } from '@/network/socket'
import { appState } from '@/platform/appState'
import { backgroundTimer } from '@/platform/backgroundTimer'
import { WSService } from '../socket/chatSocket'

/**
 * In ms. How long the chat stays connected in the background, for customers who only look something up in another app.
 */
const REST_AFTER = 10_000

function connect(): void {
  WSService.updateAuthentication()
  if (WSService.state !== 'connected') WSService.connect()
}

function rest(): void {
  if (WSService.state !== 'connected') return
  WSService.updateAuthentication(STAGE.FORCE_CONNECT)
  WSService.drop()
}

/** How many conversations are open, each over the one before. */
let openCount = 0

/** Keeps the line to the staff open for as long as the customer looks at a conversation. */
export function useChatLine(isConnected: boolean): void {
  useEffect(() => {
    connect()
    openCount += 1
    let timer: number | undefined
    const stopWaiting = () => timer !== undefined && backgroundTimer.clearTimeout(timer)
    const stop = appState.subscribe((state) => {
      stopWaiting()
      if (state === 'active') connect()
      else timer = backgroundTimer.setTimeout(rest, REST_AFTER)
    })
    return () => {
      stop()
      stopWaiting()
      openCount -= 1
      if (openCount === 0) WSService.logout(STAGE.FORCE_CONNECT)
    }
  }, [])

  useEffect(() => {
    if (isConnected) void WSService.sendWS({ id: generateID(WSService.clientID), type: 'remove_background' })
  }, [isConnected])
}
