import { observer } from 'mobx-react-lite'
import { type ReactElement, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { useIsShown } from '@/kit/lists/KeptPages'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { OrderStatusNote } from '@/rfq'
import { CharteringMeStore } from '../common/CharteringMeStore'
import { DEAL_TABS } from '../records'
import { DealFilterSheet } from './DealFilterSheet'
import type { DealLists } from './DealLists'

const TITLES = ['CH_my_order_open', 'CH_onSub', 'CH_co_fixed', 'CH_enquiryManagement_All']

export interface DealListsViewProps<Row> {
  navigation: ScreenNavigation
  store: DealLists<Row>
  renderItem(row: Row): ReactElement
  onSearch(): void
  /** What can be done under each tab; keys. */
  notes?: Record<string, readonly string[] | undefined>
  /** Stands where the user has no deal at all, with the way to the first one. */
  start: { text: string; action: string; onAction(): void }
}

/** The deals of one side, with their search and filter. */
export const DealListsView = observer(function DealListsView<Row>({
  navigation,
  store,
  renderItem,
  onSearch,
  notes,
  start,
}: DealListsViewProps<Row>) {
  const { lists, filter, choice } = store
  useRefresh(lists.renew, onReturn(navigation), onSignIn)
  const isShown = useIsShown()
  const { wantedTab } = CharteringMeStore
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tab is observed
  useEffect(() => {
    if (!isShown || !wantedTab) return
    store.showTab(wantedTab)
    CharteringMeStore.setWantedTab()
  }, [store, isShown, wantedTab])
  return (
    <>
      <View style={styles.tools}>
        <SearchInputBar hint={translate('lang_search')} style={styles.search} onPress={onSearch} />
        <ImageButton
          icon={filter ? images.icon.icon_filter_select : images.icon.icon_filter_nor}
          accessibilityLabel={translate('lang_filter')}
          style={styles.filter}
          onPress={() => void choice.open()}
        />
      </View>
      <StatusListsView
        lists={lists}
        titles={TITLES}
        counts={lists.counts ?? []}
        onSelect={store.select}
        list={(index) => ({
          renderItem,
          ListHeaderComponent:
            notes && lists.pages[index]?.list.length ? (
              <View style={styles.note}>
                <OrderStatusNote notes={notes} tab={DEAL_TABS[index] ?? ''} />
              </View>
            ) : undefined,
          ListEmptyComponent: lists.counts?.at(-1) === 0 && !filter ? <EmptyView {...start} /> : undefined,
        })}
      />
      <DealFilterSheet store={choice} onConfirm={store.confirmFilter} />
    </>
  )
}) as <Row>(props: DealListsViewProps<Row>) => ReactElement

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  search: { flex: 1 },
  filter: { minWidth: 44, minHeight: 44 },
  note: { paddingTop: AppDimens.space_small, marginBottom: -AppDimens.space_small },
})
