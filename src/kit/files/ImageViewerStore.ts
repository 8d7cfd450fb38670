import { makeAutoObservable } from 'mobx'
import type { DocumentsStore } from '@/common/files/DocumentsStore'

interface StoredPicture {
  remoteUri?: string
  imagePath?: string
}

/** Pictures of one kind: those of a record, or those of a form. */
export interface ImageSection {
  display?: string
  imageArray?: readonly StoredPicture[]
  documentObservable?: DocumentsStore
}

interface Options {
  data: readonly ImageSection[]
  /** The section of the picture to begin with, and its place there. */
  labelIndex?: number
  imageIndex?: number
}

/** What the form shows: a picture that it has removed stays in its list until it is sent. */
export const shownIn = ({ documentObservable }: ImageSection) =>
  documentObservable?.documents.filter(({ deleted }) => deleted !== 1) ?? []

const addressOf = ({ remoteUri, imagePath, uri }: StoredPicture & { uri?: string }) =>
  remoteUri || imagePath || uri

/** All pictures of all sections, to leaf through with `previewImages`. */
export class ImageViewerStore {
  readonly imageData
  imageIndex: number

  constructor({ data, labelIndex = 0, imageIndex = 0 }: Options) {
    const entriesOf = (picturesOf: (section: ImageSection) => readonly StoredPicture[]) =>
      data.flatMap((section, label) =>
        picturesOf(section).map((picture, index, { length: count }) => ({
          url: addressOf(picture),
          display: section.display,
          count,
          selectIndex: index + 1,
          label,
        })),
      )
    this.imageData = [...entriesOf(({ imageArray = [] }) => imageArray), ...entriesOf(shownIn)]
    const first = this.imageData.findIndex(
      ({ label, selectIndex }) => label === labelIndex && selectIndex === imageIndex + 1,
    )
    this.imageIndex = Math.max(0, first)
    makeAutoObservable(this, { imageData: false }, { autoBind: true })
  }

  get labelIndex() {
    return this.imageData[this.imageIndex]?.label ?? 0
  }

  onImageChange(index: number) {
    this.imageIndex = index
  }
}

/** The sections that have pictures, each with its addresses. */
export const buildImageArrayData = <Section extends { imageArray?: readonly unknown[] | null }>(
  sections: readonly Section[] | undefined,
  key = 'uri',
) =>
  sections?.flatMap(({ imageArray, ...section }) =>
    imageArray?.length
      ? {
          ...section,
          imageUrls: imageArray
            .filter(Boolean)
            .map((item) =>
              typeof item === 'string' ? item : { url: (item as Record<string, string | undefined>)[key] },
            ),
        }
      : [],
  )
