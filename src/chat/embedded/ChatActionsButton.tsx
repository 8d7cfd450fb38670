/*
 * Shows a button that opens the photo picker and passes what is picked to the caller, one photo at
 * a time. The picker wraps the button, takes up to six photos at once and is given 1080 as the
 * limit for their longer side.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { ImagePickerModal } from '@/components/media/ImagePickerModal'
import { translate } from '@/i18n/translate'
import type { PickedMedia } from '@/platform/chatMedia'

/** Wide enough for a phone, and quick over a ship's link. */
const LONGEST_SIDE = 1080

interface ChatActionsButtonProps {
  /** Gets each photo by itself. */
  onSend?: (photo: PickedMedia) => void
  /**
   * Takes the place of the plus sign, which is drawn when this is left out or gives nothing.
   */
  icon?: () => ReactElement
  containerStyle?: StyleProp<ViewStyle>
}

/** Offers the camera and the photo library. */
export const ChatActionsButton = observer(function ChatActionsButton({
  onSend,
  icon,
  containerStyle,
}: ChatActionsButtonProps) {
  return (
    <ImagePickerModal
      maxFiles={6}
      multiple
      forChat
      freeStyleCropEnabled={false}
      maxSide={LONGEST_SIDE}
      onCallback={({ source = [] }) => {
        // The receiver expects filename instead of name: { name: 'a.jpg', width: 40 } goes out as
        // { width: 40, filename: 'a.jpg' }. Without a source nothing is sent.
        for (const { name: filename, ...photo } of source) onSend?.({ ...photo, filename })
      }}
    >
      <Touchable accessibilityLabel={translate('IM_Photo')} style={[styles.button, containerStyle]}>
        {icon?.() ?? <Picture source={images.icon.plus} size={20} tintColor={AppColors.baseColor} />}
      </Touchable>
    </ImagePickerModal>
  )
})

const styles = StyleSheet.create({
  button: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
