import type { Attachment } from '@/components/named/AttachmentUploader'
import type { DocumentsField, FieldConfig, FilesField } from './FieldConfig'

export const holdsFiles = (field: FieldConfig): field is FilesField | DocumentsField =>
  ['AttachmentsList', 'NewAttachmentsList', 'Documents'].includes(field.component)

/** Neither stored nor given up: it would be missing from what is sent. */
export const isUnstored = ({ url, isCanceled }: Attachment) => !url && !isCanceled

/** What goes out of the files of a field: those that are stored, without what only this phone knows of them. */
export const storedFiles = (files: readonly Attachment[]) =>
  files.flatMap(({ progress, isCanceled, filename, mime, ...file }) => {
    if (!file.url) return []
    if (progress === undefined) return [file]
    const { fileName, name, size, url } = file
    return [{ fileName, name, type: file.type ?? mime, size, url }]
  })
