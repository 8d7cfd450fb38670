import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { CartButton } from '../common/CartButton'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { changeDeliveryPort } from '../common/changeDeliveryPort'
import { ProductListView } from './ProductListView'
import { Proposals } from './Proposals'
import { SupplySearch } from './SupplySearch'

export interface SupplySearchParams {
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
  const [search] = useState(() => new SupplySearch(params))
  useRefresh(search.load, onOpen)
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <SearchBar
            autoFocus={search.isTyping}
            value={search.text}
            hint={translate('SS_home_search_text')}
            returnKeyType="search"
            searchDelay={500}
            onValueChange={(text) => void search.type(text)}
            onSubmitEditing={({ nativeEvent }) => search.submit(nativeEvent.text)}
          />
        )}
        renderRight={() => <CartButton />}
      />
      {search.isTyping ? (
        <PageContainer avoidKBcover safeArea={false}>
          <Proposals search={search} />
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
