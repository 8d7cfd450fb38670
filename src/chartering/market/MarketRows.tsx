import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { ListHandle } from '@/components/lists/List'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { AppDimens, height } from '@/components/look/AppDimens'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { FeedbackEntry } from '@/rfq'
import type { MarketList } from './MarketList'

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
  const { pages, total } = list
  const view = useRef<ListHandle>(null)
  const ask = () => {
    view.current?.scrollToOffset({ offset: 0, animated: false })
    void pages.restart()
  }
  useRefresh(ask, onOpen, list.onNewQuestion)
  // Now it is known which are the user's own.
  useRefresh(pages.refresh, onSignIn)
  useRefresh(list.comeBack, onReturn(navigation))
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
