import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { FileUtils } from '@/common/files/FileUtils'
import { bucketAddress, fileAt } from '@/common/files/fileAt'
import { getFileSuffix, isImage } from '@/common/files/kinds'
import type { Said } from '@/common/said'
import type { Fault } from '@/components/forms/Check'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'

const first = (record: object, keys: readonly string[]) =>
  keys
    .map((key) => (record as Record<string, unknown>)[key])
    .find((value): value is string => typeof value === 'string' && value !== '')

/** Each service names the parts of a file in its own way. A file that is not stored yet has only its place on the phone. */
export function fileOf(record: object) {
  const name = first(record, ['name', 'fileName', 'documentName'])
  const path = first(record, ['remoteUri', 'filePath', 'documentUrl', 'url', 'ossUrl', 'path', 'uri'])
  const type = first(record, ['type', 'fileType', 'file_type', 'documentType'])
  return { name, path, type: type ?? (getFileSuffix(name) || getFileSuffix(path)) }
}

/**
 * Which files these are, for comparing them with those that come later. Those that were taken away do not count. Not every
 * server keeps their names.
 */
export const whichFiles = (files: readonly object[] = []): Said =>
  files
    .filter((file) => !('deleted' in file && file.deleted === 1))
    .map((file) => {
      const { name, path } = fileOf(file)
      return fileAt(path) || name
    })

/** Pictures open in the viewer, everything else in what the phone has for it. */
export function openFile(record: object) {
  const { type, path } = fileOf(record)
  if (!path) return
  const address = /^[a-z]+:/i.test(path) ? path : bucketAddress(path)
  if (isImage(type)) BrowseImages([{ url: address }])
  else void FileUtils.previewFile({ documentUrl: address, type })
}

/** A file of a form that is still under way, or did not arrive. */
export function fileFault(at: string, files: DocumentsStore): Fault | undefined {
  const file = files.documents.find(({ remoteUri, deleted }) => !remoteUri && deleted !== 1)
  const key = file?.isUploading === false ? 'documents_uploaded_failed' : 'wait_documents_upload'
  return file && { at, message: translate(key) }
}
