/*
 * Shows the fleet in three tabs, with a search in the header and a button for adding a vessel
 * underneath. Each change of tab is noted in MyFleetTabbar, which is shared beyond this screen and
 * tells just the map from the lists.
 */
import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Suspense, useLayoutEffect } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { MyFleetTabArray, MyFleetTabbar } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { TabPager } from '@/kit/page/TabPager'
import { FleetMapView } from '@/vessels'
import { AddVesselTip } from './AddVesselTip'
import { addVessel } from './addVessel'
import { FleetList } from './FleetList'

export interface FleetParams {
  /** Begins with all vessels, and not with those on the market. */
  showAll?: boolean
}

/**
 * The map's index in both the titles and the pages; moving that tab means changing this too.
 */
const MAP = 2

/**
 * Without a page it notes the list, as it does for 0 and 1.
 */
const note = (page?: number) =>
  runInAction(() => {
    MyFleetTabbar.selectedTab = page === MAP ? MyFleetTabArray.mapViewTab : MyFleetTabArray.myVesselTab
  })

/** The company's vessels: those on the market, all of them, and where they are. */
export default observer(function MyFleetScreen({ navigation, route }: ScreenProps<FleetParams | undefined>) {
  // The shared value may still name the map from an earlier visit. It is reset before the first
  // paint, and since the screen opens on page 0 or 1, the list is right for both.
  useLayoutEffect(() => note(), [])
  // The order has to match the tab titles below. Suspense has no fallback, so a map that is still
  // loading leaves its own page blank without touching the lists.
  const pages = [
    <FleetList key="open" navigation={navigation} isOpenVessels />,
    <FleetList key="all" navigation={navigation} />,
    <Suspense key="map">
      <FleetMapView navigation={navigation} />
    </Suspense>,
  ]
  // The tip comes last to be drawn above the page, and its copied button relies on the bar at the
  // bottom having the same title.
  return (
    <>
      <HeaderBar
        title={translate('ME_mybusiness_biz_MyFleet_title')}
        navigation={navigation}
        rightIcon={images.icon.search}
        rightLabel={translate('TL_Vessel_Search')}
        onRightPress={() => navigation.navigate('VesselSearchDrawerNavigator')}
      />
      <PageContainer>
        <TabPager
          tabs={['CH_common_openves', 'CH_title_my_vessels', 'CH_title_sea_map'].map((key) => translate(key))}
          initialPage={route.params?.showAll ? 1 : 0}
          onChangeTab={note}
          renderTabPage={(index) => pages[index]}
        />
        <BottomButtonBar title={translate('CH_add_vessel')} onPress={addVessel} />
      </PageContainer>
      <AddVesselTip />
    </>
  )
})
