import { observer } from 'mobx-react-lite'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'
import type { BubbleProps } from './MessageContent'
import { ownFile } from './mediaAddresses'
import { Thumbnail } from './Thumbnail'

export const ImageBubble = observer(function ImageBubble(props: BubbleProps) {
  const { message, canSave = true } = props
  const { body } = message
  const own = ownFile(message)
  return (
    <Thumbnail
      {...props}
      address={own ?? (body.thumbnailRemotePath || body.remotePath)}
      label={translate('IM_MessageType_Photo')}
      onPress={() => BrowseImages([{ url: own ?? body.remotePath }], 0, { enableSave: canSave })}
    />
  )
})
