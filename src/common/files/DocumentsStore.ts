import { action, makeObservable, observable, runInAction } from 'mobx'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { inARow } from '@/i18n/inARow'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { easeNextLayout } from '@/platform/layout'
import type { PickedFile } from '@/platform/media'
import { rowsAgain } from '../rowsAgain'
import { type DocumentRecord, FileUploader } from './FileUploader'
import { fileAt } from './fileAt'
import {
  getDocumentExtensionCompact,
  getType,
  isImageType,
  isOfficeDocumentType,
  MIME_TYPES,
  TYPES_IOS,
} from './kinds'

import { mayStore } from './permissionAlerts'
import { pickDocuments, pickPictures, tellLimit } from './picking'
import { transfers } from './transfers'

const MEGABYTE = 1_048_576
const PHOTO_QUALITY = 0.6
/** How long a file that was not uploaded can be sent again. */
const FAILED_STAYS = 3000
const ALL_FILES = '*/*'
const OFFICE = [MIME_TYPES.PDF, MIME_TYPES.DOC, MIME_TYPES.XLS]

/** Phones open no picker while the menu that asked for it is closing. */
const menuClosed = () => new Promise((resolve) => setTimeout(resolve, 200))

export interface DocumentOptions {
  /** The document picker may return several files. */
  multipleDocuments?: boolean
  /** Most files accepted in one pick. */
  maxImages?: number
  /** Most files in the list. */
  maxAllImages?: number
  /** Most files in the list for picks from the photo library. */
  maxDocuments?: number
  /** What the document picker offers; spreadsheets unless given. */
  documentTypes?: string | string[]
  /** A photo pick always replaces the list. */
  clearImagesAlways?: boolean
  /** No pick ever replaces the list. */
  changeClearDocuments?: boolean
  /** The longer side of a photo, which is made smaller where it exceeds it. */
  maxPhotoSide?: number
  /** Of one file, in megabytes. */
  maxSize?: number
  /** Key of the text that is shown when the list is full. */
  limitText?: string
  /** Picked files only join the list: whoever made the store sends them. */
  sendsLater?: boolean
  /** A pick with more files than there is room for, or with one of a kind that is not taken, adds none. */
  wholePicks?: boolean
  /** A file that is there already is dropped without a word. */
  dropsSame?: boolean
  /** What could not be uploaded leaves the list after a moment. */
  dropsFailed?: boolean
  /** What the limit of one pick counts, where that does not depend on the pick. */
  counts?: 'SS_images' | 'lang_files_suffix'
}

interface Pick {
  kind?: 'photos' | 'documents'
  /** Instead of the store's own limit for one pick. */
  maxImages?: number
  /** Runs when the files have joined the list. */
  onAddDocuments?: () => void
}

/** Pickers copy a file to a new place each time: its name and size tell that it is the same. */
const isSame = (one: DocumentRecord, other: DocumentRecord) =>
  one.uri === other.uri || (other.deleted !== 1 && one.name === other.name && one.size === other.size)

/** Some phones call every document a stream of bytes. */
const withType = ({ uri, name, type, size }: PickedFile) => ({
  uri,
  name,
  size,
  type: type && type !== 'application/octet-stream' ? type : (getType(name) ?? 'application/octet-stream'),
})

function mimeTypeOf(type: string) {
  const office = Object.entries(TYPES_IOS).find(([, identifier]) => identifier === type)
  return office ? MIME_TYPES[office[0] as keyof typeof TYPES_IOS] : type
}

const matches = (type: string, accepted: string) =>
  accepted === ALL_FILES || accepted === type || (isImageType(accepted) && isImageType(type))

/** The files attached to a form: picked, checked, and uploaded at once. */
export class DocumentsStore {
  documents: DocumentRecord[] = []
  documentTypes?: string | string[]
  /** Those that a record has brought last. */
  private came: readonly DocumentRecord[] = []

  constructor(
    private options: DocumentOptions = {},
    /** Key of the title over the files. */
    public titleName = '',
    /** Off for photos only. */
    public enablePickingDocuments = true,
  ) {
    this.documentTypes = options.documentTypes
    makeObservable<this, 'dropFailed'>(this, {
      documents: observable,
      documentTypes: observable.ref,
      titleName: observable,
      enablePickingDocuments: observable,
      follow: action.bound,
      takeBack: action.bound,
      removeDocument: action.bound,
      removeAllDocuments: action.bound,
      giveUp: action.bound,
      dropFailed: action,
    })
  }

