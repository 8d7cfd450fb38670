import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { type Attachment, AttachmentUploader } from '@/components/named/AttachmentUploader'
import {
  AttachmentUploadList,
  type AttachmentUploadListHandle,
} from '@/components/named/AttachmentUploadList'
import type { FilesField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { enabling, type FieldProps, isEnabled, keyOf, loadEnabling, rowOf, say, type Widget } from '../Widget'

/** They live with the form, and their uploads go on while the field is not drawn. */
interface FieldFiles extends AttachmentUploadListHandle {
  uploader: AttachmentUploader
}

/** Others reach the files through this key. A form has one `AttachmentsList` at most. */
const refKey = (field: FilesField) =>
  field.component === 'AttachmentsList' ? 'refAttachments' : `${keyOf(field)}refAttachments`

const filesOf = (store: FormStore, field: FilesField) => store.get<FieldFiles>(refKey(field))

export const AttachmentsList: Widget<FilesField> = {
  create(store, field) {
    const { defValue, initDefValue } = field
    const key = keyOf(field)
    store.create({ [key]: initDefValue && Array.isArray(defValue) ? defValue : [], ...enabling(field) })
    if (filesOf(store, field)) return
    const uploader = new AttachmentUploader()
    uploader.replace(store.get<Attachment[]>(key) ?? [])
    store.set(refKey(field), { uploader, updateList: uploader.replace })
    reaction(
      () => uploader.list.map((row) => ({ ...row })),
      (rows) => {
        // The form may have been emptied meanwhile.
        if (filesOf(store, field)?.uploader === uploader) store.set(key, rows)
      },
    )
  },
  load(store, field) {
    loadEnabling(store, field)
    if (Array.isArray(field.defValue)) filesOf(store, field)?.updateList(field.defValue)
  },
  View: observer(function AttachmentsView({ field, store, navi }: FieldProps<FilesField>) {
    return (
      <View style={styles.field}>
        <FieldRow {...rowOf({ field, store })} placeholder={undefined} frame="none" style={styles.heading} />
        <AttachmentUploadList
          navi={navi}
          enable={isEnabled(store, field)}
          btnTitle={say(field.btnTitle)}
          dashStyle
          uploader={filesOf(store, field)?.uploader}
        />
      </View>
    )
  }),
}

export { AttachmentsList as NewAttachmentsList }

const styles = StyleSheet.create({
  field: {
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  // Stands in the margin of the list.
  heading: { zIndex: 1, marginBottom: -AppDimens.space, backgroundColor: AppColors.transparent },
})
