/*
 * Puts three price views under one header as tabs: the prices of a port, a comparison of ports,
 * and crude oil. The route params may name the tab to begin with, and the button below the pager
 * leads to the bunker enquiry from whichever tab is open.
 */
import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { TabPager } from '@/kit/page/TabPager'
import { PortComparisonTab } from './PortComparisonTab'
import { PortPricesTab } from './PortPricesTab'
import { WTIBrentTab } from './WTIBrentTab'

export interface BunkerPriceParams {
  /** 0: one port, 1: several ports, 2: crude oil. */
  initialPage?: number
}

/** What bunkers and crude oil cost, and the way to an enquiry. */
export default observer(function BunkerPriceScreen({
  navigation,
  route,
}: ScreenProps<BunkerPriceParams | undefined>) {
  // The titles, the pages and the numbers of initialPage go by the same order, so a tab that is
  // moved must be moved in all of them. Building the array mounts nothing: only the element picked
  // by the index is handed to the pager.
  return (
    <>
      <HeaderBar title={translate('TL_Bunker_Price')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <TabPager
          tabs={[translate('TL_Port_Prices'), translate('TL_Port_Comparison'), translate('TL_WTI_Brent')]}
          initialPage={route.params?.initialPage}
          renderTabPage={(index) =>
            [
              <PortPricesTab key="port" navigation={navigation} />,
              <PortComparisonTab key="ports" navigation={navigation} />,
              <WTIBrentTab key="crude" />,
            ][index]
          }
        />
        <BottomButtonBar
          title={translate('mobile_bunkering_Bunker_Enquiry')}
          onPress={() => navigation.navigate('SendingBunkeringEnquiryScreen')}
        />
      </PageContainer>
    </>
  )
})
