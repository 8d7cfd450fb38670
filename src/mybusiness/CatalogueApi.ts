import { type Page, send, unseen } from '@/core/api/calls'
import { paths } from './endpoints'

/** One item of a specification. */
export interface ProductSpecification {
  id: string
  specId: string
}

/** What can be said of the products of a category: one item of each. */
export interface CategorySpecification {
  id: string
  name: string
  items: { id: string; name: string }[]
}

export type ProductLanguage = 'en' | 'zh'

export interface Unit {
  uom: string
  description: string
}

/** One entry of a supplier's catalogue, in one language. */
export interface SupplierProduct {
  id: string
  name: string
  visible?: boolean
  /** In which it is described. */
  acceptLanguage?: ProductLanguage[]
  images?: { url: string; uid?: string }[]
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

/** An entry as its company saves it, in one language. A fixed price has equal ends. */
export interface WrittenProduct {
  categoryId: string
  companyId: string
  descLink: string
  id?: string
  images: { url: string; uid: string }[]
  languageType: ProductLanguage
  name: string
  priceMax: string
  priceMin: string
  priceType: string
  specs: { specId: string; specItemId: string }[]
  standardProductId?: string
  uom: string
}

interface ContentQuery {
  id: string
  content: { detailLocale: ProductLanguage }
}

export const CatalogueApi = {
  /** Newest first. */
  getSupplierXProducts: (storeId: string, pageSize: number, startPage: number, name?: string) => {
    const form = { pageSize, startPage, storeId, sortBy: 'date', sortType: 'desc', name }
    return send<Page<SupplierProduct>>(paths.supplierXProducts, form, unseen)
  },
  addProduct: (form: { userId: string; addArrays: WrittenProduct[] }) => send(paths.addProduct, form),
  editProduct: (product: WrittenProduct) => send(paths.editProduct, product),
  deleteProduct: (form: { productId: string }) => send(paths.supplierXProductDelete, form),
  setProductVisible: (form: { productId: string; visible: 0 | 1 }) => send(paths.setProductVisible, form),
  getProductContentForLanguage: (form: ContentQuery) =>
    send<SupplierProduct>(paths.supplierXGetProductContentForLanguage, form, unseen),
  getUomList: (query: { detailLocale: string }) => send<Unit[]>(paths.getUomList, query, unseen),
  /** `id` is the category's. */
  getProductContentCategoryspec: (form: ContentQuery) =>
    send<CategorySpecification[]>(paths.getProductContentCategoryspec, form, unseen),
  getCategoryFirstLevel: (form: { id: string }) =>
    send<CatalogueCategory[]>(paths.getCategoryFirstLevel, form),
  getCategorySecondLevel: (form: { id: string; userId: string }) =>
    send<CatalogueCategory[]>(paths.getCategorySecondLevel, form),
}
