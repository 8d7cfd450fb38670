import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type Attachment, asAttachment, asDocument } from '@/common/files/attachments'
import { type DocumentOptions, DocumentsStore } from '@/common/files/DocumentsStore'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { PHOTOS } from '@/components/named/AttachmentUploadList'
import { translate } from '@/i18n/translate'
import type { DocumentsField, FilesField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { enabling, type FieldProps, keyOf, loadEnabling, rowOf, say, type Widget } from '../Widget'

type AnyFiles = FilesField | DocumentsField

/** Lives with the form, so that uploads go on while the field is not drawn. */
const filesKey = (field: AnyFiles) => `${keyOf(field)}_files`
export const filesOf = (store: FormStore, field: AnyFiles) => store.get<DocumentsStore>(filesKey(field))

const holdsDocuments = (field: AnyFiles): field is DocumentsField => field.component === 'Documents'

function optionsOf(field: AnyFiles): DocumentOptions {
  if (!holdsDocuments(field)) return PHOTOS
  const { types, maxFiles = 1 } = field
  const several = maxFiles > 1
  return {
    documentTypes: types,
    maxAllImages: maxFiles,
    maxImages: maxFiles,
    multipleDocuments: several,
    changeClearDocuments: several,
  }
}

function createFiles(store: FormStore, field: AnyFiles) {
  const files = new DocumentsStore(optionsOf(field), '', holdsDocuments(field))
  files.follow((store.get<Attachment[]>(keyOf(field)) ?? []).map(asDocument))
  store.set(filesKey(field), files)
  reaction(
    () => files.documents.map(asAttachment),
    (attachments) => {
      // The form may have been emptied meanwhile.
      if (filesOf(store, field) === files) store.set(keyOf(field), attachments)
    },
  )
}

/** Photos, or documents of the phone. */
export const Documents: Widget<AnyFiles> = {
  create(store, field) {
    const { defValue, initDefValue } = field
    const start = initDefValue && Array.isArray(defValue) ? defValue : []
    store.create({ [keyOf(field)]: start, ...enabling(field) })
    if (!filesOf(store, field)) createFiles(store, field)
  },
  load(store, field) {
    loadEnabling(store, field)
    const files = filesOf(store, field)
    if (!files || !Array.isArray(field.defValue)) return
    files.follow(field.defValue.map(asDocument))
    // Whoever fills a whole form in one action has the reaction above begin after that: it sees no change.
    store.set(keyOf(field), files.documents.map(asAttachment))
  },
  View: observer(function Documents({ field, store }: FieldProps<AnyFiles>) {
    const files = filesOf(store, field)
    const { label, required, disabled, error } = rowOf({ field, store })
    if (!files) return null
    return (
      <DocumentUploadSection
        documentObservable={files}
        headerTitleText={label}
        required={required}
        error={error}
        hint={holdsDocuments(field) ? undefined : translate('createrfq_attachments_supported')}
        uploadBtnText={say(field.btnTitle)}
        filesOnly={holdsDocuments(field)}
        disabled={disabled}
      />
    )
  }),
}
