/*
 * Draws the home tab and ties its scrolling to everything around it. Each scroll event feeds one
 * animated offset, which widens the search field and fades in the strip of entries, and one
 * boolean, which is published to other parts and lets the guide appear. The height of the top
 * block, measured at layout, sets the point where both switch. Loading and refreshing the data is
 * left to useHomeRefresh, which shares the banner store with this screen. Most of the sections are
 * lazy, so refs into them can be empty for a while.
 */
import { observer } from 'mobx-react-lite'
import { lazy, Suspense, useEffect, useRef, useState } from 'react'
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  View,
} from 'react-native'
import { whenDrawn } from '@/common/afterDrawing'
import { patiently } from '@/common/patiently'
import { BannerStore, BannerStoreType } from '@/components/banners/BannerStore'
import { BannerView } from '@/components/banners/BannerView'
import { AppColors } from '@/components/look/AppColors'
import { MySize, width } from '@/components/look/AppDimens'
import { DeviceEvents } from '@/core/events/Emitter'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { getLines } from '../businesses'
import { SCROLL_TO_TOP, SHOW_TO_TOP } from '../notices'
import type { RecommendedHandle } from '../products/RecommendedProducts'
import { Entries } from './Entries'
import { HomeHeader } from './HomeHeader'
import { STRIP_HEIGHT } from './sizes'
import { useHomeRefresh } from './useHomeRefresh'

const HomeMyTasksCarousel = lazy(whenDrawn(patiently(() => import('../tasks/HomeMyTasksCarousel'))))
// Nobody sees or needs these before the first screen is drawn.
const EntryStrip = lazy(whenDrawn(patiently(() => import('./EntryStrip'))))
const Marketplace = lazy(whenDrawn(patiently(() => import('./Marketplace'))))
const RecommendedProducts = lazy(whenDrawn(patiently(() => import('../products/RecommendedProducts'))))
const StartAlerts = lazy(whenDrawn(patiently(() => import('../start/StartAlerts'))))
/**
 * This one does without whenDrawn, as it is first rendered after the user has scrolled past the
 * top.
 */
const HomeEntryGuide = lazy(patiently(() => import('../guide/HomeEntryGuide')))
/**
 * A plain function and not a component, so it is called on a banner press instead of going through
 * lazy.
 */
const loadBannerLinks = patiently(() => import('./openBanner'))

/** How far the page scrolls until the header has its final look. */
const COLLAPSE = MySize(110)
/** This close to the end, the next products are asked for. */
const NEAR_END = 600

type Scrolled = NativeSyntheticEvent<NativeScrollEvent>

/** The first tab: the ways into every business, what waits for the user, and products. */
export default observer(function HomeScreenNew2({ navigation }: ScreenProps) {
  // Made once per mounted screen. A new store on each render would make the effect in
  // useHomeRefresh stop and start again, as the store is one of its dependencies.
  const [banners] = useState(() => new BannerStore('', BannerStoreType.Home))
  const [offset] = useState(() => new Animated.Value(0))
  // Zero until the top block is laid out, which onScroll takes as "not known yet".
  const [topHeight, setTopHeight] = useState(0)
  const [isPast, setPast] = useState(false)
  const products = useRef<RecommendedHandle>(null)
  const page = useRef<ScrollView>(null)

  useHomeRefresh(navigation, banners)
  useEffect(() => DeviceEvents.subscribe(SCROLL_TO_TOP, () => page.current?.scrollTo({ y: 0 })).remove, [])
  // Runs after the first render too, so listeners hear false at the start and then each change.
  useEffect(() => DeviceEvents.publish(SHOW_TO_TOP, isPast), [isPast])

  const onScroll = ({ nativeEvent }: Scrolled) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    offset.setValue(contentOffset.y)
    // Without the check for zero, an unmeasured top would give a negative limit and count as
    // passed at once. With a top of 300 and a strip of 64, the limit is 236.
    setPast(topHeight > 0 && contentOffset.y > topHeight - STRIP_HEIGHT)
    // With an offset of 1000, a window of 800 and a content of 2300, 1800 is beyond 1700 and more
    // is asked for. This holds for many events in a row near the end. The ref is null until the
    // lazy products are mounted.
    if (contentOffset.y + layoutMeasurement.height > contentSize.height - NEAR_END) products.current?.more()
  }
  // Halfway through COLLAPSE the field is 53% wide. Clamping keeps it at 33% when the page is
  // pulled below zero, and at 73% further down.
  const searchWidth = offset.interpolate({
    inputRange: [0, COLLAPSE],
    outputRange: ['33%', '73%'],
    extrapolate: 'clamp',
  })
  // At least 1, because the input range below must not descend: an unmeasured top would otherwise
  // give a negative limit whose half is the larger number.
  const past = Math.max(topHeight - STRIP_HEIGHT, 1)
  // With a limit of 236, the strip is invisible up to 118, half visible at 177 and opaque at 236,
  // just where isPast is about to turn true.
  const stripOpacity = offset.interpolate({
    inputRange: [past / 2, past],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  })
  return (
    <View style={styles.screen}>
      <HomeHeader navigation={navigation} searchWidth={searchWidth} />
      <View style={styles.page}>
        <Animated.ScrollView
          ref={page}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          // The page moves over the banners and entries, which stay where they are.
          stickyHeaderIndices={STAYS}
          contentContainerStyle={styles.content}
          onScroll={onScroll}
          onScrollEndDrag={noteScroll}
        >
          <View style={styles.top} onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>
            <BannerView
              hideTitle
              source={banners.bannersCarousel}
              width={width}
              height={MySize(110)}
              autoplayTimeout={5000}
              onPress={async (banner) => (await loadBannerLinks()).openBanner(banner)}
            />
            <Entries />
          </View>
          <View style={styles.body}>
            {/* Products wait for the tasks above them: nothing is pushed down. */}
            <Suspense>
              <HomeMyTasksCarousel />
              <Suspense>
                {getLines().map(({ code, AtHome }) => AtHome && <AtHome key={code} />)}
                <Marketplace />
                <RecommendedProducts ref={products} />
              </Suspense>
            </Suspense>
          </View>
        </Animated.ScrollView>
        <Suspense>
          <EntryStrip isShown={isPast} opacity={stripOpacity} />
        </Suspense>
      </View>
      <Suspense>
        <StartAlerts />
        {isPast && <HomeEntryGuide />}
      </Suspense>
    </View>
  )
})

/**
 * Index of the top block among the children of the scroll view, so that block has to remain the
 * first child.
 */
const STAYS = [0]

/** The usage reports tell ways that were taken from the top of the page from those that were looked for. */
function noteScroll() {
  // Counted when a finger ends a drag, so the jump to the top through scrollTo adds nothing.
  UsageReporter.homeData.scrollCount++
}

/**
 * The body needs its opaque background, since it slides over the block that stays. Growing to the
 * full height lets it cover the page even with few sections in it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  page: { flex: 1 },
  content: { flexGrow: 1 },
  top: { gap: MySize(10), paddingBottom: MySize(8), backgroundColor: AppColors.darkBlue },
  body: {
    flexGrow: 1,
    gap: MySize(16),
    paddingVertical: MySize(12),
    // Above what stays, which has 10.
    zIndex: 11,
    backgroundColor: AppColors.background,
  },
})
