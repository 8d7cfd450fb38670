import type { Banner, BusinessCoverage, ContactPerson, StoredFile } from '@/mybusiness/MiniSiteApi'
import { type Company, companies } from '../records/companies'
import { onReset } from '../records/lists'
import type { Port } from '../records/ports'
import { sampleProfile } from './sampleProfiles'

/** What its company has written is the same in every language. */
export interface Words {
  name: string
  nameZh?: string
}

export interface News {
  id: string
  subject: Words
  content: Words
  featurePic: string
  /** Epoch milliseconds. */
  updated: number
}

/** What a company tells of itself on its pages, besides what `Company` has: its name, logo and address. */
export interface Profile {
  state: string
  /** Of the general number, where it is not that of the company's country. */
  phoneCountryCode?: string
  /** In Markdown. */
  introduction: Words
  contacts: ContactPerson[]
  /** They are for the company itself. */
  hidesContacts?: boolean
  licences: (StoredFile & { nameZh?: string })[]
  banners: Banner[]
  gtcDocuments: StoredFile[]
  /** Newest first. */
  news: News[]
  ports: Port[]
  coverage: BusinessCoverage
}

const profiles = new Map<string, Profile>()
onReset(() => profiles.clear())

/** The one that every visitor reads: whatever is changed in it is on the page at once. */
export function profileOf(company: Company): Profile {
  const known = profiles.get(company.id)
  if (known) return known
  const profile = sampleProfile(company)
  profiles.set(company.id, profile)
  return profile
}

export const companyWith = (id?: string) => companies.find((company) => company.id === id)
