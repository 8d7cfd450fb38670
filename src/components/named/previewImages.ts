import { openImageViewer } from '../media/openImageViewer'

interface LabelledPictures {
  imageData: readonly {
    url?: string | null
    /** The label of the picture's group, its position there and the group's size. */
    display?: string
    selectIndex?: number
    count?: number
  }[]
  imageIndex: number
  onImageChange(index: number): void
}

/** Shows the pictures of labelled groups on the whole screen. */
export const previewImages = (pictures: LabelledPictures) =>
  openImageViewer({
    images: pictures.imageData.map(({ url, display, selectIndex, count }) => ({
      url: url ?? '',
      title: `${display ?? ''} ${selectIndex}/${count}`,
    })),
    index: pictures.imageIndex,
    save: true,
    backCloses: false,
    onIndex: (index) => pictures.onImageChange(index),
  })
