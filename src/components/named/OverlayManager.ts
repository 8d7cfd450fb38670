import type { ReactElement } from 'react'
import { stack } from '../overlay/layers'
import { overlays } from '../overlay/overlays'

const newestCalled = () => stack.open.filter((layer) => !layer.isHeld).at(-1)

/** The same without handles: `hide` closes the newest that was opened by a call. */
export const OverlayManager = {
  show(element: ReactElement) {
    overlays.open(element)
  },
  hide() {
    newestCalled()?.close()
  },
  isShowing: () => newestCalled() !== undefined,
}
