/*
 * Lists the items of one company, read in pages of ten, and lets the user open one or put it in
 * the cart. The route's parameters settle the kind of items once per render, and the request then
 * asks either for services or for products. The list says how many rows it has loaded, and the
 * next page is worked out from that.
 */
import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import { listsApi } from '@/core/api/lists'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { HOME_LIST_TYPE, ITEM_TYPE, LIST_REQUEST_FROM } from '@/core/settings/codes'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { addToCompanyCart } from '@/shipsupply'
import { getTypeByCategoryCode, type MixedItem } from './items'
import { MixedItemList } from './MixedItemList'

const PAGE = 10

export interface CatalogueParams {
  /** The company: the user's own without one. */
  store_id?: string
  /** Its line of business, or the kind of its items, one of `ITEM_TYPE`. */
  category_code?: string
  item_type?: number
}

/**
 * A category code wins over the item type. With neither, the first of the user's own categories
 * decides.
 */
function kindOf({ category_code, item_type }: CatalogueParams) {
  const [own] = currentUser.userInformation.categories
  return category_code || !item_type ? getTypeByCategoryCode(category_code || own) : Number(item_type)
}

interface Props {
  navigation: ScreenNavigation
  params: CatalogueParams
}

/** What another company offers. */
export const CompanyItems = observer(function CompanyItems({ navigation, params }: Props) {
  const kind = kindOf(params)
  // Only the service type asks for services; every other kind is read as products.
  const read = (startPage: number) =>
    listsApi.getHomeList<MixedItem[]>({
      type: HOME_LIST_TYPE.spareParts,
      startPage,
      pageSize: PAGE,
      activeStatus: '1',
      isProduct: kind === ITEM_TYPE.service ? '0' : '1',
      requestFrom: LIST_REQUEST_FROM.store,
      storeId: params.store_id,
    })
  return (
    <>
      <HeaderBar title={translate('minisite_product_service')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <MixedItemList
          onRequest={async (loaded, done) => {
            // A page that was not full was the last.
            if (loaded % PAGE) return done([])
            // With 20 rows loaded this asks for page 3. With 23 the remainder of 3 has already
            // ended the list above.
            const answer = await read(loaded / PAGE + 1)
            // Undefined stands for a failed read, so that it is not taken for the end of the list.
            return done(isDone(answer) ? (answer.data ?? []) : undefined)
          }}
          onItemClick={({ id }) => navigation.navigate('productDetail', { product_id: id })}
          onAddToCart={({ id }) => addToCompanyCart(id)}
        />
      </PageContainer>
    </>
  )
})
