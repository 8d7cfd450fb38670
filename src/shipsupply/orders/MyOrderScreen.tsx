import { observer } from 'mobx-react-lite'
import { useContext, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { EmptyView } from '@/components/page/EmptyView'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onEvent, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { OrderStatusNote } from '@/rfq'
import { keepShopping, SHOW_ORDERS_IN_HUB } from '../order/afterOrder'
import { SupplyOrderTab } from './orderStatus'
import { SupplyOrderCard } from './SupplyOrderCard'
import { SupplyOrders } from './SupplyOrders'

export interface MyOrderParams {
  /** The code of the tab to begin with. */
  currentTab?: string
  /** Without a header. */
  isEnterFromMe?: boolean
}

interface MyOrderScreenProps {
  navigation: ScreenNavigation
  route?: { params?: MyOrderParams }
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

const TIPS = Object.fromEntries(SupplyOrderTab.map(({ tab, tips }) => [tab, tips]))

/** What the user has ordered in the shop, or of what suppliers have offered. */
export default observer(function MyOrderScreen({ navigation, route, isEnterFromMe }: MyOrderScreenProps) {
  const [orders] = useState(() => new SupplyOrders(route?.params?.currentTab))
  const { lists } = orders
  const params = route?.params
  const isBare = params?.isEnterFromMe
  const top = useContext(SafeAreaInsetsContext)?.top
  // Whoever leads here again means another tab.
  useLayoutEffect(() => {
    if (params) orders.showTab(params)
  }, [orders, params])
  useRefresh(lists.renew, onReturn(navigation))
  useRefresh(() => lists.reload(), onSignIn)
  useRefresh(orders.showTab, onEvent(SHOW_ORDERS_IN_HUB))
  return (
    <>
      {isBare && <View style={[styles.top, { height: top }]} />}
      {!isBare && !isEnterFromMe && (
        <HeaderBar title={translate('SS_OrderConfirmed_commonheader_title')} navigation={navigation} />
      )}
      <PageContainer safeArea={false}>
        <UsersOnly>
          <StatusListsView
            lists={lists}
            titles={SupplyOrderTab.map(({ title }) => title)}
            counts={lists.counts ?? []}
            list={(index) => ({
              renderItem: (order) => <SupplyOrderCard order={order} onStep={lists.renew} />,
              ListHeaderComponent: (
                <View style={styles.note}>
                  <OrderStatusNote notes={TIPS} tab={SupplyOrderTab[index]?.tab ?? ''} />
                </View>
              ),
              ListEmptyComponent: (
                <EmptyView
                  title={translate('SS_order_list_empty_text')}
                  action={translate('SS_order_Keep_Shopping')}
                  onAction={keepShopping}
                />
              ),
            })}
          />
        </UsersOnly>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  top: { backgroundColor: AppColors.darkBlue },
  note: { paddingTop: AppDimens.space_small, marginBottom: -AppDimens.space_small },
})
