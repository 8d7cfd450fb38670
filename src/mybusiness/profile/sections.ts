import type { Banner, StoredFile } from '../MiniSiteApi'

/** What the server did not have, and nobody has entered, is left out. */
export interface BasicInfo {
  bizType: string
  name: string
  logoUrl?: string
  generalContactCountryCode?: string
  generalContactDialingCode?: string
  generalContactPhoneNo?: string
  countryName?: string
  /** Three letters. */
  countryCode?: string
  state?: string
  city?: string
  address?: string
  postcode?: string
}

export interface WrittenContact {
  contactName?: string
  department?: string
  designation?: string
  email?: string
  phoneCountryCode?: string
  phoneDialingCode?: string
  phoneNumber?: string
}

/** What a company saves of its pages, each part of it whole. */
export interface ProfileSections {
  basicInfo: BasicInfo
  contacts: WrittenContact[]
  bannerImages: Banner[]
  introduction: { introduction: string }
  certificates: StoredFile[]
  gtcDocuments: StoredFile[]
}
