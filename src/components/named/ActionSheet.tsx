/*
 * Lets a parent open a choice through a ref, although the component itself draws nothing. Calling
 * show passes the current props to openChoice, waits for the answer and reports the position.
 */
import { type Ref, useImperativeHandle } from 'react'
import type { PictureSource } from '@/components/look/Picture'
import { openChoice } from '../overlay/openChoice'

export interface ActionSheetHandle {
  show(): void
}

export interface ActionSheetProps {
  ref?: Ref<ActionSheetHandle>
  options?: string[]
  optionsIcon?: PictureSource[]
  title?: string
  message?: string
  cancelButtonIndex?: number
  destructiveButtonIndex?: number
  /** The position pressed, that of the cancel option too. */
  onPress?: (index: number) => void
}

/** Options that a screen opens by reference. New code uses `openChoice`. */
export function ActionSheet({
  ref,
  options = [],
  optionsIcon,
  title,
  message,
  cancelButtonIndex,
  destructiveButtonIndex,
  onPress,
}: ActionSheetProps) {
  // Without a dependency list the handle is made anew after every render, so show reads the latest
  // options.
  useImperativeHandle(ref, () => ({
    async show() {
      const index = await openChoice({
        options,
        icons: optionsIcon,
        title,
        message,
        cancel: cancelButtonIndex,
        destructive: destructiveButtonIndex,
      })
      // Position 0 is a valid answer, so only undefined counts as no choice.
      if (index !== undefined) onPress?.(index)
    },
  }))
  return null
}
