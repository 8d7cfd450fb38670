import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import type { DocumentsStore, ServiceDocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { getFileSuffix } from '@/common/files/kinds'
import { transfers } from '@/common/files/transfers'
import { browseAttachment } from '@/common/pages'
import { translate } from '@/i18n/translate'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { openChoice } from '../overlay/openChoice'
import { AddFileButton } from './AddFileButton'
import { FileRow } from './FileRow'

export interface DocumentUploadSectionProps {
  documentObservable: DocumentsStore | ServiceDocumentsStore
  headerTitleText?: string
  uploadBtnText: string
  /** Takes no photos: the button leads to the phone's files. */
  filesOnly?: boolean
  disabled?: boolean
}

export interface PickOptions {
  /** Most photos of this pick. */
  maxImages?: number
  /** What the user should know of the files. */
  message?: string
  photosOnly?: boolean
}

/** Offers the camera, the photo library and the phone's files. */
export async function pickInto(
  documents: DocumentUploadSectionProps['documentObservable'],
  { maxImages, message, photosOnly }: PickOptions = {},
) {
  const picks = [
    { text: 'lang_TakePhoto', icon: images.icon.camera, pick: documents.takePhotoAndUpload },
    {
      text: 'lang_SelectFromLibrary',
      icon: images.im.im_button_photo(),
      pick: () => documents.pickPhotosAndUpload({ maxImages }),
    },
    ...(documents.enablePickingDocuments && !photosOnly
      ? [{ text: 'IM_Files', icon: images.im.im_button_files(), pick: documents.pickAndUploadDocuments }]
      : []),
  ]
  const picked = await openChoice({
    options: [...picks.map(({ text }) => translate(text)), translate('lang_Cancelled')],
    icons: picks.map(({ icon }) => icon),
    cancel: picks.length,
    message,
  })
  await picks[picked ?? -1]?.pick()
}

/** The files of a documents store, with a button that adds more. They upload at once. */
export const DocumentUploadSection = observer(function DocumentUploadSection({
  documentObservable: store,
  headerTitleText,
  uploadBtnText,
  filesOnly,
  disabled,
}: DocumentUploadSectionProps) {
  const add = () => void (filesOnly ? store.pickAndUploadDocuments() : pickInto(store))
  return (
    <View style={styles.section}>
      {headerTitleText ? <Text style={styles.title}>{headerTitleText}</Text> : null}
      {store.documents.map(
        (document, index) =>
          document.deleted !== 1 && (
            <DocumentRow
              key={document.uri}
              document={document}
              isLast={index === store.documents.length - 1}
              disabled={disabled}
              onRetry={() => void store.retryUploadDocument(document.uri)}
              onRemove={() => store.removeDocument(index)}
            />
          ),
      )}
      <AddFileButton title={uploadBtnText} disabled={disabled} onPress={add} />
    </View>
  )
})

function statusOf({ remoteUri, isUploading }: DocumentRecord) {
  if (remoteUri) return 'lang_attchment_uploaded'
  return isUploading === false ? 'lang_attchment_failed' : 'lang_attchment_processing'
}

interface DocumentRowProps {
  document: DocumentRecord
  isLast: boolean
  disabled?: boolean
  onRetry: () => void
  onRemove: () => void
}

const DocumentRow = observer(function DocumentRow({ document, onRemove, ...row }: DocumentRowProps) {
  const { uri, name, size, isUploading, remoteUri } = document
  const type = getFileSuffix(name) || document.type
  const isMoving = !remoteUri && isUploading !== false
  const open = () =>
    browseAttachment({ title: name, type, path: remoteUri, images: [{ type, path: remoteUri }] })
  return (
    <FileRow
      {...row}
      name={name}
      kind={type}
      size={size}
      status={statusOf(document)}
      progress={isMoving ? (transfers.of(uri)?.progress ?? 0) : undefined}
      isMoving={isMoving}
      failed={!remoteUri && !isMoving}
      onOpen={remoteUri ? open : undefined}
      onEnd={onRemove}
    />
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
})
