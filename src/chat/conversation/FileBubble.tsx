import { observer } from 'mobx-react-lite'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FileUtils } from '@/common/files/FileUtils'
import { bytesToSize, getAttachmentIcon, getFileSuffix, getType } from '@/common/files/kinds'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { MESSAGE_MAX_WIDTH } from '../bubbleSizes'
import { MessageDirection, MessageStatus } from '../client/IMConstant'
import type { ChatMessage } from '../records'
import type { BubbleProps } from './MessageContent'

function openDocument({ body, direction }: ChatMessage) {
  const { displayName, remotePath, localPath } = body
  const suffix = getFileSuffix(displayName).toLowerCase()
  if (!getType(suffix)) {
    return Toast.info(translate('IM_MessageType_File_Open_Not_Supported'))
  }
  void FileUtils.loadLocalFileAndPreviewFile({
    documentName: displayName,
    documentUrl: remotePath,
    useDocumentName: true,
    type: suffix,
    allowsOverride: true,
    localPath,
    isReceivedMessage: direction === MessageDirection.receive,
  })
}

export const FileBubble = observer(function FileBubble({ message, isHistory, onLongPress }: BubbleProps) {
  const { displayName = '', fileLength } = message.body
  const hasFailed = message.status === MessageStatus.failed
  return (
    <Pressable
      accessibilityRole="button"
      style={[styles.box, isHistory && styles.history]}
      onPress={() => openDocument(message)}
      onLongPress={onLongPress}
    >
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={2} ellipsizeMode="middle">
          {displayName}
        </Text>
        <Text style={styles.size}>
          {fileLength ? bytesToSize(fileLength) : '0 KB'}
          {hasFailed && (
            <Text style={styles.failed}> · {translate('IM_MessageType_File_Upload_Failed')}</Text>
          )}
        </Text>
      </View>
      <Picture source={images.icon[getAttachmentIcon(displayName)]} size={MySize(42)} />
    </Pressable>
  )
})

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: MESSAGE_MAX_WIDTH,
    minHeight: MySize(72),
    padding: 12,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  history: { borderWidth: 1, borderColor: AppColors.background },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: AppDimens.font_size_middle, lineHeight: MySize(21), color: AppColors.textBlack },
  size: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  failed: { color: AppColors.red },
})
