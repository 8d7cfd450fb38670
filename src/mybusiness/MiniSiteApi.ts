import { business, type Nested, pathOf, silent, unseen } from '@/core/api/calls'
import * as paths from './endpoints'

export interface ContactPerson {
  name: string
  department: string
  designation: string
  email: string
  mobile: string
  phoneCountryCode: string
  phoneDialingCode: string
}

/** A licence or a document, as a company saves it. */
export interface StoredFile {
  uid?: string
  name: string
  /** Stored address. */
  path: string
  ext?: string
}

/** As visitors get it. */
export interface Licence extends StoredFile {
  uri: string
}

export interface Banner {
  path: string
  /** The text "true" marks the one that visitors see. */
  selected?: string
}

export interface CompanyDetails {
  /** What it is made of comes with the reviews. */
  rating?: number
  companyName: string
  logoUrl: string
  isVerify: boolean
  isDirectSale: boolean
  hasBussinessType: boolean
  companyIntro: string
  bussiType: string
  established: string
  transaction: string
  licenses?: Licence[]
  bannerImages?: Banner[]
  countryName: string
  countryCode: string
  state: string
  city: string
  address: string
  location: string
  portUri: string
  postCode: string
  email: string
  phone: string
  telephone: string
  generalContactCountryCode: string
  generalContactDialingCode: string
  generalContactPhoneNo: string
  hasContacts: boolean
  contact?: ContactPerson[]
}

export interface SupplierReviews {
  rating: number
  serviceRating: number
  qualityRating: number
  priceRating: number
  total: number
  verifiedTime: string
  reviews: {
    id: string
    logo: string
    userCompanyName: string
    completeTime: string
    review: string
    rating: number
  }[]
}

export interface CoveragePort {
  id: string
  countryName: string
  portName: string
  countryCode: string
}

export interface BusinessCoverage {
  nationalities: string[]
  vesselTypes: string[]
  [field: string]: unknown
}

/** One section of a company's profile; its content is JSON text. */
export interface ProfileSection {
  name: string
  json: string
}

export interface CompanyNews {
  id: string
  featurePic: string
  subject: string
  content: string
  createdDate: string
  updateDate?: string
}

/** For the company itself. The text stands in `data`, as JSON. */
export interface OwnNews extends Omit<CompanyNews, 'content' | 'createdDate'> {
  data: string
}

export const MiniSiteApi = {
  getSupplierXCompanyInfoDetail: (companyId: string) =>
    business.get<CompanyDetails>(pathOf(paths.supplierXCompanyDetail, companyId), unseen),
  doModifyCompanyInfo: (sections: ProfileSection[]) =>
    business.post(paths.modifyCompanyInfo, sections, unseen),
  getGtcDocuments: (loading = false) =>
    business.get<Nested<ProfileSection[]>>(paths.getGtcDocuments, { loading }),
  /** Takes the section "gtcDocuments", and no other. */
  addGTC: (sections: ProfileSection[]) => business.post(paths.addGTC, sections, unseen),
  sendMessage: (message: { targetCompanyId: string; name: string; email: string; message: string }) =>
    business.post(paths.sendMessage, message),

  /** With an `id` it changes that item. */
  addCompanyNews: (news: { id?: string; subject: string; content: string; featurePic: string }) =>
    business.post(paths.supplierXAddNews, news, unseen),
  deleteCompanyNews: (id: string) => business.post(paths.supplierXDeleteNews, { id }),
  getSupplierNewList: (companyId: string, offset: number, limit: number) =>
    business.get<Nested<CompanyNews[]>>(pathOf(paths.supplierXNews, companyId, offset, limit), unseen),
  /** The company's own news whose subject matches. */
  findEditNewsList: (query: { subject: string }) =>
    business.post<Nested<OwnNews[]>>(paths.findEditNewsList, query, unseen),
  getNewsDetails: (newsId: string) => business.get<string>(pathOf(paths.getNewsDetails, newsId), silent),

  /** A company that has never named any may have no list yet. */
  getPortCoverage: async (companyId: string) => {
    const path = pathOf(paths.supplierXPortCoverage, companyId)
    const { data = [], ...answer } = await business.get<CoveragePort[]>(path, unseen)
    return { ...answer, data }
  },
  getBusinessCoverage: (companyId: string) =>
    business.get<BusinessCoverage>(pathOf(paths.supplierXBusinessCoverage, companyId), silent),
  editBusinessCoverage: (coverage: BusinessCoverage) =>
    business.post(paths.supplierXEditBusinessCoverage, coverage),
  getSupplierReviews: (companyId: string, pageSize: number, pageNo: number) =>
    business.get<SupplierReviews>(pathOf(paths.supplierXReviews, companyId, pageSize, pageNo), unseen),
}
