import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { ImagePickerModal } from '@/components/media/ImagePickerModal'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { storePhoto } from '../storePhoto'

interface Props {
  defaultLogoUrl?: string
  onLogoChange: (address: string) => void
}

const SIDE = 540

/** The company's logo, and the way to another one. It is stored at once, and belongs to the company once that is saved. */
export const CompanyLogoUploader = observer(function CompanyLogoUploader({
  defaultLogoUrl,
  onLogoChange,
}: Props) {
  const enter = useEntered()
  return (
    <View style={styles.uploader}>
      <PlaceholderImage
        source={{ uri: defaultLogoUrl }}
        placeholder={images.icon.Company_Placeholder}
        style={styles.logo}
      />
      <ImagePickerModal
        multiple={false}
        cropping
        freeStyleCropEnabled={false}
        cropWidth={SIDE}
        cropHeight={SIDE}
        onCallback={async ({ source }) => {
          const address = source?.[0] && (await storePhoto(source[0]))
          if (!address) return
          enter()
          onLogoChange(address)
        }}
      >
        <TextButton buttonText={translate('Update_Company_Logo')} color={AppColors.baseColor} />
      </ImagePickerModal>
    </View>
  )
})

const styles = StyleSheet.create({
  uploader: { alignItems: 'center', gap: AppDimens.space_small, padding: AppDimens.margin },
  logo: { width: 92, height: 92, borderRadius: AppDimens.space_6, overflow: 'hidden' },
})
