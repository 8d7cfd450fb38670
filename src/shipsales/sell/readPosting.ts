import { getFileNameFromPath, getType } from '@/common/files/kinds'
import { inNumbers } from '@/common/numbers'
import type { PostingForm } from '../records'
import type { PostingRecord } from './records'

type StoredPhoto = PostingForm['vesselImages'][number]
type WrittenPhoto = Partial<StoredPhoto> & { imagePath?: string }

/** As servers keep it: prices may have become numbers, and photos may be named as buyers get them. */
export interface WrittenPosting
  extends Omit<PostingRecord, 'vesselImages' | 'minPrice' | 'maxPrice' | 'cpPhoneCode'> {
  vesselImages?: WrittenPhoto[]
  minPrice?: string | number
  maxPrice?: string | number
  cpPhoneCode?: string | number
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

const asText = (value?: string | number) => (value === undefined ? undefined : String(value))

export const readPosting = ({
  vesselImages,
  minPrice,
  maxPrice,
  cpPhoneCode,
  ...posting
}: WrittenPosting): PostingRecord => ({
  ...posting,
  ...inNumbers({ publish: posting.publish, sellStatus: posting.sellStatus }),
  vesselImages: vesselImages?.map(readPhoto),
  minPrice: asText(minPrice),
  maxPrice: asText(maxPrice),
  cpPhoneCode: asText(cpPhoneCode),
})
