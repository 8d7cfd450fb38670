import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import type { StoredFile } from '../records'

/** The one file of a delivery note or an invoice. A new one takes its place. */
export const newPaper = () =>
  new DocumentsStore({
    documentTypes: Object.values(MIME_TYPES),
    maxAllImages: 1,
    clearImagesAlways: true,
  })

export function documentsOf(file?: StoredFile) {
  if (!file) return []
  const { fileName: name, fileType: type, fileSize: size, filePath } = file
  return [{ uri: filePath, remoteUri: filePath, name, type, size }]
}

export function paperOf({ documents: [document] }: DocumentsStore): StoredFile | undefined {
  if (!document?.remoteUri) return undefined
  const { name: fileName, type: fileType, remoteUri: filePath, size: fileSize } = document
  return { fileName, fileType, filePath, fileSize }
}
