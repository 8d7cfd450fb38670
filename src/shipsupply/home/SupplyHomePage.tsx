import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { BANNER_HEIGHT, BannerView } from '@/components/banners/BannerView'
import { Tabs } from '@/components/display/Tabs'
import type { ListHandle } from '@/components/lists/List'
import { AppDimens } from '@/components/look/AppDimens'
import { HEADER_MAX_HEIGHT, SEARCH_BAR_HEIGHT } from '@/components/named/CollapsibleHeader'
import { EmptyView, NoConnectionView } from '@/components/page/EmptyView'
import { NetworkErrorBar } from '@/components/page/NetworkErrorBar'
import { PageContainer } from '@/components/page/PageContainer'
import { Room } from '@/components/page/Room'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { onShopChange } from '../common/onShopChange'
import { ProductLines } from '../list/ProductLines'
import { allShelves, shelves } from '../list/shelves'
import { BrandTiles, heightOfBrands } from './BrandTiles'
import { ProductStrip } from './ProductStrip'
import { Requests } from './Requests'
import { ShelfTiles } from './ShelfTiles'
import { SupplyHome } from './SupplyHome'
import { SupplyHomeHeader } from './SupplyHomeHeader'

/** The shop front for the delivery port. */
export default observer(function SupplyHomePage({ navigation }: { navigation: ScreenNavigation }) {
  const [home] = useState(() => new SupplyHome())
  useRefresh(home.load, onOpen, onShopChange)
  useRefresh(home.complete, onReconnect)
  const scroll = useRef<ListHandle>(null)
  const place = useRef({ y: 0, tabs: 0 })
  const scrollY = useSharedValue(0)

  const select = (shelfId: string) => {
    home.select(shelfId)
    const { y, tabs } = place.current
    // Its first products, with the tabs still in sight.
    if (y > tabs) scroll.current?.scrollToOffset({ offset: tabs, animated: false })
  }
  return (
    <>
      <SupplyHomeHeader navigation={navigation} scrollY={scrollY} />
      <PageContainer safeArea={false} style={styles.page}>
        {shelves.isError ? (
          <NoConnectionView style={styles.belowSearch} onPress={() => void home.load()} />
        ) : (
          <ProductLines
            ref={scroll}
            isGrid
            pages={home.products}
            bar={<ShelfTabs selected={home.shelfId} onSelect={select} />}
            empty={<EmptyView title={translate('lang_text_noresult')} />}
            onRefresh={() => void home.load()}
            onScroll={({ nativeEvent }) => {
              place.current.y = nativeEvent.contentOffset.y
              scrollY.value = nativeEvent.contentOffset.y
            }}
            ListHeaderComponent={
              <View
                style={styles.top}
                onLayout={({ nativeEvent }) => {
                  place.current.tabs = nativeEvent.layout.height
                }}
              >
                <Top home={home} />
              </View>
            }
          />
        )}
        <NetworkErrorBar />
      </PageContainer>
    </>
  )
})

/** What stands out. */
const Top = observer(function Top({ home }: { home: SupplyHome }) {
  return (
    <>
      <Room store={{ isAwaited: home.awaitsBanners }} height={BANNER_HEIGHT}>
        <BannerView hideTitle source={home.shownBanners} onPress={openBanner} />
      </Room>
      <ShelfTiles />
      <Requests />
      <ProductStrip title={translate('SS_proddetail_Hot_Recommend')} products={home.hot} isHot />
      <ProductStrip title={translate('SS_special_offers')} products={home.offers} />
      <PopularBrands brands={home.brands} />
    </>
  )
})

const COLUMNS = 5
const LINES = 2

const PopularBrands = observer(function PopularBrands({ brands }: { brands: SupplyHome['brands'] }) {
  const { fontScale } = useWindowDimensions()
  const { data = [], isAwaited } = brands
  if (data.length === 0 && !isAwaited) return null
  return (
    <Section padded title={translate('SS_popular_brand')}>
      <Room store={brands} height={heightOfBrands(LINES, fontScale)}>
        <BrandTiles brands={data.slice(0, LINES * COLUMNS)} columns={COLUMNS} />
      </Room>
    </Section>
  )
})

const ShelfTabs = observer(function ShelfTabs({
  selected,
  onSelect,
}: {
  selected: string
  onSelect(shelfId: string): void
}) {
  const tabs = [{ id: '', display: translate('SS_recommended') }, ...allShelves()]
  return (
    <Tabs
      look="stacked"
      labels={tabs.map(({ display }) => display)}
      selected={tabs.findIndex(({ id }) => id === selected)}
      onSelect={(index) => onSelect(tabs[index]?.id ?? '')}
    />
  )
})

const styles = StyleSheet.create({
  page: { marginTop: HEADER_MAX_HEIGHT },
  belowSearch: { paddingTop: SEARCH_BAR_HEIGHT },
  top: {
    gap: AppDimens.space_small,
    padding: AppDimens.space_small,
    paddingTop: SEARCH_BAR_HEIGHT + AppDimens.space_small,
  },
})
