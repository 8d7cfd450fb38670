import { type ReactNode, useEffect, useState } from 'react'
import { StorageManager } from '@/core/storage/StorageManager'
import { Overlay } from './overlays'

interface Props {
  /** Under which the phone remembers that it was shown. */
  name: string
  children(close: () => void): ReactNode
}

/** Explains the screen that it belongs to, until it has been closed once on this phone. */
export function FirstTimeOverlay({ name, children }: Props) {
  const [isOpen, setOpen] = useState(false)
  useEffect(() => {
    let isThere = true
    void StorageManager.awaitLoad(name).then((wasShown) => isThere && setOpen(!wasShown))
    return () => {
      isThere = false
    }
  }, [name])

  const close = () => {
    void StorageManager.save(name, true)
    setOpen(false)
  }
  return (
    <Overlay visible={isOpen} onClose={close}>
      {children(close)}
    </Overlay>
  )
}
