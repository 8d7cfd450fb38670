import { makeAutoObservable } from 'mobx'
import { type ImageToSend, ImageUploadUtils } from '@/common/files/ImageUploadUtils'
import { getFileNameFromPath } from '@/common/files/kinds'
import { transfers } from '@/common/files/transfers'

/** A file of a form: picked here, or loaded from a server with its `fileName`, `type` and `url`. */
export interface Attachment extends ImageToSend {
  fileName?: string
  type?: string
  /** Where it is stored; missing until then. */
  url?: string | null
  filename?: string
  mime?: string
  size?: number
  /** From 0 to 1; only picked files have it. */
  progress?: number
  isCanceled?: boolean
}

/** Steps smaller than this are not worth drawing. */
const STEP = 0.3

export const isUnderWay = ({ progress = 1, isCanceled }: Attachment) => progress < 1 && !isCanceled

/** The attachments of one field. Picked files upload at once, all together. */
export class AttachmentUploader {
  list: Attachment[] = []

  constructor(
    /** Called once no file is under way any more. */
    private onEnd?: (list: Attachment[]) => void,
  ) {
    makeAutoObservable<this, 'onEnd'>(this, { onEnd: false }, { autoBind: true })
  }

  replace(records: readonly Attachment[]) {
    this.list.filter(isUnderWay).forEach(this.stop)
    this.list = records.map((record) => ({ ...record, filename: record.fileName, mime: record.type }))
  }

  upload(files: readonly Attachment[]) {
    const start = this.list.length
    for (const file of files) {
      const name = file.name || getFileNameFromPath(file.path)
      this.list.push({ ...file, name, fileName: name, url: undefined, progress: 0, isCanceled: false })
    }
    this.send(this.list.slice(start))
  }

  /** Sends a file again that did not arrive. */
  retry(row: Attachment) {
    row.progress = 0
    this.send([row])
  }

  cancel(row: Attachment) {
    this.stop(row)
    this.settle()
  }

  remove(row: Attachment) {
    this.list = this.list.filter((other) => other !== row)
  }

  private send(rows: Attachment[]) {
    ImageUploadUtils.asyncUpload({
      images: rows,
      uploadProgressCallback: ({ index, info }) =>
        this.advance(rows[index], info.currentSize / info.totalSize),
      onCallback: ({ index, url }) => this.finish(rows[index], url),
    })
  }

  private stop(row: Attachment) {
    row.isCanceled = true
    transfers.of(row.path ?? '')?.cancel()
  }

  private advance(row: Attachment | undefined, progress: number) {
    // The stored address is still to come.
    if (row && progress < 1 && progress - (row.progress ?? 0) > STEP) row.progress = progress
  }

  private finish(row: Attachment | undefined, url: string | null) {
    if (!row || row.isCanceled) return
    row.url = url
    row.progress = 1
    this.settle()
  }

  private settle() {
    if (!this.list.some(isUnderWay)) this.onEnd?.(this.list.map((row) => ({ ...row })))
  }
}
