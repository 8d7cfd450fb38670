/*
 * Opens the picture viewer in an overlay and returns the handle; the overlay hands in its own
 * close function, so callers cannot supply one.
 */
import { type OverlayHandle, overlays } from '../overlay/overlays'
import { ImageViewer, type ImageViewerProps } from './ImageViewer'

interface ViewerOptions extends Omit<ImageViewerProps, 'close'> {
  /** Whether the back key closes it too. */
  backCloses?: boolean
}

export const openImageViewer = ({ backCloses = true, ...viewer }: ViewerOptions): OverlayHandle =>
  overlays.open((close) => <ImageViewer {...viewer} close={close} />, {
    back: backCloses ? 'close' : 'ignore',
  })
