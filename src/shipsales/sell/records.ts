import type { PostingForm } from '../records'

/** A vessel that the user sells, as the list of them shows it. */
export interface PostingRow {
  id: string
  /** By which people name it. */
  seqNum?: string
  title?: string
  /** Of new buildings, which may have no title. */
  name?: string
  imagePath?: string
  createdDate: number
  deliveryStartTime?: number
  deliveryEndTime?: number
  deliveryArea?: string
  exepectedPriceDisplay?: string
  exepectedCurrency?: string
  minPrice?: string
  maxPrice?: string
  /** Above 0: they are still to be built. */
  newBuildingNum?: number
  /** 0 until the platform has checked it. */
  publish: number
  withdrawn?: boolean
  /** How often buyers have looked at it. */
  view?: number
}

export interface PostingPage {
  content?: PostingRow[]
  totalPending: number
  totalOnSale: number
  totalSold: number
  totalWithdrawn: number
}

/** What the user has said of such a vessel, with what has become of it. What was left empty is missing. */
export interface PostingRecord extends Partial<PostingForm>, Omit<PostingRow, keyof PostingForm> {
  id: string
  /** 1 sold, 2 withdrawn. */
  sellStatus?: number
  shipBuilderI18n?: { labelEn: string; labelZh: string }
}

/** A kind of photo: each is sent under the key of its own. */
export interface PhotoLabel {
  labelKey: string
  display: string
  description?: string
  isRequired?: boolean
}
