import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { ListSearch } from '@/kit/lists/ListSearch'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { MarineServiceApi } from '../../MarineServiceApi'
import { idOf } from './MSOrderListStore'
import { OrderCard } from './OrderCard'

async function findOrders(keyword: string, { page: pageIndex }: { page: number }) {
  const pagination = { pageIndex, pageSize: 10 }
  const answer = await MarineServiceApi.getOrderList({ status: 'All', keyword, pagination })
  return isDone(answer) ? { rows: answer.data?.list ?? [], total: answer.data?.total } : undefined
}

/** Finds an order by its number, its service, its port or its vessel. */
export default observer(function MarineServiceSearchScreen({ navigation }: ScreenProps) {
  const [search] = useState(
    () => new ListSearch(findOrders, new SearchHistory('MarineServiceOrderListSearchHistory'), { idOf }),
  )
  return (
    <ListSearchPage
      navigation={navigation}
      search={search}
      hint={translate('MS_services_orderno')}
      emptyText={translate('MS_no_order')}
      renderItem={(order) => <OrderCard order={order} />}
    />
  )
})
