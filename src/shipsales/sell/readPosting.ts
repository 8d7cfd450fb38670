import { getFileNameFromPath, getType } from '@/common/files/kinds'
import { inNumbers } from '@/common/numbers'
import type { PostingForm } from '../records'
import type { PostingRecord } from './records'

type StoredPhoto = PostingForm['vesselImages'][number]
type WrittenPhoto = Partial<StoredPhoto> & { imagePath?: string }

const TEXTS = [
  ...(['imo', 'minPrice', 'maxPrice', 'dwt', 'extraCapacity', 'cpPhoneCode', 'cpMobileNumber'] as const),
]
type Text = (typeof TEXTS)[number]

/** As servers keep it: what was sent in digits may have become a number, and photos may be named as buyers get them. */
export interface WrittenPosting
  extends Omit<PostingRecord, 'vesselImages' | Text>,
    Partial<Record<Text, string | number>> {
  vesselImages?: WrittenPhoto[]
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

/** Servers write 0 for a figure that nobody has filled in. */
const asText = (value: string | number = 0) => (Number(value) === 0 ? undefined : String(value))

const inTexts = (posting: WrittenPosting) =>
  Object.fromEntries(TEXTS.map((field) => [field, asText(posting[field])])) as Record<
    Text,
    string | undefined
  >

export function readPosting({ vesselImages, ...posting }: WrittenPosting): PostingRecord {
  const { publish, sellStatus, newBuildingFlag, negotiationFlag } = posting
  return {
    ...posting,
    ...inTexts(posting),
    ...inNumbers({ publish, sellStatus, newBuildingFlag, negotiationFlag }),
    vesselImages: vesselImages?.map(readPhoto),
  }
}
