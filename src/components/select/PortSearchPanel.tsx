/*
 * Puts a search field above a `PortSectionList` and, for a choice of several, a confirm button
 * below it. Typed text takes one of two ways. Without `onValueChange` the panel keeps it in its
 * own state and filters the sections itself; with it the text goes to the caller alone, who
 * answers by passing other sections. The props that the panel does not use itself go on to the
 * list.
 */
import { observer } from 'mobx-react-lite'
import { type ReactElement, useMemo, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { matches } from '@/common/pinyin'
import { Button } from '@/components/buttons/Button'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import type { Section } from '../lists/SectionIndexList'
import { PortSectionList, type PortSectionListProps } from './PortSectionList'

export interface PortSearchPanelProps<Row> extends Omit<PortSectionListProps<Row>, 'sections'> {
  finalSections: Section<Row>[]
  /** Takes over the search: the caller then hands other sections and the `searchKey` that they answer. */
  onValueChange?: (text: string) => void
  searchDelay?: number
  searchHint?: string
  /** The panel's own search looks at the text at the end of the rows too. */
  filterByItemSubTextKey?: boolean
  hideSearchBar?: boolean
  searchBarStyle?: StyleProp<ViewStyle>
  multipleSelectedConfirmCallback?: () => void
}

/** A search field above a list of ports or countries. */
export const PortSearchPanel = observer(function PortSearchPanel<Row extends object>({
  finalSections,
  onValueChange,
  searchDelay,
  searchHint = translate('HM_Search'),
  filterByItemSubTextKey = true,
  hideSearchBar,
  searchBarStyle,
  multipleSelectedConfirmCallback: onConfirm,
  ...list
}: PortSearchPanelProps<Row>) {
  // Stays empty while the caller does the searching, so the sections then pass through unfiltered.
  const [text, setText] = useState('')
  const { itemTextKey = 'name', itemTextZHKey = 'nameZh', itemSubTextKey = '' } = list
  const sections = useMemo(() => {
    if (!text.trim()) return finalSections
    // One match in either line of a row is enough. The text at the end is compared with a plus in
    // front, so a row holding "86" is searched as "+86".
    const finds = (row: Record<string, unknown>) =>
      matches(row[itemTextKey], text) ||
      matches(row[itemTextZHKey], text) ||
      (filterByItemSubTextKey && matches(`+${row[itemSubTextKey] ?? ''}`, text))
    // A section without a match goes away along with its letter: if A keeps two rows and B none,
    // only A is handed on.
    return finalSections.flatMap(({ key, data }) => {
      const found = data.filter((row) => finds(row as Record<string, unknown>))
      return found.length ? [{ key, data: found }] : []
    })
  }, [finalSections, text, itemTextKey, itemTextZHKey, itemSubTextKey, filterByItemSubTextKey])

  // `searchKey` stands before the spread, so a caller's own key replaces the typed text;
  // `sections` stands after it, so the filtered ones win.
  return (
    <View style={styles.panel}>
      {!hideSearchBar && (
        <SearchInputBar
          hint={searchHint}
          maxLength={30}
          searchDelay={searchDelay}
          style={searchBarStyle}
          onValueChange={onValueChange ?? setText}
        />
      )}
      <PortSectionList searchKey={text.trim()} {...list} sections={sections} />
      {list.multipleSelected && (
        <Button title={translate('lang_Confirm')} style={styles.confirm} onPress={() => onConfirm?.()} />
      )}
    </View>
  )
}) as <Row extends object>(props: PortSearchPanelProps<Row>) => ReactElement

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: AppColors.white },
  confirm: { marginHorizontal: AppDimens.space, marginVertical: AppDimens.space_min },
})
