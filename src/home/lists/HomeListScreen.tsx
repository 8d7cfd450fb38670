/*
 * Shows one list of the home feature with its header, tabs, rows and buttons, all driven by a
 * HomeList store made from the route parameters. The store decides which list is selected and
 * loads its rows; the server's configuration, which comes with them, then settles the title or
 * search bar, the tabs and the buttons. User actions go back into the store, and the observers
 * redraw from it. Leaving the screen clears the filters and the keyword.
 */
import { observer } from 'mobx-react-lite'
import { Suspense, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isLogin } from '@/common/access'
import { ActionBar } from '@/components/buttons/ActionBar'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, height } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SearchKeyword } from '@/kit/found/SearchKeyword'
import { KeptPages } from '@/kit/lists/KeptPages'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { FeedbackEntry } from '@/rfq'
import { HomeList, type HomeListParams } from './HomeList'
import { listTypeConfig } from './listTypes'
import { ordersOf, request } from './rowActions'
import { BunkerListHeader } from './rows/BunkerListHeader'
import { HomeListRow } from './rows/HomeListRow'

/** Servers do not say how long these lists are: they count as long. */
const SOME_ROWS = 50

const { CREW_CV, CREW_MANNING } = listTypeConfig.id
/**
 * Crew rows are taller: on a window 800 high, 5 of them fit (800 / 160), against 6 of the others
 * (800 / 124 is 6.45).
 */
const rowsOnScreen = (list: number) =>
  Math.round(height / ([CREW_CV, CREW_MANNING].some((id) => id === list) ? 160 : 124))

/** Products, companies, cargoes, vessels, crew or news of one line of business, as its server lays them out. */
export default observer(function HomeListScreen({
  navigation,
  route,
}: ScreenProps<HomeListParams | undefined>) {
  // The parameters are read once, so later changes of the route do not reach a store that exists.
  const [store] = useState(() => new HomeList(route.params))
  useRefresh(() => store.open(), onOpen)
  // Can be passed without its object because the store binds its methods. It reloads only if a
  // filter screen has raised needReloadListData.
  useRefresh(store.comeBack, onReturn(navigation))
  // The effect does nothing but return its cleanup: close runs on unmount, so the next list does
  // not start with this one's filters and keyword.
  useEffect(() => store.close, [store])

  const { id, config, tabs, selected, buttons, basket, supplierAllCategory, add } = store
  // False until the first configuration arrives, so the search bar shows in the meantime.
  const hasTitle = config?.header === listTypeConfig.header.TITLE_HEADER
  // Undefined for ordinary lists, and also while there are no tabs.
  const page = tabs[selected]?.page
  // A page that stands before the lists brings its own filter; lists share one filter screen,
  // which learns from the id whose filter it edits.
  const filter = () =>
    page ? page.filter() : navigation.navigate('FilterScreenNew', { id, supplierAllCategory })
  // The key of the kept pages follows the number of tabs, so they are built anew when the tabs
  // arrive: from key 0 with a single page to key 3 with three, for example. Where a page comes
  // first the key stays "page", and what the user has done there survives. The count is never
  // below 1, so a list without tabs still has a place, and it then falls back to the id of the
  // store.
  return (
    <>
      <HeaderBar
        navigation={navigation}
        title={config?.title}
        alignCenter={hasTitle}
        renderTitle={
          hasTitle
            ? undefined
            : () => (
                <SearchBar
                  value={SearchKeyword.get()}
                  hint={translate('Search_HomeSaerchResult_commonheader_title')}
                  searchDelay={800}
                  onValueChange={store.search}
                />
              )
        }
        hideRight={id === listTypeConfig.id.NEWS}
        renderRight={() => (
          <View style={styles.tools}>
            <ImageButton
              accessibilityLabel={translate('lang_My_Orders')}
              icon={images.tabBar.ic_my_order}
              imageStyle={styles.tool}
              onPress={() => ordersOf(id)}
            />
            <ImageButton
              accessibilityLabel={translate('lang_filter')}
              icon={images.icon.filter}
              imageStyle={styles.tool}
              onPress={filter}
            />
          </View>
        )}
      />
      <PageContainer avoidKBcover>
        {tabs.length > 0 && (
          <Tabs
            look="stacked"
            labels={tabs.map(({ value }) => value)}
            selected={selected}
            onSelect={store.select}
          />
        )}
        <KeptPages
          // Where a page comes first, it stays while the tabs of the lists come.
          key={tabs[0]?.page ? 'page' : tabs.length}
          count={Math.max(tabs.length, 1)}
          selected={selected}
          render={(index) => {
            const Page = tabs[index]?.page?.Page
            // Suspense allows such a page to load lazily without blanking the header and the tabs.
            return Page ? (
              <Suspense>
                <Page navigation={navigation} />
              </Suspense>
            ) : (
              <ListRows store={store} list={tabs[index]?.id ?? id} />
            )
          }}
        />
        <ActionBar
          style={styles.bar}
          actions={buttons.map(({ title, isEnquiry }) => ({
            title,
            disabled: isEnquiry && basket.length === 0,
            // The enquiry goes to the companies in the basket, so it is disabled while that is
            // empty. Other buttons send no rows.
            onPress: () => request(id, isEnquiry ? basket : [], store.clearBasket),
          }))}
        />
        {add && (
          <ImageButton
            accessibilityLabel={translate('lang_Post')}
            icon={images.icon.plus}
            imageStyle={styles.plus}
            style={styles.add}
            onPress={() => isLogin() && NavigationService.open(add)}
          />
        )}
      </PageContainer>
    </>
  )
})

/**
 * An observer of its own, so that new rows redraw this list and not the whole screen. Each tab
 * reads its own rows from the store, so switching tabs does not mix them.
 */
const ListRows = observer(function ListRows({ store, list }: { store: HomeList; list: number }) {
  // There is no configuration before the first answer, hence the empty object. The price header
  // also needs a country code to be drawn.
  const { withListHeader, listHeader } = store.config ?? {}
  return (
    <PagesList
      pages={store.rows.of(list)}
      renderItem={(row, index) => (
        <>
          <HomeListRow row={row} list={list} store={store} />
          <FeedbackEntry
            index={index + 1}
            total={SOME_ROWS}
            screenNum={rowsOnScreen(list)}
            bizType="crewing"
            style={styles.entry}
          />
        </>
      )}
      ListHeaderComponent={
        withListHeader && listHeader?.countryCode ? <BunkerListHeader prices={listHeader} /> : undefined
      }
      contentContainerStyle={styles.rows}
    />
  )
})

/**
 * Width and height of the round button; half of it, 22, is the radius that makes it a circle.
 */
const ADD = 44

/**
 * The add button is positioned absolutely, so it floats over the rows and takes no room from them.
 */
const styles = StyleSheet.create({
  rows: { paddingBottom: AppDimens.space_small },
  entry: { marginTop: AppDimens.space_small, marginHorizontal: AppDimens.space_small },
  bar: { borderRadius: 0 },
  tools: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space },
  tool: { width: 20, height: 20, tintColor: AppColors.white },
  add: {
    position: 'absolute',
    right: AppDimens.space_small,
    bottom: 68,
    alignItems: 'center',
    justifyContent: 'center',
    width: ADD,
    height: ADD,
    borderRadius: ADD / 2,
    backgroundColor: AppColors.baseColor,
    ...ShadowStyle,
  },
  plus: { width: 24, height: 24, tintColor: AppColors.white },
})
