import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { CharteringMeStore } from '../common/CharteringMeStore'
import { addVessel } from '../fleet/addVessel'
import { FleetList } from '../fleet/FleetList'
import { MyCargoes, MyOrders } from '../lists/MyDeals'
import { charteringNews } from './charteringNews'

/** In the order of `CharteringMePageType`. */
const PAGES = ['CH_my_order', 'CH_mycargo_title', 'CH_my_vessel']

interface Props {
  navigation: ScreenNavigation
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

/** The user's own deals of either side, and the company's vessels. */
export default observer(function CharteringMePage({ navigation, isEnterFromMe }: Props) {
  const { selectedIndex, setSelectedIndex } = CharteringMeStore
  const pages = [
    <UsersOnly key="orders">
      <MyOrders navigation={navigation} />
    </UsersOnly>,
    <MyCargoes key="cargoes" navigation={navigation} />,
    <Fragment key="vessels">
      <FleetList navigation={navigation} isInMe />
      <BottomButtonBar title={translate('CH_add_vessel')} onPress={addVessel} />
    </Fragment>,
  ]
  return (
    <>
      {!isEnterFromMe && <HeaderBar title={translate('lang_me')} navigation={navigation} />}
      <View style={[styles.sides, isEnterFromMe && styles.belowTabs]}>
        <Tabs
          look="segments"
          labels={PAGES.map(translate)}
          marked={[charteringNews.orders > 0, charteringNews.cargoes > 0]}
          selected={selectedIndex}
          onSelect={setSelectedIndex}
        />
      </View>
      <PageContainer safeArea={false}>
        <KeptPages count={pages.length} selected={selectedIndex} render={(index) => pages[index]} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  sides: {
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
  },
  belowTabs: { backgroundColor: AppColors.white },
})
