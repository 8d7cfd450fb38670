import type { DocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { DocumentExtension, getType } from '@/common/files/kinds'
import type { DealDocument } from '../records'

/** The files of a form, as the chartering service takes them. */
export const dealDocuments = ({ documents }: DocumentsStore): DealDocument[] =>
  documents.map(({ id, name, remoteUri = '', type, deleted, description }) => ({
    id: id ?? null,
    documentName: name,
    documentUrl: remoteUri,
    fileType: DocumentExtension[type] ?? type,
    deleted: deleted === 1 ? 1 : 0,
    description: description ?? null,
  }))

/** Files that were sent before, for a form that changes them. */
export const formDocuments = (documents: readonly DealDocument[] = []): DocumentRecord[] =>
  documents.map(({ id, documentName, documentUrl, fileType, description }) => ({
    id: id ?? undefined,
    name: documentName,
    uri: documentUrl,
    remoteUri: documentUrl,
    isUploading: false,
    type: getType(fileType) ?? fileType ?? '',
    description: description ?? undefined,
  }))
