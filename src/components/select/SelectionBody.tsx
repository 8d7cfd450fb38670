/*
 * Draws a header, an optional search field and a list of rows, then reports the pressed row and
 * leaves the screen. It holds no state of its own: the caller supplies the rows and the functions
 * that read them, and must pass other rows for a search to have an effect.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar, type HeaderBarProps } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { SearchInputBar, type SearchInputBarProps } from '@/components/inputs/SearchInputBar'
import { List } from '@/components/lists/List'
import { AppColors } from '@/components/look/AppColors'
import type { PictureSource } from '@/components/look/Picture'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer, type PageContainerProps } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

export interface SelectionBodyProps<Row>
  extends Pick<HeaderBarProps, 'title' | 'onLeftPress' | 'rightText' | 'onRightPress'>,
    Pick<PageContainerProps, 'safeArea' | 'avoidKBcover'> {
  navigation: ScreenNavigation
  /** Without them nothing shows yet. */
  rows?: readonly Row[]
  /** In place of rows. */
  emptyText?: string
  textOf(row: Row): string
  endTextOf?(row: Row): string | undefined
  iconOf?(row: Row): PictureSource | undefined
  /** Shows the search field. Its caller does the searching. */
  search?: SearchInputBarProps
  /** Called before the screen goes back. */
  onSelect(row: Row): void
}

/** A screen on which one record is chosen from a list. */
export const SelectionBody = observer(function SelectionBody<Row>({
  navigation,
  rows,
  emptyText = translate('lang_text_noresult'),
  textOf,
  endTextOf,
  iconOf,
  search,
  onSelect,
  safeArea = false,
  avoidKBcover = true,
  ...header
}: SelectionBodyProps<Row>) {
  // The report comes first, so a caller that also watches for being left, such as the screen in
  // SelectionList.tsx, has noted the answer before it unmounts. An `onSelect` that opens another
  // screen does not fit here, since going back would then act on that one; `SearchPickerPage` has
  // the opposite order.
  const select = (row: Row) => {
    onSelect(row)
    navigation.goBack()
  }
  // `rows` is tested for being there, not for its length: an empty array still draws the list,
  // with `emptyText` in it, while undefined draws no list at all.
  return (
    <View style={styles.screen}>
      <HeaderBar {...header} navigation={navigation} />
      <PageContainer safeArea={safeArea} avoidKBcover={avoidKBcover}>
        {search && <SearchInputBar {...search} />}
        {rows && (
          <List
            data={rows}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => (
              <FieldRow
                frame="line"
                icon={iconOf?.(item)}
                value={textOf(item)}
                extra={endTextOf?.(item)}
                end="none"
                onPress={() => select(item)}
              />
            )}
            empty={<EmptyView title={emptyText} />}
          />
        )}
      </PageContainer>
    </View>
  )
}) as <Row>(props: SelectionBodyProps<Row>) => ReactElement

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.background } })
