import { reaction, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { type Attachment, asAttachment, asDocument, isUnderWay } from '@/common/files/attachments'
import { type DocumentOptions, DocumentsStore } from '@/common/files/DocumentsStore'
import { useEvent } from '@/common/useEvent'
import { translate } from '@/i18n/translate'
import { DocumentUploadSection } from '../media/DocumentUploadSection'

export interface AttachmentUploadListHandle {
  updateList(records: readonly Attachment[]): void
}

export interface AttachmentUploadListProps {
  ref?: Ref<AttachmentUploadListHandle>
  label?: string
  must?: boolean
  enable?: boolean
  btnTitle?: string
  /** One file, which a new pick replaces. */
  singleUpload?: boolean
  /** The files at the start. */
  defValue?: readonly Attachment[] | null
  /** The whole list, once no file is under way any more. */
  uploadCallback?: (list: Attachment[]) => void
  /** The user removed a row. */
  onChange?: (index: number, count: 1) => void
}

/** Photos join what is there, and are small enough for a ship's connection. */
export const PHOTOS: DocumentOptions = { maxImages: 6, maxPhotoSide: 1080, changeClearDocuments: true }
export const ONE_PHOTO: DocumentOptions = {
  ...PHOTOS,
  maxAllImages: 1,
  changeClearDocuments: false,
  clearImagesAlways: true,
}

/** The photos of a form whose screen keeps what it is told of them. */
export const AttachmentUploadList = observer(function AttachmentUploadList({
  ref,
  must,
  enable = true,
  defValue,
  ...props
}: AttachmentUploadListProps) {
  const [files] = useState(() => {
    const made = new DocumentsStore(props.singleUpload ? ONE_PHOTO : PHOTOS, '', false)
    made.documents = (defValue ?? []).map(asDocument)
    return made
  })
  const updateList = (records: readonly Attachment[]) =>
    runInAction(() => {
      files.documents = records.map(asDocument)
    })
  useImperativeHandle(ref, () => ({ updateList }))

  const tell = useEvent(() => props.uploadCallback?.(files.documents.map(asAttachment)))
  useEffect(
    () =>
      reaction(
        () => files.documents.map(asAttachment).some(isUnderWay),
        (isBusy) => isBusy || tell(),
      ),
    [files],
  )
  return (
    <DocumentUploadSection
      documentObservable={files}
      headerTitleText={props.label}
      required={must && enable}
      hint={translate('createrfq_attachments_supported')}
      uploadBtnText={props.btnTitle ?? ''}
      disabled={!enable}
      onRemove={(index) => props.onChange?.(index, 1)}
    />
  )
})
