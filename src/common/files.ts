import { isImageType, MIME_TYPES } from './DocumentTypes'

type Text = string | null | undefined

/** The kinds of file that have an icon of their own, by suffix and by MIME type. */
const ICONS = {
  attachmentDoc: ['doc', 'docx', MIME_TYPES.DOC, MIME_TYPES.DOCX],
  attachmentGif: ['gif', 'image/gif'],
  attachmentJpg: ['jpg', 'jpeg', 'image/jpg', MIME_TYPES.JPG],
  attachmentPdf: ['pdf', MIME_TYPES.PDF],
  attachmentPng: ['png', MIME_TYPES.PNG],
  attachmentTiff: ['tif', 'tiff', 'image/tiff'],
  attachmentXls: ['xls', 'xlsx', MIME_TYPES.XLS, MIME_TYPES.XLSX],
  attachmentPpt: [
    'ppt',
    'pptx',
    'application/vnd.ms-powerpoint',
    'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  ],
}

export type AttachmentIcon = keyof typeof ICONS | 'attachmentUnknown'

const OFFICE_ICONS: AttachmentIcon[] = ['attachmentDoc', 'attachmentXls', 'attachmentPpt', 'attachmentPdf']
const OTHER_PICTURES = ['bmp', 'webp', 'heic', 'heif', 'svg']

export const getFileNameFromPath = (path: Text) => (path ?? '').split('/').at(-1) ?? ''

export function getFileSuffix(path: Text) {
  const name = getFileNameFromPath(path)
  return name.includes('.') ? name.slice(name.lastIndexOf('.') + 1) : ''
}

/** The name, in the picture table, of the icon for a suffix, a MIME type or a file name. */
export function getAttachmentIcon(kind?: string | null): AttachmentIcon {
  const known = (text: string) => Object.entries(ICONS).find(([, kinds]) => kinds.includes(text))?.[0]
  const text = (kind ?? '').toLowerCase()
  return (known(text) ?? known(getFileSuffix(text)) ?? 'attachmentUnknown') as AttachmentIcon
}

export const isOfficeFileType = (kind?: string | null) => OFFICE_ICONS.includes(getAttachmentIcon(kind))

export function isImage(kind?: string | null) {
  const text = (kind ?? '').toLowerCase()
  const icon = getAttachmentIcon(text)
  return isImageType(text) || OTHER_PICTURES.includes(text) || /Gif|Jpg|Png|Tiff/.test(icon)
}

export const getMimeTypeBySuffix = (suffix: string) =>
  (MIME_TYPES as Record<string, string>)[suffix.toUpperCase()] ?? suffix

const UNITS = ['B', 'KB', 'MB', 'GB', 'TB']

export function bytesToSize(bytes?: number | null) {
  let size = bytes || 0
  let unit = 0
  while (size >= 1024 && unit < UNITS.length - 1) {
    size /= 1024
    unit++
  }
  return `${Number(size.toFixed(1))} ${UNITS[unit]}`
}
