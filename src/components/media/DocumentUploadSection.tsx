import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { bytesToSize, getAttachmentIcon, getFileSuffix } from '@/common/files'
import type { DocumentsStore, ServiceDocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { translate } from '@/i18n/translate'
import { ImageButton } from '../buttons/ImageButton'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture } from '../look/Picture'
import { openChoice } from '../overlay/openChoice'

export interface DocumentUploadSectionProps {
  documentObservable: DocumentsStore | ServiceDocumentsStore
  headerTitleText?: string
  uploadBtnText: string
}

/** Offers the camera, the photo library and the phone's files. */
async function pickInto(documents: DocumentUploadSectionProps['documentObservable']) {
  const picks = [
    { text: 'lang_TakePhoto', icon: images.icon.camera, pick: documents.takePhotoAndUpload },
    {
      text: 'lang_SelectFromLibrary',
      icon: images.im.im_button_photo(),
      pick: () => documents.pickPhotosAndUpload(),
    },
    ...(documents.enablePickingDocuments
      ? [{ text: 'IM_Files', icon: images.im.im_button_files(), pick: documents.pickAndUploadDocuments }]
      : []),
  ]
  const picked = await openChoice({
    options: [...picks.map(({ text }) => translate(text)), translate('lang_Cancelled')],
    icons: picks.map(({ icon }) => icon),
    cancel: picks.length,
  })
  await picks[picked ?? -1]?.pick()
}

/** The files of a documents store, with a button that adds more. They upload at once. */
export const DocumentUploadSection = observer(function DocumentUploadSection({
  documentObservable: store,
  headerTitleText,
  uploadBtnText,
}: DocumentUploadSectionProps) {
  return (
    <View style={styles.section}>
      {headerTitleText ? <Text style={styles.title}>{headerTitleText}</Text> : null}
      {store.documents.map(
        (document, index) =>
          document.deleted !== 1 && (
            <DocumentRow
              key={document.uri}
              document={document}
              onRetry={() => void store.retryUploadDocument(document.uri)}
              onRemove={() => store.removeDocument(index)}
            />
          ),
      )}
      <Touchable style={styles.add} onPress={() => void pickInto(store)}>
        <Picture source={images.icon.addattachement} size={20} />
        <Text style={styles.addText}>{uploadBtnText}</Text>
      </Touchable>
    </View>
  )
})

interface DocumentRowProps {
  document: DocumentRecord
  onRetry: () => void
  onRemove: () => void
}

const DocumentRow = observer(function DocumentRow({ document, onRetry, onRemove }: DocumentRowProps) {
  const { name, type, size, isUploading, remoteUri } = document
  const hasFailed = !remoteUri && isUploading === false
  const status = remoteUri
    ? 'lang_attchment_uploaded'
    : hasFailed
      ? 'lang_attchment_failed'
      : 'lang_attchment_processing'
  return (
    <View style={styles.row}>
      <Touchable disabled={!hasFailed} style={styles.file} onPress={onRetry}>
        <Picture source={images.icon[getAttachmentIcon(getFileSuffix(name) || type)]} size={30} />
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={2}>
            {name}
          </Text>
          <Text style={[styles.status, hasFailed && styles.failed]}>
            {size ? `${bytesToSize(size)}  ` : ''}
            {translate(status)}
          </Text>
        </View>
        {hasFailed && <Picture source={images.icon.retry} size={20} />}
      </Touchable>
      <ImageButton
        icon={images.icon.delete}
        accessibilityLabel={`${translate('lang_delete')} ${name}`}
        style={styles.end}
        onPress={onRemove}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  section: { padding: AppDimens.space, backgroundColor: AppColors.white },
  title: {
    marginBottom: AppDimens.space_min,
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingVertical: 8 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: AppDimens.font_size_normal, color: AppColors.textBlack },
  status: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  failed: { color: AppColors.errorText },
  end: { width: 44, height: 44, marginRight: -10 },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: AppColors.baseColor,
    borderRadius: AppDimens.space_min,
  },
  addText: { flexShrink: 1, fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
})
