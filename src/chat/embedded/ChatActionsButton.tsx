import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { ImageUploadUtils } from '@/common/files/ImageUploadUtils'
import type { Picture as PickedPicture } from '@/common/files/picking'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { ImagePickerModal } from '@/components/media/ImagePickerModal'
import { Toast } from '@/core/feedback/Toast'
import { UPLOAD_FOLDER_IM } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { type CardChatMessage, CardMessageType } from './cardMessages'

export type NewMessage = Pick<CardChatMessage, 'type' | 'subType' | 'msgDetail'>

interface ChatActionsButtonProps {
  onSend?: (message: NewMessage) => void
  icon?: () => ReactElement
  containerStyle?: StyleProp<ViewStyle>
}

/** Sends photos, each as a message of its own as soon as it is stored. */
export const ChatActionsButton = observer(function ChatActionsButton({
  onSend,
  icon,
  containerStyle,
}: ChatActionsButtonProps) {
  const send = (source: PickedPicture[]) => {
    Toast.loading(translate('lang_loading_s'))
    ImageUploadUtils.asyncUpload({
      images: source,
      folder: UPLOAD_FOLDER_IM,
      onCallback({ url }) {
        if (url) onSend?.({ type: CardMessageType.image, subType: 0, msgDetail: url })
        Toast.hide()
      },
    })
  }
  return (
    <ImagePickerModal
      maxFiles={6}
      multiple
      freeStyleCropEnabled={false}
      onCallback={({ source }) => source && send(source)}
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
