import * as paths from '@/core/settings/ApiEndpoints'
import { business, type Nested, type Page, pathOf, silent } from './calls'
import type { NewsRecord } from './home'

export interface ContactPerson {
  name: string
  department: string
  designation: string
  email: string
  mobile: string
  phoneCountryCode: string
  phoneDialingCode: string
}

export interface StoredPicture {
  name?: string
  url: string
  /** The text "true" marks a chosen banner. */
  selected?: string
}

export interface CompanyDetails {
  rating?: number
  serviceRating?: number
  qualityRating?: number
  priceRating?: number
  total?: number
  verifiedTime?: string
  companyName: string
  logoUrl: string
  isVerify: boolean
  isDirectSale: boolean
  hasBussinessType: boolean
  companyIntro: string
  bussiType: string
  established: string
  transaction: string
  licenses: StoredPicture[]
  bannerImages: StoredPicture[]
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
  contact: ContactPerson[]
}

export interface SupplierCompany {
  companyId: string
  companyName: string
  logoUrl: string
  countryName: string
  countryCode: string
  /** Average, and number of reviews. */
  rating: number
  total: number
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

export interface ProductSpecification {
  id: string
  specId: string
  [field: string]: unknown
}

/** One entry of a supplier's catalogue, in one language. */
export interface SupplierProduct {
  id: string
  name: string
  visible?: boolean
  images: { url: string; uid?: string }[]
  /** "FIXED", "RANGE" or "QUOTE". */
  priceType: string
  price?: string
  priceMin?: string
  priceMax?: string
  uom: string
  specs: ProductSpecification[]
  /** Address of the long description. */
  descLink?: string
  categories?: unknown
  categoryCode?: string
  categoryId: string
  subCategory?: string
  standardProductId?: string
  hrbCreditAcceptable?: number
  companyId: string
  companyName: string
  companyLocation: string
  logoUrl: string
  addToCart?: unknown
}

export interface CatalogueCategory {
  id: string
  name: string
}

export interface FleetVessel {
  nameOfShip: string
  shipType: string
  imo: string
  mmsi: string
  countryCode: string
  flagCode: string
}

export interface OpenPosition {
  id: string
  nameOfShip: string
  countryCode: string
  shipType: string
  openDate?: string
  openPort: string
  /** "1" or "Open", "0" or "Close". */
  status: string
  /** "0" hides it from searches. */
  isSearchable: string | number
}

export interface OpenPositionUpdate {
  id: string
  nameOfShip: string
  status: string
  openDate: string
  openPort: string
  openPortId: string
  isSearchable: '0' | '1'
}

interface ProductLanguage {
  id: string
  content: { detailLocale: string }
}

const unseen = { loading: false }
/** The caller says whether the loading indicator shows. */
const switched =
  <Form extends object, Data = unknown>(path: string) =>
  (form: Form, loading = true) =>
    business.post<Data>(path, form, { loading })

export const minisiteApi = {
  getSupplierXCompanyInfoDetail: (companyId: string) =>
    business.get<CompanyDetails>(pathOf(paths.supplierXCompanyDetail, companyId)),
  getSupplierCompanyInfoDetail: (companyId: string) =>
    business.get<SupplierCompany>(pathOf(paths.supplierCompanyDetail, companyId)),
  selectCompanyInfo: switched<{ id: string }, Partial<CompanyDetails>>(paths.selectCompanyInfo),
  doModifyCompanyInfo: (sections: ProfileSection[]) =>
    business.post(paths.modifyCompanyInfo, sections, unseen),
  getGtcDocuments: (loading = false) =>
    business.get<Nested<ProfileSection[]>>(paths.getGtcDocuments, { loading }),
  addGTC: switched<ProfileSection[]>(paths.modifyCompanyInfo),
  sendMessage: (message: { targetCompanyId: string; name: string; email: string; message: string }) =>
    business.post(paths.sendMessage, message),

  /** With an `id` it changes that item. */
  addCompanyNews: (news: { id?: string; subject: string; content: string; featurePic: string }) =>
    business.post(paths.supplierXAddNews, news, unseen),
  deleteCompanyNews: (id: string) => business.post(paths.supplierXDeleteNews, { id }),
  getSupplierNewList: (companyId: string, offset: number, limit: number) =>
    business.get<Nested<NewsRecord[]>>(pathOf(paths.supplierXNews, companyId, offset, limit)),
  /** The company's own news whose subject matches. */
  findEditNewsList: (query: { subject: string }) =>
    business.post<Nested<NewsRecord[]>>(paths.findEditNewsList, query, unseen),
  getNewsDetails: (newsId: string) => business.get<string>(pathOf(paths.getNewsDetails, newsId), silent),

  getPortCoverage: (companyId: string) =>
    business.get<CoveragePort[]>(pathOf(paths.supplierXPortCoverage, companyId)),
  getBusinessCoverage: (companyId: string) =>
    business.get<BusinessCoverage>(pathOf(paths.supplierXBusinessCoverage, companyId)),
  editBusinessCoverage: (coverage: BusinessCoverage) =>
    business.post(paths.supplierXEditBusinessCoverage, coverage),
  getSupplierReviews: (companyId: string, pageSize: number, pageNo: number) =>
    business.get<SupplierReviews>(pathOf(paths.supplierXReviews, companyId, pageSize, pageNo)),

  /** Newest first. */
  getSupplierXProducts: (storeId: string, pageSize: number, startPage: number, name?: string) => {
    const form = { pageSize, startPage, storeId, sortBy: 'date', sortType: 'desc', name }
    return business.post<Page<SupplierProduct>>(paths.supplierXProducts, form, unseen)
  },
  getStoreManagementList: <Data = unknown>(storeId: string, offset: number, limit: number, type: string) => {
    const parameters = { offset, type, limit, storeId }
    return business.get<Data>(paths.getStoreManagementList, { parameters, ...unseen })
  },
  addProduct: switched<{ userId: string; addArrays: object[] }>(paths.addProduct),
  editProduct: (product: object) => business.post(paths.editProduct, product, silent),
  deleteProduct: switched<{ productId: string }>(paths.supplierXProductDelete),
  setProductVisible: switched<{ productId: string; visible: 0 | 1 }>(paths.setProductVisible),
  getProductContent: switched<{ productId: string }, SupplierProduct>(paths.supplierXProductContent),
  getProductContentForLanguage: (form: ProductLanguage) =>
    business.post<SupplierProduct>(paths.supplierXGetProductContentForLanguage, form, unseen),
  getProductContentCategoryspec: (form: ProductLanguage) =>
    business.post<ProductSpecification[]>(paths.supplierXGetProductContentCategoryspec, form, unseen),
  getUomList: (query: { detailLocale: string }) =>
    business.post<{ uom: string; description: string }[]>(paths.getUomList, query, unseen),
  getCategoryFirstLevel: switched<{ id: string }, CatalogueCategory[]>(paths.getCategoryFirstLevel),
  getCategorySecondLevel: switched<{ id: string; userId: string }, CatalogueCategory[]>(
    paths.getCategorySecondLevel,
  ),
  getCategoryProducts: switched<
    { categoryId: string; name: string; pageSize: number; startPage: number },
    Page<SupplierProduct>
  >(paths.getCategoryProducts),
  getCategorySpec: (query: object) =>
    business.post<ProductSpecification[]>(paths.getCategorySpec, query, unseen),

  getCompanyFleetList: (companyId: string) =>
    business.get<FleetVessel[]>(pathOf(paths.getCompanyFleetList, companyId), silent),
  getOpenPositionList: (companyId: string) =>
    business.get<OpenPosition[]>(pathOf(paths.getOpenPositionList, companyId), silent),
  updateOpenPosition: (position: OpenPositionUpdate) =>
    business.post(paths.updateOpenPosition, position, silent),
}
