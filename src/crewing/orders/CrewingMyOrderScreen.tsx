/*
 * Puts three kinds of order of a crewing buyer on pages under one row of segment tabs. The
 * selected index is the only state: the tabs set it and the pages follow it. An event from
 * elsewhere can also set it, which brings the training page forward and tells the order lists to
 * refresh.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { DeviceEvents } from '@/core/events/Emitter'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { Role, RoleType } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { onEvent, useRefresh } from '@/kit/page/useRefresh'
import { CompanyOrders, OrderManagementTabs, REFRESH_ORDERS } from '@/rfq'
import { RETURN_TO_TRAINING } from './events'
import { ManningOrders } from './ManningOrders'

/**
 * Position alone ties a label to its page, so this list, TRAINING and the pages array below have
 * to keep the same order.
 */
const TABS = ['Crew_home_btn_Crew_Manning', 'Crew_home_btn_Agencies', 'CW_Training_label']
const TRAINING = 2

export interface MyOrdersParams {
  /** Opens the training orders. */
  training?: boolean
}

interface Props {
  navigation: ScreenNavigation
  /** None where it is a tab of the business. */
  route?: { params?: MyOrdersParams }
}

/** What the user has asked for and ordered: whole crews, people from agencies, training. */
export default observer(function CrewingMyOrderScreen({ navigation, route }: Props) {
  // The parameter only gives the first value. If the route's parameters change while the screen
  // stays mounted, the tab does not move.
  const [selected, select] = useState(route?.params?.training ? TRAINING : 0)
  const returnToTraining = () => {
    // Selecting the tab does not by itself fetch anything, hence the event after it. ManningOrders
    // listens to REFRESH_ORDERS as well, so the whole crews are renewed along with the training
    // orders.
    select(TRAINING)
    DeviceEvents.publish(REFRESH_ORDERS, '')
  }
  useRefresh(returnToTraining, onEvent(RETURN_TO_TRAINING))
  // One pair serves two pages with different property names: the agencies take it as Role and
  // RoleType, the training orders by spreading it as line and side.
  const side = { line: Role.Crewing, side: RoleType.Buyer }
  const pages = [
    <ManningOrders key="manning" navigation={navigation} />,
    <OrderManagementTabs key="agencies" navigation={navigation} Role={side.line} RoleType={side.side} />,
    <CompanyOrders key="training" navigation={navigation} {...side} />,
  ]
  return (
    <>
      <HeaderBar title={translate('ME_mybusiness_myorder')} navigation={navigation} />
      <View style={styles.kinds}>
        <Tabs look="segments" labels={TABS.map(translate)} selected={selected} onSelect={select} />
      </View>
      <PageContainer safeArea={false}>
        <UsersOnly>
          <KeptPages eager count={pages.length} selected={selected} render={(index) => pages[index]} />
        </UsersOnly>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  kinds: {
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
  },
})