  get maxAllImages() {
    return this.options.maxAllImages ?? 20
  }

  get maxImages() {
    return this.options.maxImages ?? 3
  }

  private get counted() {
    return this.documents.filter(({ deleted }) => deleted !== 1)
  }

  get documentCount() {
    return this.counted.length
  }

  get hasDocuments() {
    return this.documentCount > 0
  }

  get documentIsImageType() {
    return this.hasDocuments && !isOfficeDocumentType(this.counted[0]?.type)
  }

  get documentQuantityLimitExceeded() {
    return this.documentCount >= this.maxAllImages
  }

  get isMaxDocuments() {
    return this.documentCount >= (this.options.maxDocuments ?? Number.POSITIVE_INFINITY)
  }

  get firstDocumentHasUploaded() {
    return this.counted[0]?.isUploading === false
  }

  /** How many photos the next pick may bring. */
  getMaxImages = () => Math.max(0, Math.min(this.maxAllImages - this.documentCount, this.maxImages))

  pickPhotosAndUpload = async ({ maxImages = this.maxImages, onAddDocuments }: Omit<Pick, 'kind'> = {}) => {
    const staying = this.willReplace('photos') ? 0 : this.documentCount
    const room = Math.min(this.maxAllImages - staying, maxImages)
    if (room <= 0) return this.tellFull()
    const { maxDocuments = this.maxAllImages } = this.options
    const roomForPhotos = maxDocuments - staying
    if (roomForPhotos <= 0) return tellLimit(maxDocuments, 'SS_images')
    await this.addPhotos('library', { maxImages: Math.min(room, roomForPhotos), onAddDocuments })
  }

  takePhotoAndUpload = () => this.addPhotos('camera')

  pickAndUploadDocuments = async () => {
    if (!(await mayStore(true))) return
    await menuClosed()
    const multiple = this.options.multipleDocuments ?? false
    const files = await pickDocuments(this.acceptedTypes, multiple).catch(() => undefined)
    if (files) await this.onPick(files)
  }

  /** Checks picked files, adds those that pass and uploads them. */
  onPick = async (picked: PickedFile[], { kind = 'documents', maxImages, onAddDocuments }: Pick = {}) => {
    const maxSize = this.options.maxSize ?? 10
    if (picked.some(({ size }) => size > maxSize * MEGABYTE))
      return SingleAlert.show({ title: '', msg: `${translate('more_than_mb')}${maxSize} MB` })

    const files = picked.map(withType)
    const allowed = kind === 'documents' ? this.allowedOf(files) : files
    const fresh = allowed.filter((file) => !this.documents.some((document) => isSame(file, document)))
    const replaces = this.willReplace(kind)
    if (fresh.length < allowed.length && !(replaces && fresh.length) && !this.options.dropsSame)
      Toast.info(translate('Insurance_not_support_same_file'))
    if (fresh.length === 0) return

    const joining = replaces ? allowed : fresh
    const room = this.maxAllImages - (replaces ? 0 : this.documentCount)
    const { wholePicks, counts = kind === 'documents' ? 'lang_files_suffix' : 'SS_images' } = this.options
    if (room <= 0 || (wholePicks && joining.length > room)) return this.tellFull()
    const limit = Math.min(room, maxImages ?? this.maxImages)
    if (joining.length > limit) tellLimit(limit, counts)

    const added = runInAction(() => {
      if (replaces) this.removeAllDocuments()
      const first = this.documents.length
      this.documents.push(...joining.slice(0, limit))
      return this.documents.slice(first)
    })
    onAddDocuments?.()
    await this.upload(added)
  }

  /** Takes the files of a record, also when that comes again: what was added or taken out here stays so. */
  follow(now: readonly DocumentRecord[]) {
    const isSameFile = (one: DocumentRecord, other: DocumentRecord) =>
      fileAt(one.remoteUri) === fileAt(other.remoteUri)
    this.documents = rowsAgain(now, this.documents, this.came, isSameFile)
    this.came = now
  }

