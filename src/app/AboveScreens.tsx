import { FeedbackLayer } from '@/components/feedback/FeedbackLayer'
import { ImageBrowserModal } from '@/components/media/ImageBrowserModal'
import { HotUpdateDialog } from '@/components/updates/UpdateDialog'

/** What any part of the application can put above the screens. */
export default function AboveScreens() {
  return (
    <>
      <HotUpdateDialog />
      <ImageBrowserModal />
      <FeedbackLayer />
    </>
  )
}
