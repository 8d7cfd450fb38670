import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { bytesToSize, getAttachmentIcon } from '@/common/files/kinds'
import { translate } from '@/i18n/translate'
import { ImageButton } from '../buttons/ImageButton'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture } from '../look/Picture'

export interface FileRowProps {
  name?: string
  /** A suffix or MIME type. */
  kind?: string
  size?: number
  /** The key of what has become of the file. */
  status: string
  /** How much of it has been sent, from 0 to 1. */
  progress?: number
  isMoving?: boolean
  /** The file did not arrive. */
  failed?: boolean
  isLast?: boolean
  disabled?: boolean
  onOpen?: () => void
  /** Sends a failed file again. */
  onRetry?: () => void
  /** Cancels a file that is on its way, and takes any other off the list. Without it, the file stays. */
  onEnd?: () => void
}

/** A file of a form, and how far it has come. */
export const FileRow = observer(function FileRow({ name = '', size = 0, progress, ...file }: FileRowProps) {
  const { isMoving } = file
  const retry = file.failed && !file.disabled ? file.onRetry : undefined
  const press = retry ?? file.onOpen
  const sent = progress === undefined ? '' : `${bytesToSize(progress * size)} / `
  return (
    <View style={[styles.row, !file.isLast && styles.line]}>
      <Touchable disabled={!press} style={styles.file} onPress={press}>
        <Picture source={images.icon[getAttachmentIcon(file.kind)]} size={30} />
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={2}>
            {name}
          </Text>
          {isMoving && (
            <View style={styles.track}>
              <View style={[styles.done, { width: `${100 * (progress ?? 0)}%` }]} />
            </View>
          )}
          <Text style={[styles.status, file.failed && styles.failed]}>
            {size > 0 && `${sent}${bytesToSize(size)}  `}
            {translate(file.status)}
          </Text>
        </View>
        {retry && <Picture source={images.icon.retry} size={20} />}
      </Touchable>
      {file.onEnd && (
        <ImageButton
          icon={isMoving ? images.icon.modal_close : images.icon.delete}
          accessibilityLabel={`${translate(isMoving ? 'lang_Cancel' : 'lang_delete')} ${name}`}
          disabled={file.disabled}
          disabledTouch={false}
          style={styles.end}
          onPress={file.onEnd}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { borderBottomWidth: AppDimens.line, borderBottomColor: AppColors.line },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingVertical: 8 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: AppDimens.font_size_normal, color: AppColors.textBlack },
  track: { height: 3, borderRadius: 1.5, backgroundColor: AppColors.line, overflow: 'hidden' },
  done: { height: 3, backgroundColor: AppColors.baseColor },
  status: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  failed: { color: AppColors.errorText },
  end: { width: 44, height: 44, marginRight: -10 },
})
