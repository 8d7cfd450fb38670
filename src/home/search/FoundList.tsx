/*
 * Renders the hits that the store holds for one module, page by page. Rows flagged as the start of
 * a run get a heading above them, and the search banner is slipped in once, after the first page.
 * A pressed row is opened by openFound together with the keyword, while a pressed heading switches
 * the store to the tab of its module.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { URLRouter } from '@/core/navigation/URLRouter'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { FoundRow } from '@/kit/found/FoundRow'
import { SearchTypes } from '@/kit/found/searchTypes'
import { kindOf } from './foundKinds'
import type { HomeSearchStore } from './HomeSearchStore'
import { openFound } from './openFound'
import { ResultRow } from './ResultRow'

interface Props {
  store: HomeSearchStore
  module: string
}

/** What was found, in all modules or in one. */
export const FoundList = observer(function FoundList({ store, module }: Props) {
  const pages = store.results.of(module)
  // The row after which the banner comes, counted from one. With 37 rows it is the tenth, at index
  // 9; with only 4 it is the last, at index 3. Without rows the result is 0, no index equals -1,
  // and no banner is drawn.
  const firstPage = Math.min(pages.rows.length, FIRST_PAGE)
  return (
    <PagesList
      pages={pages}
      keyboardShouldPersistTaps="handled"
      ItemSeparatorComponent={Gap}
      renderItem={(row, index) => (
        <>
          {row.startsRun && <RunHeading store={store} row={row} />}
          <ResultRow row={row} keyword={store.searchText} onPress={() => openFound(row, store.searchText)} />
          {index === firstPage - 1 && <SearchBanner store={store} />}
        </>
      )}
    />
  )
})

/**
 * Equals the page size the store asks for, which puts the banner at the end of the first page.
 * Change both together.
 */
const FIRST_PAGE = 10

/**
 * Sits between two rows and looks at the one above it: the end of a run, or any row of the custom
 * module, is followed by a wide gap, other rows by a thin line.
 */
const Gap = ({ leadingItem: row }: { leadingItem?: FoundRow }) => (
  <View style={row?.endsRun || row?.module === SearchTypes.custom ? styles.gap : styles.line} />
)

/** Leads to the other hits of the same kind. */
const RunHeading = observer(function RunHeading({ store, row }: { store: HomeSearchStore; row: FoundRow }) {
  // Gives -1 for a module without a tab, for instance while the counts are still on their way and
  // the tabs hold only ALL. The heading then shows but cannot be pressed. Since the tabs are
  // observed, it becomes a link with 'more' and an arrow as soon as its module gets a tab.
  const tab = store.tabs.indexOf(row.module)
  return (
    <Touchable style={styles.heading} disabled={tab < 0} onPress={() => store.selectTab(tab)}>
      <Text style={styles.headingText} numberOfLines={1}>
        {labelled(translate(kindOf(row).title ?? ''))}
        <Text style={styles.keyword}>{store.searchText}</Text>
      </Text>
      {tab > 0 && (
        <>
          <Text style={styles.more}>{translate('lang_more')}</Text>
          <Picture source={images.icon.arrow_right_grey} size={16} />
        </>
      )}
    </Touchable>
  )
})

/**
 * Reads bannerData itself, so a banner that arrives after the rows still appears.
 */
const SearchBanner = observer(function SearchBanner({ store }: { store: HomeSearchStore }) {
  const { bannerImageUrl, bannerUrl, bannerName } = store.bannerData
  // The data is an empty object until a banner has been loaded, and stays one if there is none.
  if (!bannerImageUrl) return null
  return (
    <Touchable
      accessibilityLabel={bannerName}
      style={styles.banner}
      onPress={() => URLRouter.routeWithURL(bannerUrl)}
    >
      <RemoteImage source={bannerImageUrl} style={styles.bannerPicture} />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  gap: { height: 10 },
  line: { height: 1, marginHorizontal: AppDimens.space_small, backgroundColor: AppColors.line },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: AppDimens.space_small,
    borderBottomWidth: 1,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  headingText: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_700 },
  keyword: { fontWeight: '400', color: AppColors.baseColor },
  more: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  banner: { padding: AppDimens.space_small, backgroundColor: AppColors.white },
  bannerPicture: { height: 98, borderRadius: AppDimens.space_min },
})
