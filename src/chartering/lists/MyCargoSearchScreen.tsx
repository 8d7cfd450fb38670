import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { charteringStatuses } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { ListSearch } from '@/kit/lists/ListSearch'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { pageAt, pageOf } from '../api/calls'
import { type DealSource, myCargoes, myOrders } from './DealLists'
import { MyCargoListItem } from './MyCargoListItem'
import { MyOrderListItem } from './MyOrderListItem'

export interface MyDealSearchParams {
  /** In the owner's orders, and not in the charterer's cargoes. */
  isOrder?: boolean
}

interface SearchProps<Row> {
  navigation: ScreenNavigation
  source: DealSource<Row>
  /** Where earlier searches are kept. */
  history: string
  hint: string
  renderItem(row: Row): ReactElement
}

/** In all tabs at once. */
function searchIn<Row>(source: DealSource<Row>, history: string) {
  return new ListSearch<Row>(
    async (keyword, { loaded }) => {
      const { data, ...answer } = await source.load({
        tag: charteringStatuses.all,
        keyword,
        page: pageAt(loaded),
      })
      return isDone(answer) && data ? pageOf(data.rows, loaded) : undefined
    },
    new SearchHistory(history),
    { idOf: source.idOf },
  )
}

const DealSearch = observer(function DealSearch<Row>({
  navigation,
  source,
  history,
  hint,
  renderItem,
}: SearchProps<Row>) {
  const [search] = useState(() => searchIn(source, history))
  return <ListSearchPage navigation={navigation} hint={hint} search={search} renderItem={renderItem} />
}) as <Row>(props: SearchProps<Row>) => ReactElement

/** Searches the user's own deals of one side. */
export default observer(function MyCargoSearchScreen({
  navigation,
  route,
}: ScreenProps<MyDealSearchParams | undefined>) {
  return route.params?.isOrder ? (
    <DealSearch
      navigation={navigation}
      source={myOrders}
      history="CharteringOrderSearches"
      hint={translate('CH_my_order')}
      renderItem={(offer) => <MyOrderListItem item={offer} />}
    />
  ) : (
    <DealSearch
      navigation={navigation}
      source={myCargoes}
      history="CharteringCargoSearches"
      hint={translate('CH_mycargo_title')}
      renderItem={(cargo) => <MyCargoListItem item={cargo} />}
    />
  )
})
