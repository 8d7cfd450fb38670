import { makeAutoObservable, runInAction } from 'mobx'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { type DocumentRecord, FileUploader } from '@/common/files/FileUploader'
import type { AttachedFile } from '@/core/api/rfq'

/** Files that were picked for a timeline: they become one entry together, or none. */
export class TimelineUploads {
  /** It is over, and nothing was posted. The files wait for another try. */
  hasFailed = false

  constructor(
    readonly files: DocumentsStore,
    /** Answers whether the entry is there. */
    private post: (attachments: AttachedFile[]) => Promise<boolean>,
  ) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Ends in any case: when all are posted, none is left, or some did not arrive. */
  async send() {
    this.hasFailed = false
    for (const file of [...this.files.documents]) await this.upload(file)
    const { documents } = this.files
    const isPosted =
      documents.length > 0 &&
      this.files.checkDocumentIsValid() &&
      (await this.post(documents.map(asAttached)))
    // Whoever has left the page meanwhile has taken them all off.
    runInAction(() => (this.hasFailed = !isPosted && this.files.hasDocuments))
  }

  clear() {
    this.hasFailed = false
    this.files.removeAllDocuments()
  }

  private async upload(file: DocumentRecord) {
    if (file.remoteUri || !this.files.documents.includes(file)) return
    const note = (change: Partial<DocumentRecord>) => runInAction(() => Object.assign(file, change))
    note({ isUploading: true })
    // One without an address has failed, or was cancelled.
    const stored = await FileUploader.asyncUpload(file.uri, file.type, file.name).catch(() => undefined)
    note({ isUploading: false, remoteUri: stored?.remoteUri })
  }
}

const asAttached = ({ name, type, remoteUri = '' }: DocumentRecord): AttachedFile => ({
  name,
  type,
  path: remoteUri,
})
