import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { getDocumentExtensionCompact } from '@/common/files/kinds'
import type { RequestDocument } from './records'

/** The uploaded files of a form, as requests send them. */
export const sentDocuments = ({ documents }: DocumentsStore) =>
  documents.flatMap(({ name, remoteUri, type = '', deleted }): RequestDocument[] =>
    remoteUri && deleted !== 1 ? [{ name, ossUrl: remoteUri, type: getDocumentExtensionCompact(type) }] : [],
  )
