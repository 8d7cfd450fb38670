import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { FieldRow } from '@/components/inputs/FieldRow'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import type { Attachment } from '@/components/named/AttachmentUploader'
import type { DocumentsField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { enabling, type FieldProps, isEnabled, keyOf, loadEnabling, rowOf, say, type Widget } from '../Widget'

/** Lives with the form, so that uploads go on while the field is not drawn. */
const filesKey = (field: DocumentsField) => `${keyOf(field)}_files`
const filesOf = (store: FormStore, field: DocumentsField) => store.get<DocumentsStore>(filesKey(field))

const asAttachment = ({ name, type, size, remoteUri, isUploading }: DocumentRecord): Attachment => ({
  fileName: name,
  name,
  type,
  size,
  url: remoteUri,
  progress: remoteUri || isUploading === false ? 1 : 0,
})

const asDocument = ({ fileName, name, type = '', size, url }: Attachment): DocumentRecord => ({
  uri: url ?? '',
  remoteUri: url ?? undefined,
  name: fileName ?? name ?? '',
  type,
  size,
})

function createFiles(store: FormStore, field: DocumentsField) {
  const { types, maxFiles = 1 } = field
  const several = maxFiles > 1
  const files = new DocumentsStore({
    documentTypes: types,
    maxAllImages: maxFiles,
    maxImages: maxFiles,
    multipleDocuments: several,
    changeClearDocuments: several,
  })
  store.set(filesKey(field), files)
  reaction(
    () => files.documents.map(asAttachment),
    (attachments) => {
      // The form may have been emptied meanwhile.
      if (filesOf(store, field) === files) store.set(keyOf(field), attachments)
    },
  )
}

export const Documents: Widget<DocumentsField> = {
  create(store, field) {
    store.create({ [keyOf(field)]: [], ...enabling(field) })
    if (!filesOf(store, field)) createFiles(store, field)
  },
  load(store, field) {
    loadEnabling(store, field)
    const files = filesOf(store, field)
    if (files && Array.isArray(field.defValue)) files.documents = field.defValue.map(asDocument)
  },
  View: observer(function Documents({ field, store }: FieldProps<DocumentsField>) {
    const files = filesOf(store, field)
    return (
      <View>
        <FieldRow {...rowOf({ field, store })} placeholder={undefined} frame="none" />
        {files && (
          <DocumentUploadSection
            documentObservable={files}
            uploadBtnText={say(field.btnTitle)}
            filesOnly
            disabled={!isEnabled(store, field)}
          />
        )}
      </View>
    )
  }),
}
