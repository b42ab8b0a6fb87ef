import { useState } from 'react'
import { Button } from '@/components/buttons/Button'
import type { GalleryExample } from '@/components/gallery/types'
import { ModalLogger } from './ModalLogger'

function Example() {
  const [visible, setVisible] = useState(false)
  const toggle = () => setVisible(!visible)
  return (
    <>
      <Button onPress={toggle}>Log API</Button>
      <ModalLogger visible={visible} onPressCloseLogger={toggle} />
    </>
  )
}

export default [{ name: 'Request log', Example }] satisfies GalleryExample[]
