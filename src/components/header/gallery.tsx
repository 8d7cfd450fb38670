import type { ReactElement } from 'react'
import { View } from 'react-native'
import { AppColors } from '../look/AppColors'
import { images } from '../look/images'
import { Later } from '../page/Later'
import { HeaderBar } from './HeaderBar'
import { ImageHeader } from './ImageHeader'
import { DarkTheme, InputItemTheme, SearchBar } from './SearchBar'
import { SearchBarHeader } from './SearchBarHeader'
import { SuggestionSearchBar } from './SuggestionSearchBar'

const nothing = () => {}
const navigation = { goBack: nothing }
const PORTS = [{ title: 'Rotterdam' }, { title: 'Rostock' }]
const LONG = 'Quotation for the supply of fuel oil in Singapore'

export const samples: Record<string, () => ReactElement> = {
  HeaderBar: () => (
    <>
      <HeaderBar title="Offers" navigation={navigation} />
      <HeaderBar title={LONG} navigation={navigation} rightText="Withdraw" onRightPress={nothing} />
      <HeaderBar title={LONG} navigation={navigation} rightIcon={images.icon.icon_share} rightLabel="Share" />
      <HeaderBar title="At the left" alignCenter={false} hideLeft titleTextStyle={{ textAlign: 'left' }} />
    </>
  ),
  ImageHeader: () => (
    <ImageHeader background={images.marineService.bg_01} height={160} title="Port Agency" goBackText="Home" />
  ),
  'SearchBarHeader, NotificationButton': () => (
    <>
      <SearchBarHeader useDefIcon hint="Ports, vessels and services" onSearchBarPress={nothing} />
      <SearchBarHeader useDefIcon value="Singapore" rightSearchText="Cancel" onRightPress={nothing} />
      <SearchBarHeader />
    </>
  ),
  SuggestionSearchBar: () => (
    <View style={{ height: 200 }}>
      <Later>
        <SuggestionSearchBar ref={(bar) => bar?.reload(PORTS)} hint="Port" autoFocus />
      </Later>
    </View>
  ),
  'SearchBar, DarkTheme, InputItemTheme': () => (
    <>
      <View style={{ padding: 12, gap: 12, backgroundColor: AppColors.darkBlue }}>
        <SearchBar />
        <SearchBar value="Rotterdam" rightText="Cancel" />
      </View>
      <SearchBar {...DarkTheme} />
      <SearchBar {...DarkTheme} value="Rotterdam" rightText="Search" />
      <SearchBar {...InputItemTheme} hint="Company name" />
      <SearchBar {...InputItemTheme} value="Baltic Trading" clearSticky />
    </>
  ),
}
