import { useEffect, useState } from 'react'

type Status = {
  text: string
  /** In ms. Without it the text stays until something else is said. */
  stays?: number
}

const CONNECTING: Status = { text: 'Đang kết nối' }
const CONNECTED: Status = { text: 'Đã kết nối', stays: 2500 }

/** What the chat says of its connection, each text in the place of the one before. */
export function useStatusText(isConnected: boolean, room: { id: string; topic: string } | undefined): string {
  const [status, setStatus] = useState(CONNECTING)
  const [told, setTold] = useState({ isConnected: false, room: room?.id })
  if (told.isConnected !== isConnected || told.room !== room?.id) {
    setTold({ isConnected, room: room?.id })
    if (told.isConnected !== isConnected) setStatus(isConnected ? CONNECTED : CONNECTING)
    else if (isConnected && room?.topic)
      setStatus({ text: `Ứng dụng đã kết nối với ${room.topic}`, stays: 3500 })
  }
  useEffect(() => {
    if (status.stays === undefined) return
    const timer = setTimeout(setStatus, status.stays, { text: '' })
    return () => clearTimeout(timer)
  }, [status])
  return status.text
}
