/*
 * Connects a market list to the paged list component. The hook gets the pages and a way to read
 * the list's question, and what it returns becomes the ref of PagesList. Below the card that the
 * caller draws for a row stands a feedback entry, which is told the row's position and the total.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { AppDimens, height } from '@/components/look/AppDimens'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { useMarketList } from '@/kit/lists/useMarketList'
import { FeedbackEntry } from '@/rfq'
import type { MarketList } from './MarketList'

/**
 * Worked out once, when the module loads, at 120 to a row: a height of 844 gives 7.
 */
const ROWS_ON_SCREEN = Math.round(height / 120)

interface MarketRowsProps<Row> extends Pick<PagesListProps<Row>, 'ListHeaderComponent' | 'onScroll'> {
  list: MarketList<Row>
  navigation: ScreenNavigation
  /** The card of a row. */
  children: (row: Row) => ReactNode
  /** Takes back the filter that finds nothing. */
  onClear?: () => void
}

/** The rows of a market list. They are asked for again whenever its filter or its order changes. */
export const MarketRows = observer(function MarketRows<Row>({
  list,
  navigation,
  children,
  onClear,
  ...props
}: MarketRowsProps<Row>) {
  // The total is read here, in the observer's own render, because PagesList calls renderItem later
  // and outside that tracking.
  const { pages, total } = list
  // The question goes in as a function, so the hook can read it afresh instead of keeping the
  // value of this render.
  const view = useMarketList(pages, navigation, () => list.question)
  return (
    <PagesList
      {...props}
      ref={view}
      pages={pages}
      contentContainerStyle={styles.rows}
      ListEmptyComponent={
        <EmptyView
          title={translate('lang_text_noresult')}
          action={onClear && translate('lang_Clear')}
          onAction={onClear}
        />
      }
      renderItem={(row, index) => (
        <>
          {children(row)}
          <FeedbackEntry
            bizType="chartering"
            index={index + 1}
            total={total}
            screenNum={ROWS_ON_SCREEN}
            style={styles.feedback}
          />
        </>
      )}
    />
  )
}) as <Row>(props: MarketRowsProps<Row>) => ReactElement

const styles = StyleSheet.create({
  rows: { paddingBottom: AppDimens.space_small },
  feedback: { marginTop: AppDimens.space_least, marginHorizontal: AppDimens.space_small },
})
