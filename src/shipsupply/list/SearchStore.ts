import { makeAutoObservable } from 'mobx'
import { type CartItem, cartApi } from '@/core/api/cart'
import { listsApi } from '@/core/api/lists'
import { placesApi } from '@/core/api/places'
import { LIST_REQUEST_FROM } from '@/core/settings/codes'
import { CatalogueApi } from '../api/CatalogueApi'

/** What can be searched for, each by its place here. */
export const CATEGORY = ['Products', 'Services', 'Suppliers'] as const

const PAGE = 10

/** One search over products, services and those who sell them. */
class CatalogueSearch {
  keyword = ''
  /** Where services are wanted. */
  portId = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Each with its name as the `title`, as suggestions have it. */
  async doSearchPort(text = '') {
    const { data } = text ? await placesApi.portsForKey(text) : {}
    return (data ?? []).map((port) => ({ ...port, title: port.name }))
  }

  /** `offset`: how many rows there are already. */
  async doSearchPro(offset: number, category: number, pageSize = PAGE) {
    const { keyword, portId } = this
    const page = Math.floor(offset / pageSize) + 1
    switch (CATEGORY[category]) {
      case 'Products':
        return CatalogueApi.findByName(keyword, page, pageSize)
      case 'Services':
        return listsApi.getHomeList<Record<string, unknown>[]>({
          requestFrom: LIST_REQUEST_FROM.search,
          searchKeyword: keyword,
          startPage: page,
          pageSize,
          visible: '1',
          portId,
          isProduct: 0,
        })
      case 'Suppliers':
        return CatalogueApi.getStoreSupplySupplierSearch(keyword, page, pageSize)
      default:
        return undefined
    }
  }

  addToCart(item: CartItem) {
    return cartApi.addToCart(item)
  }
}

export const SearchStore = new CatalogueSearch()
