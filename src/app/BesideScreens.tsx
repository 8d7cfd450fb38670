/*
 * Starts the chat, the notifications, the recovery of photos and the loading of the language once,
 * when it is mounted, and draws the three layers that lie above the screens.
 */
import { useEffect } from 'react'
import { FeedbackLayer } from '@/components/feedback/FeedbackLayer'
import { ImageBrowserModal } from '@/components/media/ImageBrowserModal'
import { keepLostPhotos } from '@/components/media/keepLostPhotos'
import { HotUpdateDialog } from '@/components/updates/UpdateDialog'
import { loadLanguageFromStorageAndServer } from '@/i18n/languagePackage'
import { connectChat } from './connectChat'
import { initNotification } from './notifications'
import { watchTappedNotifications } from './pushHandOff'

/** What runs beside the screens, and what any part of the application can put above them. */
export default function BesideScreens() {
  useEffect(() => {
    // These two go on listening and hand back a function that ends it, which the cleanup calls.
    // The other three are started without waiting, and nothing here depends on their results.
    const stops = [connectChat(), watchTappedNotifications()]
    void initNotification()
    void keepLostPhotos()
    void loadLanguageFromStorageAndServer()
    return () => {
      for (const stop of stops) stop()
    }
  }, [])

  return (
    <>
      <HotUpdateDialog />
      <ImageBrowserModal />
      <FeedbackLayer />
    </>
  )
}
