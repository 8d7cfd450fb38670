import type { DocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { follower } from '@/kit/form/follower'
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
          ...{ name: fileName, type: fileType, size: fileSize },
          ...{ uri: filePath, remoteUri: filePath, isUploading: false },
        }
      : [],
  )

/** Fills the files of a form with them, also when the request comes again: what was added or taken out since stays. */
export function filesOf(store: DocumentsStore) {
  const follow = follower(store)
  return (files?: readonly ServiceFile[]) => follow({ documents: filesFrom(files) })
}
