import { type DocumentOptions, DocumentsStore } from './DocumentsStore'

/** The files attached to a request for services. What does not fit is refused whole, and nothing there is replaced. */
export class ServiceDocumentsStore extends DocumentsStore {
  constructor(options: DocumentOptions = {}, titleName?: string, enablePickingDocuments?: boolean) {
    const rules: DocumentOptions = {
      maxImages: 9,
      limitText: 'SP_accept_maximum_60_images',
      changeClearDocuments: true,
      wholePicks: true,
      dropsSame: true,
      dropsFailed: true,
      counts: 'SS_images',
    }
    super({ ...rules, ...options }, titleName, enablePickingDocuments)
  }
}
