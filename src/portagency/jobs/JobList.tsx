import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { OrderStatusNote } from '@/rfq'
import { CALL_TAB_TITLES, CALL_TABS, callLists } from '../callLists'
import { PortAgencyApi } from '../PortAgencyApi'
import { JobCard } from './JobCard'

const NOTES = {
  O: ['PA_job_open_note'],
  A: ['PA_inProgress_note'],
  V: ['PA_delivered_note'],
  Z: ['PA_completed_note'],
}

/** The port calls that an agency was asked for, by how far they are. */
export default observer(function JobList({ navigation }: { navigation: ScreenNavigation }) {
  const [lists] = useState(() => callLists(PortAgencyApi.getSellOrders))
  useRefresh(lists.renew, onReturn(navigation))
  useRefresh(() => lists.reload(), onSignIn)
  return (
    <>
      <HeaderBar
        title={translate('lang_Sell_Orders')}
        navigation={navigation}
        rightIcon={images.icon.search}
        rightLabel={translate('lang_search')}
        onRightPress={() => navigation.navigate('PDAJobSearch')}
      />
      <PageContainer safeArea={false}>
        <StatusListsView
          lists={lists}
          titles={CALL_TAB_TITLES}
          counts={lists.counts ?? []}
          list={(tab) => ({
            renderItem: (row) => (
              <JobCard row={row} namesStatus={CALL_TABS[tab] === 'ALL'} onChange={lists.renew} />
            ),
            emptyText: translate('PA_no_jobs'),
            ListHeaderComponent: (
              <View style={styles.note}>
                <OrderStatusNote notes={NOTES} tab={CALL_TABS[tab] ?? ''} />
              </View>
            ),
          })}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  note: { paddingTop: AppDimens.space_small, marginBottom: -AppDimens.space_small },
})
