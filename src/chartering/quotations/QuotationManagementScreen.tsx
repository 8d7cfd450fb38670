/*
 * Lists the offers a company has made under tabs by status, with numbers, a search and a renewal
 * on each return. CharteringListStore holds rows, numbers and keyword. Another screen can choose
 * the tab through the route's params, as the details page does after a delivery.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { EmptyView } from '@/components/page/EmptyView'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, useRefresh } from '@/kit/page/useRefresh'
import { MyOrderListItem } from '../lists/MyOrderListItem'
import { CharteringListStore } from './CharteringListStore'
import { SearchHeader } from './SearchHeader'

/**
 * Matches the store's lists and numbers by position. The last must stay the one for all offers,
 * since the empty view below reads the last number.
 */
const TITLES = ['CH_offered', 'CH_onSub', 'CH_co_fixed', 'CH_delivered', 'lang_All']

export interface QuotationsParams {
  /** The tab that is shown first, from 0. */
  tab?: number
}

/** All offers that the user's company has made. */
export default observer(function QuotationManagementScreen({
  navigation,
  route,
}: ScreenProps<QuotationsParams | undefined>) {
  const [store] = useState(() => new CharteringListStore())
  const { lists, listCount, keyword } = store
  const { params } = route
  // Whoever leads here again means another tab.
  useEffect(() => {
    // Tab 0 counts as a choice, so the test is for undefined and not for a falsy value. The effect
    // follows the params object, so a new one with the same tab runs it again.
    if (params?.tab !== undefined) store.changeTagForIndex(Number(params.tab))
  }, [store, params])
  useRefresh(lists.renew, onReturn(navigation))
  return (
    <>
      <SearchHeader
        navigation={navigation}
        route="QuotationManagementScreen"
        title={translate('CH_quotation_management')}
        onSearch={store.setKeyword}
      />
      <PageContainer safeArea={false}>
        <UsersOnly>
          <StatusListsView
            lists={lists}
            titles={TITLES}
            counts={listCount}
            list={() => ({
              // The hint to find cargo appears in an empty tab when there is no keyword and the
              // last number is 0 or not yet known. With the numbers 0, 0, 0, 2, 2 the first tab is
              // empty, but the last number is 2, so the hint stays away.
              renderItem: (offer) => <MyOrderListItem item={offer} isQuotation />,
              ListEmptyComponent:
                keyword || listCount.at(-1) ? undefined : (
                  <EmptyView
                    text={translate('CH_no_quotations')}
                    action={translate('CH_find_cargo')}
                    onAction={() => navigation.navigate('FindCargo')}
                  />
                ),
            })}
          />
        </UsersOnly>
      </PageContainer>
    </>
  )
})
