import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BannerView } from '@/components/banners/BannerView'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReconnect, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { ListingCard } from '../market/ListingCard'
import { countTap } from './countTap'
import { Entries } from './Entries'
import { NewsTicker } from './NewsTicker'
import { SNPHomeStore } from './SNPHomeStore'
import { VesselStrips } from './VesselStrips'
import { VesselTypes } from './VesselTypes'

const BANNER = AppDimens.width - 2 * AppDimens.space_small

/** The first page of the business: the ways in, and vessels that are for sale. */
export default observer(function ShipSalesHomePage({ navigation }: { navigation: ScreenNavigation }) {
  const [home] = useState(() => new SNPHomeStore())
  useRefresh(home.load, onOpen, onReconnect, onSignIn, onEvent(LANGUAGE_CHANGE))
  return (
    <>
      <HeaderBar title={translate('SP_ship_sales')} navigation={navigation} />
      <View style={styles.search}>
        <SearchBar
          hint={translate('SP_search_vessels')}
          boxStyle={styles.box}
          onPress={() => navigation.navigate('VesselOnSaleSearch')}
        />
      </View>
      <PageContainer safeArea={false}>
        <PagesList
          pages={home.recommended}
          refreshable={false}
          numColumns={2}
          emptyIcon={images.snp.no_ship}
          emptyText={translate('SP_no_vessel_found')}
          contentContainerStyle={styles.vessels}
          renderItem={(vessel) => <ListingCard isTile listing={vessel} onPress={() => countTap('Vessel')} />}
          ListHeaderComponent={
            <View style={styles.top}>
              <View style={styles.band}>
                <NewsTicker lines={home.lines} />
              </View>
              <BannerView
                source={home.banners.bannersCarousel}
                width={BANNER}
                height={BANNER / 3}
                style={styles.banners}
                onPress={openBanner}
              />
              <Entries />
              <VesselTypes />
              <VesselStrips home={home} />
              <Text accessibilityRole="header" style={cardTitle}>
                {translate('SP_recommended')}
              </Text>
            </View>
          }
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  search: {
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
  },
  box: { minHeight: 40, borderRadius: 20, paddingHorizontal: AppDimens.space_small },
  top: { gap: AppDimens.space_small, paddingHorizontal: AppDimens.space_6 },
  // The header's colour goes on behind the news and half of the banners.
  band: {
    marginHorizontal: -AppDimens.space_small,
    paddingHorizontal: AppDimens.space_small,
    marginBottom: -BANNER / 6 - AppDimens.space_small,
    paddingBottom: BANNER / 6 + AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
  },
  banners: { overflow: 'hidden', borderRadius: AppDimens.space_small },
  vessels: { paddingHorizontal: AppDimens.space_6, paddingBottom: AppDimens.space_small },
})
