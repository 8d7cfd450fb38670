import type { DocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import type { ServiceFile } from '../orders/records'

/** The files of a form, as requests name them. */
export const filesIn = ({ documents }: DocumentsStore): ServiceFile[] =>
  documents.flatMap(({ name, type, size, remoteUri, deleted }) =>
    remoteUri && deleted !== 1 ? { fileName: name, fileType: type, fileSize: size, filePath: remoteUri } : [],
  )

/** Those of a request that was sent, for the form that changes it. */
export const filesFrom = (files: readonly ServiceFile[] = []): DocumentRecord[] =>
  files.flatMap(({ fileName = '', fileType = '', fileSize, filePath }) =>
    filePath
      ? {
          name: fileName,
          type: fileType,
          size: fileSize,
          uri: filePath,
          remoteUri: filePath,
          isUploading: false,
        }
      : [],
  )
