import { business, type Page, silent, unseen } from '@/core/api/calls'
import * as paths from './endpoints'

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

interface ProductLanguage {
  id: string
  content: { detailLocale: string }
}

/** The caller says whether the loading indicator shows. */
const switched =
  <Form extends object, Data = unknown>(path: string) =>
  (form: Form, loading = true) =>
    business.post<Data>(path, form, { loading })

export const CatalogueApi = {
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
}
