import { useEffect, useRef } from 'react'
import type { OverlayHandle } from '@/components/overlay/overlays'

/** For pickers that a screen holds: one call opens or closes the sheet, and it goes with the screen. */
export function useToggledSheet() {
  const sheet = useRef<OverlayHandle>(undefined)
  useEffect(() => () => sheet.current?.close(), [])

  return (open: (closed: () => void) => OverlayHandle) => {
    if (sheet.current) return sheet.current.close()
    sheet.current = open(() => {
      sheet.current = undefined
    })
  }
}
