/*
 * Shows the port's categories as tabs and the services of the selected one as a row of tiles that
 * is swiped page by page. The selection lives in the home store, while the page in sight is local
 * and only lights a dot. A tap on a tile passes the service and the store on to openCategory; the
 * last tile of a long row opens all sections instead. Failed categories give way to a retry that
 * loads the whole home again.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { TABS_HEIGHT, Tabs } from '@/components/display/Tabs'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { NoConnectionView } from '@/components/page/EmptyView'
import { Room } from '@/components/page/Room'
import { translate } from '@/i18n/translate'
import { CategoryTile } from './CategoryTile'
import type { MarineServiceHomeStore } from './MarineServiceHomeStore'
import { openCategory } from './openCategory'
import { openServiceSections } from './ServiceSections'

const IN_SIGHT = 4
/**
 * Two pages of four tiles, which is why two dots are enough below.
 */
const MOST = 2 * IN_SIGHT
/**
 * The width of one page of the row. The tiles are measured from it and the scroll offset is
 * divided by it, so it has to match the real width of the card, or the dots and the page stops
 * drift apart.
 */
const ROOM = AppDimens.width - 2 * AppDimens.space_small

/** The categories of the port, and below them the services of the one that is chosen. */
export const Categories = observer(function Categories({ home }: { home: MarineServiceHomeStore }) {
  const { sections, sectionIndex, secondServices } = home
  const row = useRef<ScrollView>(null)
  const [page, setPage] = useState(0)
  const hasMore = secondServices.length > MOST
  // The "more" tile takes the eighth place. Eight services all show; of nine, seven show and
  // "more" follows them.
  const shown = hasMore ? secondServices.slice(0, MOST - 1) : secondServices
  // A tile takes a third or a quarter of the page: one to three services give ROOM / 3, four and
  // more give ROOM / 4, so that a full page holds exactly four.
  const width = ROOM / Math.min(IN_SIGHT, Math.max(3, secondServices.length))

  const select = (index: number) => {
    // The row is one ScrollView for all categories and would keep its offset, so a category chosen
    // from the second page of another has to be put back to its start. It jumps without animation,
    // as the tiles are different ones anyway.
    home.setSectionIndex(index)
    row.current?.scrollTo({ x: 0, animated: false })
  }
  // The telephone for emergencies stays below it.
  if (home.categories.isError)
    return (
      <View style={styles.card}>
        <NoConnectionView onPress={() => void home.load()} />
      </View>
    )
  // Only once nothing is awaited does an empty answer remove the card; until then it keeps its
  // place. This return has to stay below the hooks, which must run on every render.
  if (!home.categories.isAwaited && !sections.length) return null
  return (
    <View style={styles.card}>
      <Room store={home.categories} height={TABS_HEIGHT + AppDimens.line}>
        <Tabs
          look="stacked"
          labels={sections.map(({ name }) => name)}
          selected={sectionIndex}
          onSelect={select}
        />
      </Room>
      <ScrollView
        ref={row}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        style={styles.row}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / ROOM))}
      >
        {shown.map((service) => (
          <CategoryTile
            key={service.id}
            name={service.name}
            picture={service.appIcon}
            style={{ width }}
            onPress={() => openCategory(service, home)}
          />
        ))}
        {hasMore && (
          <CategoryTile
            name={translate('lang_more')}
            icon={images.marineService.more}
            style={{ width }}
            onPress={() => openServiceSections(home)}
          />
        )}
      </ScrollView>
      {secondServices.length > IN_SIGHT && (
        <View style={styles.dots}>
          {[0, 1].map((each) => (
            <View key={each} style={[styles.dot, each === page && styles.active]} />
          ))}
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  row: { minHeight: 106, paddingVertical: AppDimens.space_small },
  dots: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: AppDimens.space_4,
    paddingBottom: AppDimens.space_min,
  },
  dot: { width: 10, height: 3, borderRadius: 2, backgroundColor: AppColors.border },
  active: { backgroundColor: AppColors.baseColor },
})
