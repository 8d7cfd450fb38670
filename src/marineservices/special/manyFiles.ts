import type { DocumentOptions } from '@/common/files/DocumentsStore'
import { anyFiles } from '../request/RequestBase'

/** Where photos and drawings say more than the form. `maxImages` is for one pick. */
export const manyFiles = (pick: Pick<DocumentOptions, 'maxImages'>) =>
  anyFiles({ maxAllImages: 9, maxSize: 50, limitText: 'MS_accept_maximum_9_documents', ...pick })