  /**
   * For a form that outlives the application, which the phone's own copies need not. What had not arrived has failed then:
   * nothing goes out without it unseen.
   */
  get written() {
    const documents = this.documents.map((file) =>
      file.remoteUri ? { ...file, uri: file.remoteUri } : { ...file, isUploading: false },
    )
    return { documents, came: this.came }
  }

  takeBack(written: DocumentsStore['written']) {
    Object.assign(this, written)
  }

  removeDocument(index: number) {
    easeNextLayout()
    this.stop(this.documents.splice(index, 1))
  }

  removeAllDocuments() {
    this.stop(this.documents)
    this.documents = []
  }

  /** For a form that was left: what has not arrived is neither sent any more nor told of. */
  giveUp() {
    const { documents } = this
    this.documents = documents.filter(({ remoteUri }) => remoteUri)
    this.stop(documents.filter(({ remoteUri }) => !remoteUri))
  }

  retryUploadDocument = async (uri: string) => {
    const document = this.counted.find((other) => other.uri === uri)
    if (document?.isUploading === false && !document.remoteUri) await this.upload([document])
  }

  checkDocumentIsValid = () => this.counted.every(({ remoteUri }) => remoteUri)

  /** Whether the first file is stored; otherwise the user learns what is missing. */
  checkFirstDocumentIsValid = ({ emptyDocumentMessage }: { emptyDocumentMessage?: string } = {}) => {
    const [first] = this.counted
    if (first?.remoteUri) return true
    if (!first) Toast.info(emptyDocumentMessage ?? translate('lang_upload_document_first'))
    else
      Toast.info(
        translate(first.isUploading === false ? 'documents_uploaded_failed' : 'wait_documents_upload'),
      )
    return false
  }

  private get acceptedTypes() {
    const { XLS, XLSX } = MIME_TYPES
    return [this.documentTypes ?? [XLS, XLSX]].flat().map(mimeTypeOf)
  }

  private willReplace(kind: Pick['kind']) {
    if (this.options.changeClearDocuments) return false
    return kind === 'documents' || Boolean(this.options.clearImagesAlways) || !this.documentIsImageType
  }

  private tellFull() {
    SingleAlert.show({ title: '', msg: translate(this.options.limitText ?? 'SS_maximum_of_20_images') })
  }

  private addPhotos = async (source: 'camera' | 'library', pick: Pick = {}) => {
    await menuClosed()
    const { maxPhotoSide: maxSide, wholePicks: keepsAll } = this.options
    const options = { maxFiles: pick.maxImages, quality: PHOTO_QUALITY, maxSide, keepsAll }
    const photos = await pickPictures(source, options).catch(() => undefined)
    if (photos) await this.onPick(photos, { ...pick, kind: 'photos' })
  }

  private allowedOf<File extends { type: string }>(files: File[]) {
    const allowed = files.filter(({ type }) => this.acceptedTypes.some((accepted) => matches(type, accepted)))
    if (allowed.length === files.length) return allowed
    const { wholePicks } = this.options
    if (wholePicks && OFFICE.every((type) => this.acceptedTypes.includes(type)))
      Toast.info(translate('SP_office_only_limit'))
    else {
      const names = this.acceptedTypes.map((type) => getDocumentExtensionCompact(type).toLowerCase())
      SingleAlert.show({ title: '', msg: labelled(translate('CH_supported_file'), inARow(names)) })
    }
    return wholePicks ? [] : allowed
  }

  private async upload(added: DocumentRecord[]) {
    if (this.options.sendsLater) return
    await FileUploader.uploadDocuments(added, (document) => this.documents.includes(document))
    if (this.options.dropsFailed) setTimeout(() => this.dropFailed(added), FAILED_STAYS)
  }

  private dropFailed(added: DocumentRecord[]) {
    const hasFailed = (file: DocumentRecord) => file.isUploading === false && !file.remoteUri
    this.documents = this.documents.filter((file) => !(added.includes(file) && hasFailed(file)))
  }

  /** What leaves the list need not arrive. */
  private stop(documents: DocumentRecord[]) {
    for (const { uri } of documents) transfers.of(uri)?.cancel()
  }
}
