import { type Page, readAs, send, unseen } from '@/core/api/calls'
import { paths } from './endpoints'

/** One item of a specification. */
export interface ProductSpecification {
  specId: string
  specItemId: string
}

/** What can be said of the products of a category: one item of each. */
export interface CategorySpecification {
  /** The one by which products name it. */
  id: string
  name: string
  items: { id: string; name: string }[]
}

interface WrittenSpecification {
  id: string
  name: string
  items?: { id: string; name: string; specId?: string }[]
}

/** Where its items say to which one they belong, its own `id` is another. */
const readSpecification = ({ id, name, items = [] }: WrittenSpecification): CategorySpecification => ({
  id: items.find(({ specId }) => specId)?.specId ?? id,
  name,
  items,
})

export type ProductLanguage = 'en' | 'zh'

export interface Unit {
  uom: string
  description: string
}

/** One entry of a supplier's catalogue, in one language. */
export interface SupplierProduct {
  /** What is said in one language may have an id of its own. */
  id?: string
  name: string
  images?: { url: string; uid?: string }[]
  /** "FIXED", "RANGE" or "QUOTE". */
  priceType?: string
  price?: string | number
  priceMin?: string | number
  priceMax?: string | number
  uom?: string
  specs?: ProductSpecification[]
  /** Address of the long description. */
  descLink?: string
  categoryId?: string
  standardProductId?: string
  companyId?: string
}

/** The same in the lists of its company. */
export interface ListedProduct extends Omit<SupplierProduct, 'specs' | 'descLink'> {
  id: string
  visible?: boolean
  /** In which it is described. */
  acceptLanguage?: ProductLanguage[]
  /** One of `ITEM_TYPE`. Only some servers say it. */
  category?: number | string
  companyName?: string
  categoryName?: string
  categoryCode?: string
  /** 0 where it cannot be ordered. */
  addToCart?: number
  createdDate?: string | number
  /** Of a training course. */
  commencementDate?: string
  duration?: string
  minimumAttendee?: number
}

/** Nobody has confirmed by which words servers name a language. */
const readLanguage = (name: string): ProductLanguage => (/^(zh|chinese)/i.test(name) ? 'zh' : 'en')

type ReadListedProduct = Omit<ListedProduct, 'acceptLanguage'> & { acceptLanguage?: string[] }

const readListedProduct = ({ acceptLanguage, ...product }: ReadListedProduct): ListedProduct => ({
  ...product,
  acceptLanguage: acceptLanguage?.map(readLanguage),
})

/** Some servers call the item of a specification by its `id`. */
type ReadProduct = Omit<SupplierProduct, 'specs'> & {
  specs?: (Partial<ProductSpecification> & { specId: string; id?: string })[]
}

const readProduct = ({ specs = [], priceType, ...product }: ReadProduct): SupplierProduct => ({
  ...product,
  // Servers write it in either case.
  priceType: priceType?.toUpperCase(),
  specs: specs.map(({ specId, id = '', specItemId = id }) => ({ specId, specItemId })),
})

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
  specs: ProductSpecification[]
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
    return readAs(
      send<Partial<Page<ReadListedProduct>>>(paths.supplierXProducts, form, unseen),
      ({ content, ...page }): Partial<Page<ListedProduct>> => ({
        ...page,
        content: content?.map(readListedProduct),
      }),
    )
  },
  addProduct: (form: { userId: string; addArrays: WrittenProduct[] }) => send(paths.addProduct, form),
  editProduct: (product: WrittenProduct) => send(paths.editProduct, product),
  deleteProduct: (form: { productId: string }) => send(paths.supplierXProductDelete, form),
  setProductVisible: (form: { productId: string; visible: 0 | 1 }) => send(paths.setProductVisible, form),
  getStoreManagementList: (storeId: string, offset: number, limit: number, type: string) =>
    send(paths.getStoreManagementList, { ...unseen, parameters: { offset, type, limit, storeId } }),
  getProductContent: (form: { productId: string }, loading = true) =>
    readAs(send<ReadProduct>(paths.supplierXProductContent, form, { loading }), readProduct),
  getProductContentForLanguage: (form: ContentQuery) =>
    readAs(send<ReadProduct>(paths.supplierXGetProductContentForLanguage, form, unseen), readProduct),
  getUomList: (query: { detailLocale: string }) => send<Unit[]>(paths.getUomList, query, unseen),
  /** `id` is the category's. */
  getProductContentCategoryspec: (form: ContentQuery) =>
    readAs(send<WrittenSpecification[]>(paths.supplierXGetProductContentCategoryspec, form, unseen), (rows) =>
      rows.map(readSpecification),
    ),
  getCategoryFirstLevel: (form: { id: string }) =>
    send<CatalogueCategory[]>(paths.getCategoryFirstLevel, form),
  /** What lies below a category: nothing, when it is one of the last. */
  getCategorySecondLevel: (form: { id: string; userId: string }) =>
    send<CatalogueCategory[]>(paths.getCategorySecondLevel, form),
  getCategoryProducts: (
    form: { categoryId: string; name: string; pageSize: number; startPage: number },
    loading = true,
  ) => send<Partial<Page<SupplierProduct>>>(paths.getCategoryProducts, form, { loading }),
  /** The fields by which the products of a category are specified. */
  getCategorySpec: (query: object) => send(paths.getCategorySpec, query),
}
