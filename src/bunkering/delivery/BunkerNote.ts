import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { ONE_PHOTO } from '@/components/named/AttachmentUploadList'
import { SubCategory } from '@/core/roles/roles'
import { fileFault } from '@/kit/files/files'
import { firstEmpty, reportCheck } from '@/rfq/trade'

/** What was bunkered, and the note that proves it. */
export class BunkerNote {
  quantity = ''
  readonly documents = new DocumentsStore(ONE_PHOTO, '', false)
  readonly check = reportCheck(() => this.fault())

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setQuantity(quantity: string) {
    this.quantity = quantity
  }

  get record() {
    const document = this.documents.documents.map(({ name, remoteUri }) => ({
      fileName: name,
      fileLabel: '',
      filePath: remoteUri,
      fileType: 'jpg',
    }))
    return { module: SubCategory.BU.BUBUS, quantity: this.quantity, document }
  }

  private fault() {
    const { documents } = this
    return (
      firstEmpty(
        ['quantity', 'Quantity_T', this.quantity],
        ['document', 'lang_Timeline_BDM_Upload', documents.hasDocuments],
      ) ?? fileFault('document', documents)
    )
  }
}
