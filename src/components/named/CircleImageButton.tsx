import { ClickUtil } from '@/common/ClickUtil'
import { ImageButton, type ImageButtonProps } from '../buttons/ImageButton'
import type { PictureSource } from '../look/Picture'

export interface CircleImageButtonProps extends Omit<ImageButtonProps, 'icon' | 'onPress' | 'disabledTouch'> {
  source: PictureSource
  onPress: () => void
  /** How long no guarded button takes another press, in milliseconds. */
  onPressWithSecond?: number
}

/** A picture that does not take a hasty second press. */
export const CircleImageButton = ({
  source,
  onPress,
  onPressWithSecond,
  ...rest
}: CircleImageButtonProps) => (
  <ImageButton
    {...rest}
    icon={source}
    disabledTouch={false}
    onPress={() => ClickUtil(onPress, onPressWithSecond)}
  />
)
