import type { DocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { DocumentExtension, getType } from '@/common/files/kinds'
import type { DealDocument, DealPaper } from '../records'

/** Those of an offer: whatever was sent before goes back as it came, also what was taken away. */
export function offerDocuments(
  { documents }: DocumentsStore,
  stored: readonly DealDocument[],
): DealDocument[] {
  const isKept = (id: unknown) => documents.some((file) => file.id === id && file.deleted !== 1)
  return [
    ...stored.map((file): DealDocument => {
      const { id, documentName, documentUrl, fileType, description = null, createdDttm = null } = file
      const deleted = isKept(id) ? 0 : 1
      return { id, documentName, documentUrl, fileType, deleted, description, createdDttm }
    }),
    ...documents
      .filter(({ id, deleted }) => !id && deleted !== 1)
      .map(
        ({ name, remoteUri = '', type }): DealDocument => ({
          ...{ id: null, documentName: name, documentUrl: remoteUri, fileType: type },
          ...{ deleted: 0, description: null, createdDttm: null },
        }),
      ),
  ]
}

/** Those of a later step, which names only the usual kinds, as "PDF". */
export const stepPapers = ({ documents }: DocumentsStore): DealPaper[] =>
  documents.map(({ name, remoteUri = '', type }) => ({
    ...{ documentName: name, documentUrl: remoteUri },
    ...{ fileType: DocumentExtension[type], description: '' },
  }))

/** Files that were sent before, for a form that changes them. */
export const formDocuments = (documents: readonly DealDocument[] = []): DocumentRecord[] =>
  documents.map(({ id, documentName, documentUrl, fileType, description, deleted }) => ({
    id: id ?? undefined,
    name: documentName,
    uri: documentUrl,
    remoteUri: documentUrl,
    isUploading: false,
    type: getType(fileType) ?? fileType ?? '',
    description: description ?? undefined,
    deleted,
  }))
