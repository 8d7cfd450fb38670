import { runInAction } from 'mobx'
import { uploadsApi } from '@/core/api/uploads'
import { SingleAlert } from '@/core/feedback/alerts'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { translate } from '@/i18n/translate'
import { getExtension } from './kinds'
import { completeName, insertTimestampForFileName, safeName } from './names'
import { putIntoStore } from './objectStore'
import { showMissingPermission } from './permissionAlerts'
import { TransferCancelled, transfers } from './transfers'
import { uploadForm } from './uploadForm'

const SHOW_SUCCESS = 3000
/** Large documents take their time; a silent connection ends them all the same. */
const NO_TIMEOUT = 0

/** A file attached to a form. */
export interface DocumentRecord {
  /** The local file; nothing else tells records apart. */
  uri: string
  name: string
  type: string
  size?: number
  /** Nothing before the first upload. */
  isUploading?: boolean
  /** Where the stored file is; only a whole one has it. */
  remoteUri?: string
  showSuccessIcon?: boolean
  /** 1 for a file that the form has removed from a saved record. */
  deleted?: number
  id?: string
  description?: string
  createdDttm?: string
}

async function asyncUpload(address: string, type: string, name?: string) {
  const ossFileName = insertTimestampForFileName(
    name ? safeName(name) : completeName('unknown', getExtension(type)),
  )
  return transfers.run('upload', address, name ?? ossFileName, async ({ signal, onProgress }) => {
    const form = await uploadForm({ address, name: ossFileName, type }, `hrb/${ossFileName}`, 'hrb')
    const { data: remoteUri, errorMessage } = await uploadsApi.postImage(addressOf(paths.uploadImage), form, {
      timeout: NO_TIMEOUT,
      signal,
      onUploadProgress: ({ loaded, total = 0 }) => onProgress(loaded, total),
    })
    if (!remoteUri) throw new Error(errorMessage)
    return { remoteUri, ossFileName }
  })
}

async function uploadOne(document: DocumentRecord) {
  runInAction(() => {
    document.isUploading = true
  })
  try {
    const { remoteUri } = await asyncUpload(document.uri, document.type, document.name)
    runInAction(() => Object.assign(document, { remoteUri, showSuccessIcon: true }))
    const hideIcon = () => runInAction(() => Object.assign(document, { showSuccessIcon: false }))
    setTimeout(hideIcon, SHOW_SUCCESS)
  } catch (error) {
    if (error instanceof TransferCancelled) return
    const isForbidden = (error as Error).message.includes('(Permission denied)')
    if (isForbidden) showMissingPermission('storage')
    else SingleAlert.show({ msg: translate('documents_uploaded_failed') })
  } finally {
    runInAction(() => {
      document.isUploading = false
    })
  }
}

export const FileUploader = {
  asyncUpload,

  /** Sends one document after the other, and answers with those that arrived. The user hears of each failure. */
  async uploadDocuments<Document extends DocumentRecord>(
    documents: Document[],
    isWanted = (_document: Document) => true,
  ) {
    // Those that wait for their turn are under way too.
    runInAction(() => {
      for (const document of documents) document.isUploading = true
    })
    for (const document of documents) if (isWanted(document)) await uploadOne(document)
    return documents.filter(({ remoteUri }) => remoteUri)
  },

  /** Chat media go straight into the object store. */
  deprecatedAsyncUpload: (address: string, name: string) =>
    transfers.run('upload', address, name, (transfer) => putIntoStore(address, name, transfer)),
}
