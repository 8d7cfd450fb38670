import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { onEvent, onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { EVENT_SNP_PURCHASE_RELOAD, EVENT_SNP_SELL_RELOAD } from './events'
import { PurchaseCard, SaleCard } from './RecordCards'
import { SNPStore } from './SNPStore'

const TABS = ['ME_mybusiness_sell', 'vsesselsnp_purchase_tab_purcha']

const Nothing = ({ title, text }: { title: string; text: string }) => (
  <EmptyView icon={images.snp.no_ship} title={translate(title)} text={translate(text)} />
)

export interface OwnRecordsParams {
  /** Opens those to buy. */
  purchases?: boolean
}

/** What the user has written of vessels to sell and to buy. */
export default observer(function SNPScreen({ navigation, route }: ScreenProps<OwnRecordsParams | undefined>) {
  const [records] = useState(() => new SNPStore())
  const [selected, select] = useState(route.params?.purchases ? 1 : 0)
  useRefresh(() => currentUser.isLogin && records.reload(), onOpen, onReturn(navigation), onSignIn)
  // The list of what was sent shows it.
  useRefresh(() => select(0), onEvent(EVENT_SNP_SELL_RELOAD))
  useRefresh(() => select(1), onEvent(EVENT_SNP_PURCHASE_RELOAD))
  const pages = [
    <PagesList
      key="sales"
      pages={records.sales}
      renderItem={(sale) => <SaleCard sale={sale} />}
      contentContainerStyle={styles.list}
      ListEmptyComponent={<Nothing title="SP_no_own_sales" text="SP_no_own_sales_text" />}
    />,
    <PagesList
      key="purchases"
      pages={records.purchases}
      renderItem={(purchase) => <PurchaseCard purchase={purchase} />}
      contentContainerStyle={styles.list}
      ListEmptyComponent={<Nothing title="SP_no_own_purchases" text="SP_no_own_purchases_text" />}
    />,
  ]
  return (
    <>
      <HeaderBar title={translate('SP_own_records')} navigation={navigation} />
      <View style={styles.kinds}>
        <Tabs
          look="segments"
          labels={TABS.map((key) => translate(key))}
          selected={selected}
          onSelect={select}
        />
      </View>
      <PageContainer>
        <UsersOnly>
          <KeptPages eager count={pages.length} selected={selected} render={(index) => pages[index]} />
        </UsersOnly>
        <ActionBar
          style={styles.foot}
          actions={[
            {
              title: translate('SP_biz_PurchaseRFQ_title'),
              onPress: () => navigation.navigate('AddPurchaseScreen'),
            },
            {
              title: translate('ME_mybusiness_biz_PostVessel_title'),
              onPress: () => navigation.navigate('AddSaleScreen'),
            },
          ]}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  kinds: { padding: AppDimens.space_small, backgroundColor: AppColors.darkBlue },
  list: { paddingBottom: AppDimens.space_small },
  foot: { borderRadius: 0 },
})
