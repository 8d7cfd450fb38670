/*
 * Shows one file of an uploader as a row and ties the row's buttons to that uploader. Name, kind
 * and status are derived from the attachment at each render, and since the component observes it,
 * progress made by the uploader redraws the row.
 */
import { observer } from 'mobx-react-lite'
import { getFileSuffix, isOfficeFileType } from '@/common/files/kinds'
import { browseAttachment } from '@/common/pages'
import { BrowseImages } from '@/core/feedback/imageViewer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { FileRow } from '../media/FileRow'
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

/**
 * Cancelling leaves progress where it stood, so that case must come first. Without progress the
 * file was not picked here, and its address alone decides. Progress 0.4 means processing; 1
 * without an address means failed.
 */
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
  // Whatever is stored and no office file counts as a picture. The position is sought in this
  // filtered list: with an office file before pictures a and b, opening b starts at 1. The search
  // goes by identity, so item must be an object of the uploader's own list.
  const pictures = all.filter((other) => other.url && !isOfficeFileType(kindOf(other)))
  BrowseImages(
    pictures.map(({ url }) => ({ url })),
    pictures.indexOf(item),
  )
}

/** An attachment of an uploader, which can be opened once it is stored. */
export const AttachmentItem = observer(function AttachmentItem({
  item,
  index,
  srcArr,
  isLastItem,
  disabled,
  onRemove,
  navi,
}: AttachmentItemProps) {
  // Decides what the end button does: it cancels a running upload, and the cancelled row stays
  // until a second press removes it.
  const isMoving = isUnderWay(item)
  const remove = () => {
    // The uploader's onEnd is not called for a removal, so the parent learns of it through
    // onRemove, with the position the row had before.
    srcArr.remove(item)
    onRemove?.(index, 1)
  }
  return (
    <FileRow
      name={nameOf(item)}
      kind={kindOf(item)}
      size={item.size}
      status={statusOf(item)}
      progress={item.progress ?? 1}
      isMoving={isMoving}
      failed={!item.url && !isMoving && !item.isCanceled}
      isLast={isLastItem}
      disabled={disabled}
      onOpen={item.url ? () => open(item, srcArr.list, navi) : undefined}
      onRetry={item.path ? () => srcArr.retry(item) : undefined}
      onEnd={isMoving ? () => srcArr.cancel(item) : remove}
    />
  )
})
