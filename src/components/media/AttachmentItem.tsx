import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { bytesToSize, getAttachmentIcon, getFileSuffix, isOfficeFileType } from '@/common/files'
import { browseAttachment } from '@/common/pages'
import { BrowseImages } from '@/core/feedback/imageViewer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ImageButton } from '../buttons/ImageButton'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture } from '../look/Picture'
import { type Attachment, type AttachmentUploader, isUnderWay } from './AttachmentUploader'

export interface AttachmentItemProps {
  item: Attachment
  index: number
  srcArr: AttachmentUploader
  isLastItem?: boolean
  disabled?: boolean
  onRemove?: (index: number, count: 1) => void
  navi?: Pick<ScreenNavigation, 'navigate'>
}

const nameOf = ({ filename, name }: Attachment) => filename || name
const kindOf = (item: Attachment) => getFileSuffix(nameOf(item)) || item.mime

function statusOf({ url, progress, isCanceled }: Attachment) {
  if (isCanceled) return 'filter_status_cancelled'
  if (progress === undefined) return url ? 'lang_attchment_uploaded' : 'lang_attchment_invaild_file'
  if (progress < 1) return 'lang_attchment_processing'
  return url ? 'lang_attchment_uploaded' : 'lang_attchment_failed'
}

function open(item: Attachment, all: Attachment[], navigation: AttachmentItemProps['navi']) {
  const type = kindOf(item)
  if (isOfficeFileType(type)) {
    const title = nameOf(item) || translate('lang_Attachment_label')
    return browseAttachment({ navigation, title, type, path: item.url ?? '' })
  }
  const pictures = all.filter((other) => other.url && !isOfficeFileType(kindOf(other)))
  BrowseImages(
    pictures.map(({ url }) => ({ url })),
    pictures.indexOf(item),
  )
}

/** A file with how far its upload has come. */
export const AttachmentItem = observer(function AttachmentItem({
  item,
  index,
  srcArr,
  isLastItem,
  disabled,
  onRemove,
  navi,
}: AttachmentItemProps) {
  const { size = 0, progress = 1, url } = item
  const isMoving = isUnderWay(item)
  const status = statusOf(item)
  const hasFailed = !url && !isMoving && !item.isCanceled

  return (
    <View style={[styles.row, !isLastItem && styles.line]}>
      <Touchable disabled={!url} style={styles.file} onPress={() => open(item, srcArr.list, navi)}>
        <Picture source={images.icon[getAttachmentIcon(kindOf(item))]} size={30} />
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={2}>
            {nameOf(item)}
          </Text>
          {isMoving && (
            <View style={styles.track}>
              <View style={[styles.done, { width: `${100 * progress}%` }]} />
            </View>
          )}
          <Text style={[styles.status, hasFailed && styles.failed]}>
            {size > 0 && `${bytesToSize(progress * size)} / ${bytesToSize(size)}  `}
            {translate(status)}
          </Text>
        </View>
      </Touchable>
      <ImageButton
        icon={isMoving ? images.icon.modal_close : images.icon.delete}
        accessibilityLabel={`${translate(isMoving ? 'lang_Cancel' : 'lang_delete')} ${nameOf(item)}`}
        disabled={disabled}
        disabledTouch={false}
        style={styles.end}
        onPress={() => {
          if (isMoving) return srcArr.cancel(item)
          srcArr.remove(item)
          onRemove?.(index, 1)
        }}
      />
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
