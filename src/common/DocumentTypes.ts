import { isIOS } from '@/platform/system'

export const MIME_TYPES = {
  PNG: 'image/png',
  JPG: 'image/jpeg',
  PDF: 'application/pdf',
  DOC: 'application/msword',
  DOCX: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  XLS: 'application/vnd.ms-excel',
  XLSX: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
} as const

export const TYPES_IOS = {
  DOC: 'com.microsoft.word.doc',
  DOCX: 'org.openxmlformats.wordprocessingml.document',
  XLS: 'com.microsoft.excel.xls',
  XLSX: 'org.openxmlformats.spreadsheetml.sheet',
} as const

/** What the phone's document picker calls the office types. */
const DocumentTypes: Record<keyof typeof TYPES_IOS, string> = isIOS ? TYPES_IOS : MIME_TYPES
export default DocumentTypes

export const DocumentExtension: Record<string, string> = {
  [MIME_TYPES.PNG]: 'PNG',
  [MIME_TYPES.JPG]: 'JPG',
  [MIME_TYPES.PDF]: 'PDF',
  [MIME_TYPES.DOC]: 'DOC',
  [MIME_TYPES.DOCX]: 'DOCX',
  [MIME_TYPES.XLS]: 'XLS',
  [MIME_TYPES.XLSX]: 'XLSX',
}

/** Names of pictures, for forms. */
export const DocumentTypeIconMap: Record<string, string> = {
  [MIME_TYPES.PNG]: 'attachmentPng',
  [MIME_TYPES.JPG]: 'attachmentJpg',
  [MIME_TYPES.PDF]: 'attachmentPdfNew',
  [MIME_TYPES.DOC]: 'attachmentDocNew',
  [MIME_TYPES.DOCX]: 'attachmentDocNew',
  [MIME_TYPES.XLS]: 'attachmentXls1',
  [MIME_TYPES.XLSX]: 'attachmentXls1',
}

/** Names of pictures, for chats. */
export const DocumentTypeIconMapV2: Record<string, string> = {
  [MIME_TYPES.PNG]: 'attachmentPngV2',
  [MIME_TYPES.JPG]: 'attachmentJpgV2',
  [MIME_TYPES.PDF]: 'attachmentPdfV2',
  [MIME_TYPES.DOC]: 'attachmentDocV2',
  [MIME_TYPES.DOCX]: 'attachmentDocV2',
  [MIME_TYPES.XLS]: 'attachmentXlsV2',
  [MIME_TYPES.XLSX]: 'attachmentXlsV2',
}

export const FixedDocumentType = { IMAGE: 'image', AUDIO: 'audio' } as const
export const DocumentPickerType = { IMAGE: 'IMAGE', FILE: 'FILE' } as const

const OFFICE_SUFFIXES = ['doc', 'docx', 'xls', 'xlsx', 'pdf']
const OFFICE_TYPES: string[] = [
  MIME_TYPES.DOC,
  MIME_TYPES.DOCX,
  MIME_TYPES.XLS,
  MIME_TYPES.XLSX,
  MIME_TYPES.PDF,
]

export const getDocumentExtensionCompact = (type: string) => DocumentExtension[type] ?? type
export const isOfficeDocumentType = (type = '') => OFFICE_TYPES.includes(type)
export const isOfficeDocumentTypeBySuffix = (suffix = '') => OFFICE_SUFFIXES.includes(suffix)
export const isImageType = (type?: string | null) => Boolean(type?.startsWith('image'))
export const isVideoType = (type?: string | null) => Boolean(type?.startsWith('video'))
export const isImageOrVideoType = (type?: string | null) => isImageType(type) || isVideoType(type)
