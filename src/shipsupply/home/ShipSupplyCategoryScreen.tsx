import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { BannerView } from '@/components/banners/BannerView'
import { TextButton } from '@/components/buttons/TextButton'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { NetworkErrorBar } from '@/components/page/NetworkErrorBar'
import { PageContainer } from '@/components/page/PageContainer'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { CatalogueApi } from '../api/CatalogueApi'
import { CartButton } from '../common/CartButton'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { onShopChange } from '../common/onShopChange'
import type { Category, Shelf } from '../records'
import { BrandTiles } from './BrandTiles'
import { shownBanners } from './shownBanners'

export interface CategoryParams {
  /** The shelf that shows first. */
  categoryId?: string
}

const shelves = new Loaded(CatalogueApi.mallCategoryRecommend)
/** Whoever comes back finds the shelf of before. */
let lastShown: string | undefined

/** The best shelves of the shop, and what stands on each. */
export default observer(function ShipSupplyCategoryScreen({
  navigation,
  route: { params },
}: ScreenProps<CategoryParams | undefined>) {
  const [chosen, choose] = useState(params?.categoryId ?? lastShown)
  const show = (id: string) => {
    lastShown = id
    choose(id)
  }
  useRefresh(shelves.load, onOpen, onReconnect, onShopChange)
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <SearchBar
            hint={translate('SS_home_search_text')}
            onPress={() => navigation.navigate('ShipSupplySearchScreen')}
          />
        )}
        renderRight={() => <CartButton />}
      />
      <CartDeliveryPortView />
      <PageContainer safeArea={false}>
        <LoadState store={shelves}>
          {() => {
            const categories = (shelves.data?.categories ?? []).filter(({ display }) => display)
            const shown = categories.find(({ id }) => id === chosen) ?? categories[0]
            return (
              <View style={styles.page}>
                <ScrollView style={styles.shelves} accessibilityRole="tablist">
                  {categories.map((shelf) => (
                    <ShelfTab
                      key={shelf.id}
                      shelf={shelf}
                      isShown={shelf === shown}
                      onPress={() => show(shelf.id)}
                    />
                  ))}
                </ScrollView>
                {shown && <ShelfView key={shown.id} shelf={shown} index={categories.indexOf(shown)} />}
              </View>
            )
          }}
        </LoadState>
        <NetworkErrorBar />
      </PageContainer>
    </>
  )
})

interface ShelfTabProps {
  shelf: Shelf
  isShown: boolean
  onPress(): void
}

const ShelfTab = ({ shelf: { display, imageApp }, isShown, onPress }: ShelfTabProps) => (
  <Touchable
    accessibilityRole="tab"
    aria-selected={isShown}
    style={[styles.tab, isShown && styles.shownTab]}
    onPress={onPress}
  >
    <RemoteImage source={imageApp} needResize showLoading={false} style={styles.icon} />
    <Text numberOfLines={2} style={[styles.name, isShown && styles.shownName]}>
      {display}
    </Text>
  </Touchable>
)

const ShelfView = observer(function ShelfView({ shelf, index }: { shelf: Shelf; index: number }) {
  const { id: categoryId, scode: categoryCode, display, categories = [], brands = [], banners } = shelf
  const here = { categoryId, categoryCode, navTitle: display, index }
  const open = (category?: Category) =>
    NavigationService.navigate('ShipSupplyFilterScreen', {
      ...here,
      selectedItem: category && { id: category.id },
    })
  return (
    <ScrollView style={styles.shelf} contentContainerStyle={styles.inShelf}>
      <BannerView
        hideTitle
        source={shownBanners(banners)}
        width={BANNER}
        height={BANNER / 3.2}
        style={styles.banner}
        onPress={(banner) => (banner.bannerUrl ? void openBanner(banner) : open())}
      />
      {brands.length > 0 && (
        <Section padded title={translate('SS_popular_brand')}>
          <BrandTiles brands={brands} shelf={here} columns={3} />
        </Section>
      )}
      <Section
        padded
        title={display}
        end={
          <TextButton
            buttonText={translate('SS_order_list_all')}
            fontSize={AppDimens.font_size_normal}
            color={AppColors.baseColor}
            onPress={() => open()}
          />
        }
      >
        <GridLayout
          flat={false}
          square={false}
          numColumns={3}
          spacing={AppDimens.space_min}
          data={categories}
          renderItem={({ item }) => (
            <Touchable style={styles.category} onPress={() => open(item)}>
              <RemoteImage source={item.imageApp} needResize showLoading={false} style={styles.picture} />
              <Text numberOfLines={2} style={styles.name}>
                {item.display}
              </Text>
            </Touchable>
          )}
        />
      </Section>
    </ScrollView>
  )
})

const PICTURE = MySize(64)
const SHELVES = 88
const BANNER = AppDimens.width - SHELVES - 2 * AppDimens.space_small

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  shelves: { flexGrow: 0, width: SHELVES },
  tab: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_4,
    minHeight: 80,
    padding: AppDimens.space_4,
    borderLeftWidth: 3,
    borderLeftColor: AppColors.transparent,
  },
  shownTab: { borderLeftColor: AppColors.baseColor, backgroundColor: AppColors.white },
  icon: { width: 32, height: 32, borderRadius: 16 },
  name: { ...textSmallBlack, textAlign: 'center' },
  shownName: { fontWeight: AppDimens.weight_600, color: AppColors.baseColor },
  shelf: { flex: 1 },
  inShelf: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  banner: { overflow: 'hidden', borderRadius: AppDimens.space_small },
  category: { alignItems: 'center', gap: AppDimens.space_4 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: AppDimens.space_min },
})
