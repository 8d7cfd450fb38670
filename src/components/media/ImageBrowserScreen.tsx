import { useEffect } from 'react'
import { BrowseImages } from '@/core/feedback/imageViewer'
import type { ScreenProps } from '@/core/navigation/NavigationService'

export interface ImageBrowserParams {
  images?: unknown[]
  index?: number
  enableSave?: boolean
  title?: string
}

/** For whoever opens the image viewer by its route: it stands above the screens, so this one leaves again. */
export default function ImageBrowserScreen({
  navigation,
  route,
}: ScreenProps<ImageBrowserParams | undefined>) {
  const { images = [], index, enableSave, title } = route.params ?? {}
  // biome-ignore lint/correctness/useExhaustiveDependencies: opens once
  useEffect(() => {
    BrowseImages(images, index, { enableSave: enableSave === true, title })
    navigation.goBack()
  }, [])
  return null
}
