/*
 * Puts the marine service home together: a header with the port, a search bar, and a grid of
 * recommended services with the categories, emergencies and highlights above it. One store holds
 * the data of all these parts and is handed to them. The page itself only ties the store to
 * events, such as opening, a change of port, a restored network and the return from another
 * screen. Taps are reported through the store, which measures them from the time the page was
 * opened or returned to.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { EmptyView } from '@/components/page/EmptyView'
import { NetworkErrorBar } from '@/components/page/NetworkErrorBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { MarineServiceTabArray, MarineServiceTabbar } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { onBack, onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { serviceGrid } from '../list/serviceGrid'
import { chooseServicePort } from '../service/chooseServicePort'
import { ServicePortChip } from '../service/ServicePortChip'
import { MarineServicePortStore, nameOfPort, onServicePort } from '../service/servicePort'
import { Categories } from './Categories'
import { Emergencies } from './Emergencies'
import { Highlights } from './Highlights'
import { MarineServiceHomeStore } from './MarineServiceHomeStore'

/** What there is for a ship in one port. */
export default observer(function MarineServiceHomePage({ navigation }: { navigation: ScreenNavigation }) {
  // Made once for the life of the page, so the hooks below keep getting the same bound methods.
  const [home] = useState(() => new MarineServiceHomeStore())
  useRefresh(home.open, onOpen)
  // A port changed from the chip, the empty view or the user's last order loads through this one
  // path, so whoever changes the port need not load anything.
  useRefresh(home.load, onServicePort)
  // Asks again only for categories or services whose loading failed.
  useRefresh(home.complete, onReconnect)
  // Starts the clock for reports anew, so that time spent on other screens does not count.
  useRefresh(home.onReturn, onBack(navigation))
  // reaction returns its own disposer, which the effect hands back, so watching ends with the
  // page. It runs only on a change: a tab that is already selected at the start is not reported.
  useEffect(
    () =>
      reaction(
        () => MarineServiceTabbar.selectedTab,
        (tab) => {
          // Other screens choose the tab too, before they lead here.
          if (tab === MarineServiceTabArray.myOrderMarineService && navigation.isFocused()) home.report('M12')
        },
      ),
    [home, navigation],
  )
  // The three parts are the list's header, so they scroll away with the grid, and the empty view
  // appears below them instead of replacing the page.
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {translate('MS_header_title')}
          </Text>
        )}
        renderRight={() => <ServicePortChip light style={styles.port} />}
      />
      <View style={styles.search}>
        <SearchBar
          hint={translate('SP_Search_for_Marine_Services')}
          boxStyle={styles.searchBox}
          onPress={() => {
            // Reported here because the bar is only a button: the typing happens on the search
            // screen.
            home.report('M1')
            navigation.navigate('MarineServiceSearch')
          }}
        />
      </View>
      <PageContainer safeArea={false}>
        <PagesList
          {...serviceGrid({ onPress: () => home.report('M11') })}
          pages={home.services}
          refreshable={false}
          ListEmptyComponent={<NothingHere />}
          ListHeaderComponent={
            <View style={styles.top}>
              <Categories home={home} />
              <Emergencies home={home} />
              <Highlights home={home} />
            </View>
          }
        />
        <NetworkErrorBar />
      </PageContainer>
    </>
  )
})

const NothingHere = observer(function NothingHere() {
  // Read while drawing an observer, so the text follows the port without a prop from the page.
  const portName = nameOfPort(MarineServicePortStore.selectPort)
  return (
    <EmptyView
      title={translate('MS_no_services_at').replace('{0}', portName)}
      action={translate('MS_other_port')}
      onAction={() => void chooseServicePort()}
    />
  )
})

const styles = StyleSheet.create({
  title: {
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  port: { maxWidth: AppDimens.width / 2 },
  search: {
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_small,
    backgroundColor: AppColors.darkBlue,
  },
  searchBox: { minHeight: 40, borderRadius: 20, paddingHorizontal: AppDimens.space_small },
  top: {
    gap: AppDimens.space_small,
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_small,
  },
})
