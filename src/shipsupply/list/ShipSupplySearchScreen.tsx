/*
 * Puts one search field above two views that take turns: proposals while `search.isTyping` holds,
 * and otherwise the delivery port with the products found. The text, the mode and the current list
 * all live in one `SupplySearch`, which the field feeds through `search.type` and `submit`. Both
 * the keyboard's search key and a pressed proposal go through `submit`, so they end in the same
 * way.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar, type SearchBarHandle } from '@/components/header/SearchBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { CartButton } from '../common/CartButton'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { changeDeliveryPort } from '../common/changeDeliveryPort'
import { ProductListView } from './ProductListView'
import { Proposals } from './Proposals'
import type { ShelfParams } from './ShipSupplyFilterScreen'
import { SupplySearch } from './SupplySearch'

export interface SupplySearchParams extends Pick<ShelfParams, 'index' | 'selectedItem' | 'brandItem'> {
  keyword?: string
  /** Where to search: on a shelf, in a store. */
  categoryId?: string
  storeId?: string
}

/** Finds products by their name, category or code. */
export default observer(function ShipSupplySearchScreen({
  navigation,
  route: { params },
}: ScreenProps<SupplySearchParams | undefined>) {
  // The initializer runs once per mounted screen, so later changes of the route's params do not
  // build another search. Of the two chosen items only the ids are passed on; keyword, shelf,
  // store and index go through as they came.
  const [search] = useState(() => {
    const { selectedItem, brandItem, ...where } = params ?? {}
    return new SupplySearch({ ...where, subCategoryId: selectedItem?.id, brandId: brandItem?.id })
  })
  const field = useRef<SearchBarHandle>(null)
  // The order matters: the field's clear button is set from `search.text` as it stands after the
  // submit, not from the argument.
  const submit = (text: string) => {
    search.submit(text)
    // What was typed before a proposal was pressed is forgotten.
    field.current?.setClearButtonStatus(search.text)
  }
  useRefresh(search.load, onOpen)
  // The keyword as key mounts a new `ProductListView` when another word is searched for, so its
  // scroll position and the noted place of the cart button start afresh. A search for the same
  // keyword keeps the mounted view.
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <SearchBar
            ref={field}
            autoFocus={search.isTyping}
            value={search.text}
            hint={translate('SS_home_search_text')}
            returnKeyType="search"
            searchDelay={500}
            onValueChange={(text) => void search.type(text)}
            onSubmitEditing={({ nativeEvent }) => submit(nativeEvent.text)}
          />
        )}
        renderRight={() => <CartButton />}
      />
      {search.isTyping ? (
        <PageContainer avoidKBcover safeArea={false}>
          <Proposals search={search} onSubmit={submit} />
        </PageContainer>
      ) : (
        <>
          <CartDeliveryPortView onPortPress={() => void changeDeliveryPort(params?.categoryId)} />
          <PageContainer safeArea={false}>
            <ProductListView key={search.list.keyword} list={search.list} />
          </PageContainer>
        </>
      )}
    </>
  )
})
