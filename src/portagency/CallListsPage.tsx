/*
 * Shows the port calls of one side in tabs by status, and leaves to its caller what differs
 * between the sides: the title, the lists, the notes, the cards and the words for an empty tab.
 * The number of a tab is turned into its status code, and that code selects the note and the empty
 * state. The lists are fetched anew when the user returns to the screen or signs in.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { PagesListProps } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { StatusLists } from '@/kit/lists/StatusLists'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { OrderStatusNote } from '@/rfq'
import { CALL_TAB_TITLES, CALL_TABS } from './callLists'
import type { CallRow } from './records'

/**
 * What a screen passes through to the page; the remaining props are filled in by each side.
 */
export interface CallListProps {
  navigation: ScreenNavigation
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

interface CallListsPageProps extends CallListProps {
  title: string
  /**
   * Created by the caller, who therefore decides how long the loaded rows live.
   */
  lists: StatusLists<CallRow>
  /** What can be done under a tab, by its code; keys. */
  notes: Record<string, readonly string[] | undefined>
  onSearch(): void
  renderItem(row: CallRow, namesStatus: boolean): ReactElement
  /** What an empty tab says. */
  nothing(status: string): Pick<PagesListProps<CallRow>, 'emptyText' | 'ListEmptyComponent'>
}

/** The port calls of one side, by how far they are. */
export const CallListsPage = observer(function CallListsPage({
  title,
  navigation,
  isEnterFromMe,
  lists,
  notes,
  onSearch,
  renderItem,
  nothing,
}: CallListsPageProps) {
  // The function renew is handed over bare, so it must work without lists as its "this"; reload is
  // wrapped in an arrow, which keeps the object and passes no arguments.
  useRefresh(lists.renew, onReturn(navigation))
  useRefresh(() => lists.reload(), onSignIn)
  return (
    <>
      {!isEnterFromMe && (
        <HeaderBar
          title={title}
          navigation={navigation}
          rightIcon={images.icon.search}
          rightLabel={translate('lang_search')}
          onRightPress={onSearch}
        />
      )}
      <PageContainer safeArea={false}>
        <StatusListsView
          lists={lists}
          titles={CALL_TAB_TITLES}
          counts={lists.counts ?? []}
          list={(tab) => {
            // A tab number beyond CALL_TABS gives an empty code instead of undefined. Only under
            // ALL do the cards name their status, since calls of different statuses stand together
            // there.
            const status = CALL_TABS[tab] ?? ''
            return {
              renderItem: (row) => renderItem(row, status === 'ALL'),
              ListHeaderComponent: (
                <View style={styles.note}>
                  <OrderStatusNote notes={notes} tab={status} />
                </View>
              ),
              ...nothing(status),
            }
          }}
        />
      </PageContainer>
    </>
  )
})

/**
 * The negative margin takes back the height that the padding adds, so the note moves down while
 * the rows below keep their place.
 */
const styles = StyleSheet.create({
  note: { paddingTop: AppDimens.space_small, marginBottom: -AppDimens.space_small },
})
