import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { getFileSuffix } from '@/common/files/kinds'
import { transfers } from '@/common/files/transfers'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { FileRow } from '@/components/media/FileRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onBack, useRefresh } from '@/kit/page/useRefresh'
import type { TimelineUploads } from './TimelineUploads'

export interface AttachmentManagementParams {
  uploads: TimelineUploads
}

/** Files on their way to the timeline. It closes by itself, whatever becomes of them. */
export default observer(function AttachmentManagementScreen({
  navigation,
  route,
}: ScreenProps<AttachmentManagementParams>) {
  const { uploads } = route.params
  const { documents } = uploads.files
  const [isOver, setOver] = useState(false)
  useEffect(() => {
    void uploads.send().then(() => setOver(true))
    return () => {
      if (!uploads.hasFailed) uploads.clear()
    }
  }, [uploads])
  useEffect(() => {
    if (isOver && navigation.isFocused()) navigation.goBack()
  }, [isOver, navigation])
  // Something else was open when they arrived.
  useRefresh(() => isOver && navigation.goBack(), onBack(navigation))
  return (
    <RecordPage
      title={translate('ME_mybusiness_attachment_upload_commonheader_title')}
      navigation={navigation}
    >
      <Text style={styles.caption}>{translate('ME_mybusiness_attachment_upload_Processing_label')}</Text>
      <Section padded>
        {documents.map((file, index) => (
          <UploadRow
            key={file.uri}
            file={file}
            isLast={index === documents.length - 1}
            onCancel={() => uploads.files.removeDocument(index)}
          />
        ))}
      </Section>
    </RecordPage>
  )
})

interface UploadRowProps {
  file: DocumentRecord
  isLast: boolean
  onCancel(): void
}

const UploadRow = observer(function UploadRow({ file, isLast, onCancel }: UploadRowProps) {
  const { uri, name, type, size, remoteUri, isUploading } = file
  const hasFailed = !remoteUri && isUploading === false
  const status = remoteUri ? 'uploaded' : hasFailed ? 'failed' : 'processing'
  return (
    <FileRow
      name={name}
      kind={getFileSuffix(name) || type}
      size={size}
      status={`lang_attchment_${status}`}
      progress={remoteUri ? undefined : (transfers.of(uri)?.progress ?? 0)}
      isMoving={!remoteUri && !hasFailed}
      failed={hasFailed}
      isLast={isLast}
      onEnd={remoteUri ? undefined : onCancel}
    />
  )
})

const styles = StyleSheet.create({ caption: textSmallGrey })
