import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import type { Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import type { CollapsibleImages } from '@/kit/files/CollapsibleImageSection'
import { fileFault } from '@/kit/files/files'
import type { PostingForm } from '../records'
import { SNPApi } from '../SNPApi'
import type { PhotoLabel } from './records'

type StoredPhoto = PostingForm['vesselImages'][number]
type PhotoSection = CollapsibleImages & PhotoLabel

const newSection = (label: PhotoLabel): PhotoSection => ({
  ...label,
  documentObservable: new DocumentsStore(
    { maxImages: 9, maxAllImages: 20, maxSize: 5, maxPhotoSide: 2400 },
    '',
    false,
  ),
})

/** The photos of a vessel, by what they show. Each goes out under the label that it was added to, in whatever order labels come. */
export class SectionImageDocumentListStore {
  readonly labels = new Loaded(SNPApi.getSNPLabels, (labels) => this.arrange(labels))
  sections: PhotoSection[] = []

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Photos under a label that the platform no longer has stay, behind the others. */
  private arrange(labels: readonly PhotoLabel[]) {
    const known = this.sections
    const arranged = labels.map((label) => {
      const section = known.find(({ labelKey }) => labelKey === label.labelKey)
      return section ? Object.assign(section, label) : newSection(label)
    })
    const others = known.filter(
      (section) => !arranged.includes(section) && section.documentObservable.hasDocuments,
    )
    this.sections = [...arranged, ...others]
    for (const [place, section] of this.sections.entries()) section.isCollapsed ??= place > 0
  }

  /** Of a posting that is changed. Its labels may not have come yet. What the user has added or removed stays. */
  fill(photos: readonly StoredPhoto[]) {
    for (const { labelKey } of photos)
      if (!this.sections.some((section) => section.labelKey === labelKey))
        this.sections.push(newSection({ labelKey, display: labelKey }))
    for (const { labelKey, documentObservable } of this.sections)
      documentObservable.follow(
        photos
          .filter((photo) => photo.labelKey === labelKey)
          .map(({ fileName: name, fileType: type, filePath: uri, fileSize: size }) => ({
            name,
            type,
            uri,
            size,
            remoteUri: uri,
            isUploading: false,
          })),
      )
  }

  /** For a form that outlives the application. */
  get written() {
    return this.sections.map(({ documentObservable, ...label }) => ({
      ...label,
      files: documentObservable.written,
    }))
  }

  takeBack(written: SectionImageDocumentListStore['written']) {
    this.sections = written.map(({ files, ...label }) => {
      const section = newSection(label)
      section.documentObservable.takeBack(files)
      return section
    })
    if (this.labels.data) this.arrange(this.labels.data)
  }

  get filled() {
    return this.sections.filter(({ documentObservable }) => documentObservable.hasDocuments)
  }

  get all(): StoredPhoto[] {
    return this.filled.flatMap(({ labelKey, documentObservable }) =>
      documentObservable.documents.map(({ name, type, remoteUri = '', size }) => ({
        fileName: name,
        fileType: type,
        filePath: remoteUri,
        fileSize: size,
        labelKey,
      })),
    )
  }

  private get failed() {
    return this.filled.flatMap(({ documentObservable: files }) =>
      files.documents
        .filter(({ remoteUri, isUploading }) => !remoteUri && isUploading === false)
        .map(({ uri }) => ({ files, uri })),
    )
  }

  get hasFailed() {
    return this.failed.length > 0
  }

  /** Sends what has not arrived once more, one after the other. */
  async retry() {
    for (const { files, uri } of this.failed) await files.retryUploadDocument(uri)
  }

  giveUp() {
    for (const { documentObservable } of this.filled) documentObservable.giveUp()
  }

  faultAt(at: string): Fault | undefined {
    if (this.filled.length === 0) return { at, message: translate('SP_please_upload_photo') }
    for (const { documentObservable } of this.filled) {
      const fault = fileFault(at, documentObservable)
      if (fault) return fault
    }
  }
}
