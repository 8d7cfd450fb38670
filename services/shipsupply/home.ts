import {
  getFilterSpecifications,
  getFilterSubCategories,
  getShipSupplyProviderFilter,
  getShipSupplySellingFilter,
  HRBMockURL,
} from '@/core/settings/ApiEndpoints'
import * as paths from '@/home/endpoints'
import { companyList, homeLists } from '../home/lists'
import { sellersIn, sellingList } from '../home/offered'
import { sceneOf } from '../pictures'
import { companies } from '../records/companies'
import { recommended } from '../records/products'
import { at, done } from '../reply'
import { shop, specifications, subCategories } from './shop'

/** Every third is of the platform's own store. */
const products = () =>
  recommended.map((product, index) => {
    const platform = companies.find(({ bizType }) => bizType === 'hrb_supplier')
    const isOwn = index % 3 === 0
    return {
      ...product,
      url: sceneOf(product.name.split(',')[0] ?? '', 300, 300),
      rating: 4.4,
      isByHRB: isOwn ? 1 : 0,
      ...(isOwn && { storeId: platform?.id, storeName: platform?.name, storeRating: platform?.rating }),
    }
  })

export const listsAtHome = homeLists(
  sellingList({
    ...{ id: 0, path: paths.getShipSupplyProduct, name: ['Products', '产品'] },
    rows: products,
    filter: { path: getShipSupplySellingFilter, shop },
  }),
  companyList({
    ...{ id: 1, path: paths.getShipSupplySupplier, name: ['Suppliers', '供应商'] },
    companies: () => sellersIn('SS'),
    filter: getShipSupplyProviderFilter,
  }),
)

listsAtHome.get(at(HRBMockURL, getFilterSubCategories), (c) =>
  done(c, subCategories(c.req.query('categoryId'), c.req.header('language') === 'zh')),
)
listsAtHome.get(at(HRBMockURL, getFilterSpecifications), (c) =>
  done(c, specifications(c.req.query('subCategoryId'), c.req.header('language') === 'zh')),
)

export const hits = () =>
  products().map(({ id, url, ...product }) => ({ ...product, dataId: id, imageUrl: url, currency: 'USD' }))
