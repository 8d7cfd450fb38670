import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { ServiceDocumentsStore } from '@/common/files/ServiceDocumentsStore'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'

/** Photos of the drawing of the tanks. */
export const drawing = () => {
  const limits = { maxImages: 3, maxAllImages: 3, maxSize: 5 }
  return new ServiceDocumentsStore({ ...limits, limitText: 'MS_accept_maximum_3_documents' }, '', false)
}

/** Nobody cleans tanks without it. */
export const drawingFault = ({ hasDocuments }: DocumentsStore): Fault | undefined =>
  hasDocuments ? undefined : { at: 'documents', message: translate('SP_Upload_at_least') }
