import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useEffect, useState } from 'react'
import { useEvent } from '@/common/useEvent'
import { FieldRow } from '@/components/inputs/FieldRow'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { List, type ListProps } from '../lists/List'
import type { EmptyListLook } from '../lists/PagesList'

export interface SelectableListProps<Row extends object>
  extends EmptyListLook,
    Omit<ListProps<Row>, 'renderItem' | 'onRefresh' | 'refreshing' | 'onMore'> {
  idKey: string
  /** The field that a row shows. */
  itemTextKey?: string
  /** Stands beside the text. */
  renderOther?: (row: Row) => ReactNode
  /** Draws the whole row, which then takes its own presses. */
  renderItem?: (row: { item: Row; index: number }) => ReactElement | null
  selectCallBack?: (row: Row) => void
  /** The screen goes back after a choice. */
  navigation?: Pick<ScreenNavigation, 'goBack'>
  /** Loads the rows into `data`, when the list shows and when it is pulled. */
  requestData?: (page: number) => unknown
  disableRefresh?: boolean
  /** While true, an empty list stays blank. */
  hiddenInitEmptyView?: boolean
}

/** Records to choose one from. Its screen holds them. */
export const SelectableList = observer(function SelectableList<Row extends object>({
  idKey,
  itemTextKey = '',
  renderOther,
  renderItem,
  selectCallBack,
  navigation,
  requestData,
  disableRefresh,
  hiddenInitEmptyView,
  ...list
}: SelectableListProps<Row>) {
  const [isLoading, setLoading] = useState(Boolean(requestData))
  const field = (row: Row, key: string) => String((row as Record<string, unknown>)[key] ?? '')

  const load = async () => {
    setLoading(true)
    try {
      await requestData?.(1)
    } finally {
      setLoading(false)
    }
  }
  const start = useEvent(() => {
    if (requestData) void load()
  })
  useEffect(() => start(), [])

  const choose = (row: Row) => {
    selectCallBack?.(row)
    navigation?.goBack()
  }
  return (
    <List
      keyExtractor={(row) => field(row, idKey)}
      {...list}
      refreshing={isLoading}
      onRefresh={requestData && !disableRefresh ? () => void load() : undefined}
      renderItem={({ item, index }) =>
        renderItem?.({ item, index }) ?? (
          <FieldRow
            frame="line"
            value={field(item, itemTextKey)}
            extra={renderOther?.(item)}
            end="none"
            onPress={() => choose(item)}
          />
        )
      }
      empty={
        hiddenInitEmptyView ? undefined : (
          <EmptyView
            icon={list.emptyIcon}
            iconStyle={list.emptyIconStyle}
            title={translate('lang_text_noresult')}
            textStyle={list.emptyTextStyle}
            style={list.emptyStyle}
          />
        )
      }
    />
  )
}) as <Row extends object>(props: SelectableListProps<Row>) => ReactElement
