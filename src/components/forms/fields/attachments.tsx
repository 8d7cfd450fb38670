import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { Attachment } from '@/components/media/AttachmentUploader'
import {
  AttachmentUploadList,
  type AttachmentUploadListHandle,
} from '@/components/media/AttachmentUploadList'
import type { FieldConfig } from '../FieldConfig'
import { enabling, type FieldProps, isEnabled, keyOf, loadEnabling, rowOf, say, type Widget } from '../Widget'

/** Files that were put in, not picked: the list of the view follows them. */
const loadedKey = (field: FieldConfig) => `${keyOf(field)}_loaded`

const AttachmentsView = observer(function AttachmentsView({ field, store, navi }: FieldProps) {
  const list = useRef<AttachmentUploadListHandle>(null)
  const [start] = useState(() => store.get<Attachment[]>(keyOf(field)))
  useEffect(
    () =>
      reaction(
        () => store.get<Attachment[]>(loadedKey(field)),
        (files = []) => list.current?.updateList(files),
      ),
    [store, field],
  )
  return (
    <View style={styles.field}>
      <FieldRow {...rowOf({ field, store })} placeholder={undefined} frame="none" style={styles.heading} />
      <AttachmentUploadList
        ref={list}
        navi={navi}
        enable={isEnabled(store, field)}
        btnTitle={say(field.btnTitle)}
        dashStyle
        defValue={start}
        onRows={(rows) => store.set(keyOf(field), rows)}
      />
    </View>
  )
})

/** Others reach the list of files through the key that `refKey` names. */
const attachments = (refKey: (field: FieldConfig) => string): Widget => ({
  create(store, field) {
    const { defValue, initDefValue } = field
    const updateList = (files: Attachment[]) => {
      store.set(keyOf(field), files)
      store.set(loadedKey(field), files)
    }
    store.create({
      [keyOf(field)]: initDefValue && Array.isArray(defValue) ? defValue : [],
      [refKey(field)]: { updateList },
      ...enabling(field),
    })
  },
  load(store, field) {
    loadEnabling(store, field)
    const list = store.get<AttachmentUploadListHandle>(refKey(field))
    if (Array.isArray(field.defValue)) list?.updateList(field.defValue)
  },
  View: AttachmentsView,
})

/** A form has one of these at most; further ones are `NewAttachmentsList`. */
export const AttachmentsList = attachments(() => 'refAttachments')
export const NewAttachmentsList = attachments((field) => `${keyOf(field)}refAttachments`)

const styles = StyleSheet.create({
  field: {
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  // Stands in the margin of the list.
  heading: { zIndex: 1, marginBottom: -AppDimens.space, backgroundColor: AppColors.transparent },
})
