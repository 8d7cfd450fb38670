import { countryOfCode } from '@/components/select/countries'
import { listIn, type Nested, readAs, send, silent, unseen, withIds } from '@/core/api/calls'
import { type ReceivedReview, readReview, type WrittenReview } from '@/core/api/reviews'
import { paths } from './endpoints'

export interface ContactPerson {
  name?: string
  department?: string
  designation?: string
  email?: string
  mobile?: string
  phoneCountryCode?: string
  phoneDialingCode?: string
}

/** As visitors get it. */
export interface Licence {
  name: string
  /** Stored address of its picture. */
  uri?: string
}

/** A licence or a document, as a company saves it. */
export interface StoredFile extends Licence {
  uid?: string
  path: string
  ext?: string
}

export interface Banner {
  path: string
  /** The text "true" marks the one that visitors see. */
  selected?: string
}

export interface CompanyDetails {
  companyName: string
  /** What it is made of comes with the reviews. */
  rating?: number
  logoUrl?: string
  isVerify?: boolean
  isDirectSale?: boolean
  hasBussinessType?: boolean
  companyIntro?: string
  bussiType?: string
  established?: string
  licenses?: Licence[]
  bannerImages?: Banner[]
  countryName?: string
  countryCode?: string
  state?: string
  city?: string
  address?: string
  postCode?: string
  email?: string
  telephone?: string
  generalContactCountryCode?: string
  generalContactDialingCode?: string
  generalContactPhoneNo?: string
  /** Whether visitors see `contact`. */
  hasContacts?: boolean
  contact?: ContactPerson[]
}

/** Dialling codes, phone numbers and postal codes are texts: some servers have them as numbers. */
const asTexts = <Row extends object>(row: Row, fields: readonly (keyof Row)[]): Row => ({
  ...row,
  ...Object.fromEntries(
    fields.flatMap((field) => (typeof row[field] === 'number' ? [[field, String(row[field])]] : [])),
  ),
})

/** Of new companies, servers know the country of a phone alone. */
const diallingCode = (code?: string, country?: string) => code || countryOfCode(country)?.phonecode

function readContact(contact: ContactPerson): ContactPerson {
  const person = asTexts(contact, ['mobile', 'phoneCountryCode', 'phoneDialingCode'])
  return { ...person, phoneDialingCode: diallingCode(person.phoneDialingCode, person.phoneCountryCode) }
}

function readCompany({ contact, ...details }: CompanyDetails): CompanyDetails {
  const company = asTexts(details, [
    ...(['generalContactCountryCode', 'generalContactDialingCode', 'generalContactPhoneNo'] as const),
    ...(['telephone', 'postCode'] as const),
  ])
  const { generalContactDialingCode: code, generalContactCountryCode: country } = company
  return {
    ...company,
    generalContactDialingCode: diallingCode(code, country),
    contact: contact?.map(readContact),
  }
}

/** In short, for whoever reviews it. */
export interface ReviewedCompany {
  companyId?: string
  companyName?: string
  logoUrl?: string
  countryName?: string
  countryCode?: string
  rating?: number
  /** How many reviews it has. */
  total?: number
}

export interface SupplierReviews {
  rating?: number
  serviceRating?: number
  qualityRating?: number
  priceRating?: number
  total?: number | string
  reviews: ReceivedReview[]
}

export interface CoveragePort {
  /** Without one it cannot be taken out. */
  id?: string
  countryName: string
  portName: string
  countryCode: string
}

/** Whatever else the server has there goes back with it. */
export interface BusinessCoverage {
  nationalities?: string[]
  vesselTypes?: string[]
  [field: string]: unknown
}

/** One section of a company's profile; its content is JSON text. */
export interface ProfileSection {
  name: string
  json: string
}

export interface CompanyNews {
  id: string
  subject: string
  featurePic?: string
  content?: string
  updateDate?: string
}

/** For the company itself. The text stands in `data`, as JSON. */
export interface OwnNews extends Omit<CompanyNews, 'content'> {
  data?: string
}

export const MiniSiteApi = {
  getSupplierXCompanyInfoDetail: (companyId: string) =>
    readAs(send<CompanyDetails>(withIds(paths.supplierXCompanyDetail, companyId), unseen), readCompany),
  getSupplierCompanyInfoDetail: (companyId: string) =>
    send<ReviewedCompany>(withIds(paths.supplierCompanyDetail, companyId)),
  selectCompanyInfo: (id: string, loading = true) => send(paths.selectCompanyInfo, { id }, { loading }),
  doModifyCompanyInfo: (sections: ProfileSection[]) => send(paths.modifyCompanyInfo, sections, unseen),
  getGtcDocuments: (loading = false) => send<Nested<ProfileSection[]>>(paths.getGtcDocuments, { loading }),
  /** Takes the section "gtcDocuments", and no other. */
  addGTC: (sections: ProfileSection[]) => send(paths.addGTC, sections, unseen),
  sendMessage: (message: { targetCompanyId: string; name: string; email: string; message: string }) =>
    send(paths.sendMessage, message),

  /** With an `id` it changes that item. */
  addCompanyNews: (news: { id?: string; subject: string; content: string; featurePic: string }) =>
    send(paths.supplierXAddNews, news, unseen),
  deleteCompanyNews: (id: string) => send(paths.supplierXDeleteNews, { id }),
  getSupplierNewList: (companyId: string, offset: number, limit: number) =>
    readAs(
      send<CompanyNews[] | Partial<Nested<CompanyNews[]>>>(
        withIds(paths.supplierXNews, companyId, offset, limit),
        unseen,
      ),
      listIn,
    ),
  /** The company's own news, or those whose subject matches. */
  findEditNewsList: (query: { subject?: string } = {}) =>
    send<Nested<OwnNews[]>>(paths.findEditNewsList, query, unseen),
  getNewsDetails: (newsId: string) => send<string>(withIds(paths.getNewsDetails, newsId), silent),

  /** A company that has never named any may have no list yet. */
  getPortCoverage: async (companyId: string) => {
    const call = send<CoveragePort[]>(withIds(paths.supplierXPortCoverage, companyId), unseen)
    const { data = [], ...answer } = await call
    return { ...answer, data }
  },
  getBusinessCoverage: (companyId: string) =>
    send<BusinessCoverage>(withIds(paths.supplierXBusinessCoverage, companyId), silent),
  editBusinessCoverage: (coverage: BusinessCoverage) => send(paths.supplierXEditBusinessCoverage, coverage),
  getSupplierReviews: (companyId: string, pageSize: number, pageNo: number) =>
    readAs(
      send<Omit<SupplierReviews, 'reviews'> & { reviews?: WrittenReview[] }>(
        withIds(paths.supplierXReviews, companyId, pageSize, pageNo),
        unseen,
      ),
      ({ reviews = [], ...figures }): SupplierReviews => ({ ...figures, reviews: reviews.map(readReview) }),
    ),
}
