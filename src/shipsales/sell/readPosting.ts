import { getFileNameFromPath, getType } from '@/common/files/kinds'
import type { PostingForm } from '../records'
import type { PostingRecord } from './records'

type StoredPhoto = PostingForm['vesselImages'][number]
type WrittenPhoto = Partial<StoredPhoto> & { imagePath?: string }

/** As servers keep it: prices may have become numbers, and photos may be named as buyers get them. */
export interface WrittenPosting extends Omit<PostingRecord, 'vesselImages' | 'minPrice' | 'maxPrice'> {
  vesselImages?: WrittenPhoto[]
  minPrice?: string | number
  maxPrice?: string | number
}

function readPhoto({
  imagePath = '',
  filePath = imagePath,
  labelKey = '',
  ...photo
}: WrittenPhoto): StoredPhoto {
  const {
    fileName = getFileNameFromPath(filePath),
    fileType = getType(fileName) ?? 'image',
    fileSize,
  } = photo
  return { fileName, fileType, filePath, fileSize, labelKey }
}

const asText = (price?: string | number) => (price === undefined ? undefined : String(price))

export const readPosting = ({
  vesselImages,
  minPrice,
  maxPrice,
  ...posting
}: WrittenPosting): PostingRecord => ({
  ...posting,
  vesselImages: vesselImages?.map(readPhoto),
  minPrice: asText(minPrice),
  maxPrice: asText(maxPrice),
})
