import { isIOS } from '@/platform/system'
import { namedIn } from './fileAt'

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

export const DocumentExtension: Record<string, string> = Object.fromEntries(
  Object.entries(MIME_TYPES).map(([suffix, type]) => [type, suffix]),
)

type Icon = `attachment${'Doc' | 'Gif' | 'Jpg' | 'Pdf' | 'Png' | 'Tiff' | 'Xls' | 'Ppt' | 'Unknown'}`

/** What the application knows of a suffix: its MIME type, and its icon in the picture table. */
const KINDS: Record<string, readonly [type: string, icon?: Icon]> = {
  pdf: [MIME_TYPES.PDF, 'attachmentPdf'],
  doc: [MIME_TYPES.DOC, 'attachmentDoc'],
  docx: [MIME_TYPES.DOCX, 'attachmentDoc'],
  xls: [MIME_TYPES.XLS, 'attachmentXls'],
  xlsx: [MIME_TYPES.XLSX, 'attachmentXls'],
  ppt: ['application/vnd.ms-powerpoint', 'attachmentPpt'],
  pptx: ['application/vnd.openxmlformats-officedocument.presentationml.presentation', 'attachmentPpt'],
  txt: ['text/plain'],
  csv: ['text/csv'],
  zip: ['application/zip'],
  png: [MIME_TYPES.PNG, 'attachmentPng'],
  jpg: [MIME_TYPES.JPG, 'attachmentJpg'],
  jpeg: [MIME_TYPES.JPG, 'attachmentJpg'],
  gif: ['image/gif', 'attachmentGif'],
  tif: ['image/tiff', 'attachmentTiff'],
  tiff: ['image/tiff', 'attachmentTiff'],
  bmp: ['image/bmp'],
  webp: ['image/webp'],
  heic: ['image/heic'],
  heif: ['image/heif'],
  svg: ['image/svg+xml'],
  mp4: ['video/mp4'],
  mov: ['video/quicktime'],
  aac: ['audio/aac'],
  m4a: ['audio/mp4'],
  mp3: ['audio/mpeg'],
}

type Text = string | null | undefined

/** Of an address, without what a server has signed it with. Other names may hold any sign. */
export function getFileNameFromPath(path: Text) {
  const name = path ?? ''
  return (/^https?:/i.test(name) ? namedIn(name) : name).split('/').at(-1) ?? ''
}

export function getFileSuffix(path: Text) {
  const name = getFileNameFromPath(path)
  return name.includes('.') ? name.slice(name.lastIndexOf('.') + 1) : ''
}

/** The suffix that stands for a MIME type. */
export const getExtension = (type = '') =>
  Object.keys(KINDS).find((suffix) => KINDS[suffix]?.[0] === type.toLowerCase())

/** What is known of a file name, a suffix or a MIME type. */
function kindOf(text: Text) {
  const kind = (text ?? '').toLowerCase()
  return KINDS[getExtension(kind) ?? (getFileSuffix(kind) || kind.replace('image/', ''))]
}

/** The MIME type for a file name, a suffix or a MIME type. */
export const getType = (kind?: string) => kindOf(kind)?.[0]

/** The name, in the picture table, of the icon for a suffix, a MIME type or a file name. */
export const getAttachmentIcon = (kind?: Text): Icon => kindOf(kind)?.[1] ?? 'attachmentUnknown'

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

export const isOfficeFileType = (kind?: Text) => /(Doc|Xls|Ppt|Pdf)$/.test(getAttachmentIcon(kind))
export const isImage = (kind?: Text) => isImageType(kind?.toLowerCase()) || isImageType(kindOf(kind)?.[0])
export const getMimeTypeBySuffix = (suffix: string) =>
  (MIME_TYPES as Record<string, string>)[suffix.toUpperCase()] ?? suffix

export const getDocumentExtensionCompact = (type: string) => DocumentExtension[type] ?? type
export const isOfficeDocumentType = (type = '') => OFFICE_TYPES.includes(type)
export const isOfficeDocumentTypeBySuffix = (suffix = '') => OFFICE_SUFFIXES.includes(suffix)
export const isImageType = (type?: string | null) => Boolean(type?.startsWith('image'))
export const isVideoType = (type?: string | null) => Boolean(type?.startsWith('video'))
export const isImageOrVideoType = (type?: string | null) => isImageType(type) || isVideoType(type)

const UNITS = ['B', 'KB', 'MB', 'GB', 'TB']

/** Some servers write it as text. */
export function bytesToSize(bytes?: number | string | null) {
  let size = Number(bytes) || 0
  let unit = 0
  while (size >= 1024 && unit < UNITS.length - 1) {
    size /= 1024
    unit++
  }
  return `${Number(size.toFixed(1))} ${UNITS[unit]}`
}
