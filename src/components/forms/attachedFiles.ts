import type { DocumentsField, FieldConfig, FilesField } from './FieldConfig'

export const holdsFiles = (field: FieldConfig): field is FilesField | DocumentsField =>
  ['AttachmentsList', 'NewAttachmentsList', 'Documents'].includes(field.component)
