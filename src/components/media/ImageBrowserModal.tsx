/*
 * Connects the shared `imageViewer` store with the viewer on an overlay. Pictures, index and title
 * come from the store, page turns go back through `onImageChange`, and both the overlay and the
 * viewer close by `reset`.
 */
import { observer } from 'mobx-react-lite'
import { imageViewer } from '@/core/feedback/imageViewer'
import { Overlay } from '../overlay/overlays'
import { ImageViewer } from './ImageViewer'

/** Draws what `BrowseImages` opens. The root component holds the only one. */
export const ImageBrowserModal = observer(function ImageBrowserModal() {
  const { images, index, title, enableSave, isShow, onImageChange, reset } = imageViewer
  return (
    <Overlay visible={isShow} ofTopScreen onClose={reset}>
      <ImageViewer
        images={images}
        index={index}
        title={title}
        save={enableSave}
        onIndex={onImageChange}
        close={reset}
      />
    </Overlay>
  )
})
