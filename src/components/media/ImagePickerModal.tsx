import { Children, cloneElement, type ReactElement, useEffect, useState } from 'react'
import { type Picture, type PictureOptions, pickPictures } from '@/common/files/picking'
import { translate } from '@/i18n/translate'
import { images } from '../look/images'
import type { PictureSource } from '../look/Picture'
import { openChoice } from '../overlay/openChoice'

type Pressable = ReactElement<{ onPress?: (...event: unknown[]) => void }>

export interface ImagePickerModalProps extends PictureOptions {
  children: Pressable | Pressable[]
  /** Opens the choice at once. */
  visible?: boolean
  title?: string
  /** Further entries, which `onPress` answers, and their icons. */
  options?: string[]
  optionsIcon?: PictureSource[]
  cancelButtonIndex?: number
  destructiveButtonIndex?: number
  onPress?: (text: string, index: number) => void
  /** The pictures, or why there are none. The user has been told, except after a cancel. */
  onCallback?: (
    result: { source: Picture[]; error?: undefined } | { source?: undefined; error: Error },
  ) => void
}

/** Makes its children offer the camera and the photo library when they are pressed. */
export function ImagePickerModal({
  children,
  visible,
  title,
  options = [],
  optionsIcon = [],
  cancelButtonIndex,
  destructiveButtonIndex,
  onPress,
  onCallback,
  ...limits
}: ImagePickerModalProps) {
  const [opensAtOnce] = useState(visible)

  const offer = async () => {
    const texts = [
      translate('lang_TakePhoto'),
      translate('lang_SelectFromLibrary'),
      ...options,
      translate('lang_Cancelled'),
    ]
    const cancel = cancelButtonIndex ?? texts.length - 1
    const index = await openChoice({
      title,
      options: texts,
      icons: [images.icon.camera, images.im.im_button_photo(), ...optionsIcon],
      cancel,
      destructive: destructiveButtonIndex,
    })
    if (index === undefined || index === cancel) return
    if (index > 1) return onPress?.(texts[index] ?? '', index)
    try {
      const source = await pickPictures(index === 0 ? 'camera' : 'library', limits)
      if (source) onCallback?.({ source })
    } catch (error) {
      onCallback?.({ error: error as Error })
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when it first shows
  useEffect(() => {
    if (opensAtOnce) offer()
  }, [])

  return Children.map(children, (child) =>
    cloneElement(child, {
      onPress(...event) {
        child.props.onPress?.(...event)
        offer()
      },
    }),
  )
}
