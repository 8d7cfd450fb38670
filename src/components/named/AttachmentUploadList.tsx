import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AddButtonCfg, ButtonBar } from '../buttons/ButtonBar'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { AddFileButton } from '../media/AddFileButton'
import { ImagePickerModal } from '../media/ImagePickerModal'
import { AttachmentItem } from './AttachmentItem'
import { type Attachment, AttachmentUploader } from './AttachmentUploader'

export interface AttachmentUploadListHandle {
  updateList(records: readonly Attachment[]): void
}

export interface AttachmentUploadListProps {
  ref?: Ref<AttachmentUploadListHandle>
  label?: string
  must?: boolean
  enable?: boolean
  btnTitle?: string
  dashStyle?: boolean
  /** One file, which a new pick replaces. */
  singleUpload?: boolean
  /** The files at the start. */
  defValue?: readonly Attachment[] | null
  /** Holds the files, where they and their uploads outlast the list. */
  uploader?: AttachmentUploader
  /** The whole list, once no file is under way any more. */
  uploadCallback?: (list: Attachment[]) => void
  /** The user removed a row. */
  onChange?: (index: number, count: 1) => void
  navi?: Pick<ScreenNavigation, 'navigate'>
}

const MAX_FILES = 6

/** Files of a form, with a button that picks more and uploads them at once. */
export const AttachmentUploadList = observer(function AttachmentUploadList(props: AttachmentUploadListProps) {
  const { ref, label, must, enable = true, btnTitle = '', dashStyle, singleUpload, navi, onChange } = props
  // An upload outlasts the draw in which it began.
  const latest = useRef(props)
  useEffect(() => {
    latest.current = props
  })

  const [uploader] = useState(() => {
    if (props.uploader) return props.uploader
    const made = new AttachmentUploader((list) => latest.current.uploadCallback?.(list))
    made.replace(props.defValue ?? [])
    return made
  })
  useImperativeHandle(ref, () => ({ updateList: uploader.replace }), [uploader])

  return (
    <View style={styles.field}>
      {label ? (
        <Text style={styles.label}>
          {label}
          {must && enable && <Text style={styles.mark}> *</Text>}
        </Text>
      ) : null}
      {uploader.list.map((item, index) => (
        <AttachmentItem
          key={item.path || item.url || index}
          item={item}
          index={index}
          srcArr={uploader}
          isLastItem={index === uploader.list.length - 1}
          disabled={!enable}
          onRemove={onChange}
          navi={navi}
        />
      ))}
      <Text style={styles.hint}>{translate('createrfq_attachments_supported')}</Text>
      <ImagePickerModal
        multiple={!singleUpload}
        maxFiles={singleUpload ? 1 : MAX_FILES}
        onCallback={({ source }) => {
          if (!source) return
          if (singleUpload) uploader.replace([])
          uploader.upload(source)
        }}
      >
        {dashStyle ? (
          <AddFileButton title={btnTitle} disabled={!enable} />
        ) : (
          <ButtonBar {...AddButtonCfg} style={styles.button} titles={[btnTitle]} disable={!enable} />
        )}
      </ImagePickerModal>
    </View>
  )
})

const styles = StyleSheet.create({
  field: { padding: AppDimens.space, backgroundColor: AppColors.white },
  label: {
    marginBottom: 4,
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  mark: { color: AppColors.asteriskRed },
  hint: {
    marginVertical: 8,
    fontSize: AppDimens.font_size_small,
    fontStyle: 'italic',
    color: AppColors.textLabel,
  },
  button: { margin: 0 },
})
