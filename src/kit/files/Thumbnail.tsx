import { observer } from 'mobx-react-lite'
import { type ImageStyle, type StyleProp, StyleSheet, Text, View } from 'react-native'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { transfers } from '@/common/files/transfers'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

interface ThumbnailProps {
  document: DocumentRecord
  /** Where the picture is read from: the phone's own file, or the stored one. */
  uriKey?: 'uri' | 'remoteUri'
  label: string
  style?: StyleProp<ImageStyle>
  onOpen: () => void
  onRetry: () => void
  onRemove: () => void
}

/** A picture of a form: to look at, to send again, to take away. */
export const Thumbnail = observer(function Thumbnail({
  document,
  uriKey = 'uri',
  label,
  style,
  ...on
}: ThumbnailProps) {
  const { remoteUri, isUploading } = document
  const hasFailed = isUploading === false && !remoteUri
  const isMoving = isUploading && !remoteUri
  return (
    <View>
      <Touchable
        accessibilityLabel={hasFailed ? `${label}, ${translate('documents_uploaded_failed')}` : label}
        onPress={hasFailed ? on.onRetry : on.onOpen}
      >
        <Picture source={{ uri: document[uriKey] }} contentFit="cover" style={[tile.picture, style]} />
        {isMoving && (
          <View style={styles.over}>
            <Spinner color={AppColors.white} />
            <Text style={styles.progress}>
              {Math.round((transfers.of(document.uri)?.progress ?? 0) * 100)}%
            </Text>
          </View>
        )}
        {hasFailed && (
          <View style={styles.over}>
            <Picture source={images.icon.retry} size={28} tintColor={AppColors.white} />
          </View>
        )}
      </Touchable>
      <ImageButton
        icon={images.icon.close_gw}
        accessibilityLabel={`${translate('lang_delete')} ${label}`}
        style={styles.remove}
        imageStyle={styles.removeIcon}
        onPress={on.onRemove}
      />
    </View>
  )
})

/** A picture, and the place to add one. */
export const tile = StyleSheet.create({
  picture: {
    width: 80,
    height: 80,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_4,
    borderWidth: 1,
    borderStyle: 'dashed',
    backgroundColor: AppColors.white,
    borderColor: AppColors.lineBlue,
  },
})

const styles = StyleSheet.create({
  over: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.modalBackdrop,
  },
  progress: { fontSize: AppDimens.font_size_small, color: AppColors.white },
  remove: { position: 'absolute', top: -8, right: -8 },
  removeIcon: { width: 22, height: 22, borderRadius: 11, backgroundColor: AppColors.white },
})
