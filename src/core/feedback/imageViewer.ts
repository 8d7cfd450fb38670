import { makeAutoObservable, observable } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'

export interface ViewerImage {
  url: string
}

interface ViewerOptions {
  title?: string
  /** Offers to save the shown picture to the album. */
  enableSave?: boolean
  /** The field that holds the address, for records that keep it under a name of their own. */
  imageKey?: string
}

const ADDRESS_KEYS = ['uri', 'url', 'documentUrl', 'imagePath']

function addressOf(item: unknown, imageKey?: string) {
  if (typeof item === 'string') return item.startsWith('http') ? item : undefined
  const record = (item ?? {}) as Record<string, unknown>
  const keys = imageKey ? [...ADDRESS_KEYS, imageKey] : ADDRESS_KEYS
  return keys.map((key) => record[key]).find((address) => typeof address === 'string' && address !== '')
}

/** The pictures that fill the screen, drawn by one viewer for the whole application. */
class ImageViewerStore {
  images: ViewerImage[] = []
  index = 0
  title = ''
  enableSave = false

  constructor() {
    makeAutoObservable(this, { images: observable.ref }, { autoBind: true })
  }

  get isShow() {
    return this.images.length > 0
  }

  showModal(images: ViewerImage[], index = 0, enableSave = false, title = '') {
    Object.assign(this, { images, index: images.length ? index % images.length : 0, enableSave, title })
  }

  onImageChange(index: number) {
    this.index = index
  }

  reset() {
    this.showModal([])
  }
}

export const imageViewer = new ImageViewerStore()

forgetAtSignOut(imageViewer.reset)

/** Opens the viewer at one of the pictures; what has no address is left out. */
export function BrowseImages(
  items: readonly unknown[],
  index = 0,
  { title, enableSave, imageKey }: ViewerOptions = {},
) {
  const addresses = items.map((item) => addressOf(item, imageKey) as string | undefined)
  const images = addresses.flatMap((url) => (url ? [{ url }] : []))
  const leftOutBefore = addresses.slice(0, index).filter((url) => !url).length
  imageViewer.showModal(images, index - leftOutBefore, enableSave, title)
}
