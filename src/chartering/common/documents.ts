import type { DocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { fileAt } from '@/common/files/fileAt'
import { DocumentExtension, getType } from '@/common/files/kinds'
import type { DealDocument, DealPaper } from '../records'

/** Some servers give them no id. */
const isThis = ({ id, documentUrl }: DealDocument, file: DocumentRecord) =>
  id ? file.id === id : fileAt(file.remoteUri) === fileAt(documentUrl)

/** Those of an offer: whatever was sent before goes back as it came, also what was taken away. */
export function offerDocuments(
  { documents }: DocumentsStore,
  stored: readonly DealDocument[],
): DealDocument[] {
  const kept = documents.filter(({ deleted }) => deleted !== 1)
  return [
    ...stored.map((paper): DealDocument => {
      const { id, documentName, documentUrl, fileType, description = null, createdDttm = null } = paper
      const deleted = kept.some((file) => isThis(paper, file)) ? 0 : 1
      return { id, documentName, documentUrl, fileType, deleted, description, createdDttm }
    }),
    ...kept
      .filter((file) => !file.id && !stored.some((paper) => isThis(paper, file)))
      .map(
        ({ name, remoteUri = '', type }): DealDocument => ({
          id: null,
          documentName: name,
          documentUrl: remoteUri,
          fileType: type,
          deleted: 0,
          description: null,
          createdDttm: null,
        }),
      ),
  ]
}

/** Those of a later step, which names only the usual kinds, as "PDF". */
export const stepPapers = ({ documents }: DocumentsStore): DealPaper[] =>
  documents.map(({ name, remoteUri = '', type }) => ({
    documentName: name,
    documentUrl: remoteUri,
    fileType: DocumentExtension[type],
    description: '',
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
