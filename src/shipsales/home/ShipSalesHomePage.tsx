/*
 * Lays out the first page of ship sales: a collapsible header with the news, and below it a list
 * of recommended vessels in two columns. One SNPHomeStore, made here, holds the data of the page;
 * the list, the banners, the news and the strips all read from it. The search bar, banners,
 * entries, types and strips stand in the header of the list, so they scroll away with the vessels
 * instead of needing a scroll view around it.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BannerView } from '@/components/banners/BannerView'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { CollapsibleHeader, useCollapsibleHeader } from '@/components/named/CollapsibleHeader'
import { PageContainer } from '@/components/page/PageContainer'
import { Room } from '@/components/page/Room'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReconnect, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { ListingCard } from '../market/ListingCard'
import { countTap } from './countTap'
import { Entries } from './Entries'
import { NewsTicker, useTickerHeight } from './NewsTicker'
import { SNPHomeStore } from './SNPHomeStore'
import { VesselStrips } from './VesselStrips'
import { VesselTypes } from './VesselTypes'

/** The first page of the business: the ways in, and vessels that are for sale. */
export default observer(function ShipSalesHomePage({ navigation }: { navigation: ScreenNavigation }) {
  // The function form makes the store once for each mounted page. A plain "new" would build
  // another on every render.
  const [home] = useState(() => new SNPHomeStore())
  // The ticker's own height plus the padding that styles.news puts below it, so the two must
  // change together. At a font scale of 1.5 the ticker part is 54 instead of 36.
  const newsHeight = useTickerHeight() + AppDimens.space_min
  // These three belong together: the header props go to CollapsibleHeader, the room stands first
  // in the list, and onScroll listens to that same list.
  const { header, room, onScroll } = useCollapsibleHeader(newsHeight)
  // The list is not refreshable by hand, so the page relies on these events to load again. The
  // store binds load, which is why it can be passed bare. It starts all its requests without
  // waiting, so a slow one does not hold up the others.
  useRefresh(home.load, onOpen, onReconnect, onSignIn, onEvent(LANGUAGE_CHANGE))
  // The ticker is drawn only when there are lines. A banner whose name is not a JSON list gives
  // none, and then its padding goes too.
  return (
    <View style={styles.page}>
      <CollapsibleHeader isDark {...header} title={translate('SP_ship_sales')}>
        <Room store={home.news} height={newsHeight}>
          {home.lines.length > 0 && (
            <View style={styles.news}>
              <NewsTicker lines={home.lines} />
            </View>
          )}
        </Room>
      </CollapsibleHeader>
      <PageContainer safeArea={false} style={styles.body}>
        <PagesList
          pages={home.recommended}
          refreshable={false}
          onScroll={onScroll}
          numColumns={2}
          emptyIcon={images.snp.no_ship}
          emptyText={translate('SP_no_vessel_found')}
          contentContainerStyle={styles.vessels}
          renderItem={(vessel) => <ListingCard isTile listing={vessel} onPress={() => countTap('Vessel')} />}
          ListHeaderComponent={
            <View style={styles.top}>
              {room}
              <SearchInputBar
                hint={translate('SP_search_vessels')}
                style={styles.search}
                onPress={() => navigation.navigate('VesselOnSaleSearch')}
              />
              <BannerView hideTitle source={home.banners.bannersCarousel} onPress={openBanner} />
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
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.background },
  // What the header tells shows through.
  body: { backgroundColor: AppColors.transparent },
  news: { paddingHorizontal: AppDimens.space_small, paddingBottom: AppDimens.space_min },
  search: { paddingHorizontal: 0, paddingBottom: 0 },
  top: { gap: AppDimens.space_small, paddingHorizontal: AppDimens.space_6 },
  vessels: { paddingHorizontal: AppDimens.space_6, paddingBottom: AppDimens.space_small },
})
