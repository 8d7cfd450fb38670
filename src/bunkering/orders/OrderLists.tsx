/*
 * Lays out the five tabs of orders for buyers and suppliers alike; the host supplies the store,
 * the cards and the hints. Rows and counts come from store.lists, and being an observer the view
 * redraws when they change. Coming back to the screen renews the lists, and signing in reloads
 * them. Tabs are known by their index here, so titles, pages and tabKeyList must keep the same
 * order.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { EmptyView, type EmptyViewProps } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { OrderStatusNote } from '@/rfq'
import { type OrdersStore, tabKeyList } from './OrdersStore'

/**
 * Matched by position with tabKeyList: index 1 is 'U' and reads 'BU_Unpaid_Orders'. Reordering one
 * without the other would put orders under wrong titles.
 */
const TITLES = [
  'BU_New_Orders',
  'BU_Unpaid_Orders',
  'BU_Confirmed_Orders',
  'BU_Delivered_Orders',
  'BU_Closed',
]

export interface OrdersHostProps {
  navigation: ScreenNavigation
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

/**
 * Row ties the store to renderItem, so that a host's card gets the record type its store holds.
 * The cast after the component keeps this parameter for callers.
 */
interface OrderListsProps<Row extends { rfqNo: string; status: string }> extends OrdersHostProps {
  title: string
  store: OrdersStore<Row>
  /** What can be done under a tab, by its code; keys. */
  notes: Record<string, readonly string[] | undefined>
  /** How an order begins: below the first tab, while nothing is there. */
  start?: Pick<EmptyViewProps, 'action' | 'onAction'>
  renderItem(item: Row): ReactElement
  onSearch(): void
}

/** The orders of one side, for its two hosts. */
export const OrderLists = observer(function OrderLists<Row extends { rfqNo: string; status: string }>({
  navigation,
  isEnterFromMe,
  title,
  store,
  notes,
  start,
  renderItem,
  onSearch,
}: OrderListsProps<Row>) {
  const { lists } = store
  // An order may have moved on in a screen opened from its card, so the lists are renewed when the
  // user returns.
  useRefresh(lists.renew, onReturn(navigation))
  useRefresh(() => lists.reload(), onSignIn)
  // Inside another screen the header is left out, and the search button with it. Hints stand above
  // a tab that has rows; an empty one shows EmptyView instead, with the start button under index 0
  // alone.
  return (
    <>
      {!isEnterFromMe && (
        <HeaderBar
          title={title}
          navigation={navigation}
          rightIcon={images.icon.search}
          rightLabel={translate('lang_search')}
          onRightPress={onSearch}
        />
      )}
      <PageContainer safeArea={false}>
        <StatusListsView
          lists={lists}
          titles={TITLES}
          counts={lists.counts ?? []}
          list={(tab) => ({
            renderItem,
            ListHeaderComponent: lists.pages[tab]?.list.length ? (
              <View style={styles.note}>
                <OrderStatusNote notes={notes} tab={tabKeyList[tab] ?? ''} />
              </View>
            ) : undefined,
            ListEmptyComponent: (
              <EmptyView title={translate('BU_no_orders')} {...(tab === 0 ? start : undefined)} />
            ),
          })}
        />
      </PageContainer>
    </>
  )
}) as <Row extends { rfqNo: string; status: string }>(props: OrderListsProps<Row>) => ReactElement

/**
 * The negative bottom margin takes back the space that the top padding adds, so the note does not
 * push the first card further down.
 */
const styles = StyleSheet.create({
  note: { paddingTop: AppDimens.space_small, marginBottom: -AppDimens.space_small },
})
