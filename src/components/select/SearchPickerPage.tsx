/*
 * Draws a screen with a search field in its header and a list below it, from which one record is
 * chosen. It does no filtering: typed text goes to the store's `onSearch`, and the rows that
 * `pages` then holds are drawn through `textOf` and `flagOf`. The screen starts the first load
 * itself.
 */
import { observer } from 'mobx-react-lite'
import { type ReactElement, useEffect } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { Pages } from '@/components/lists/Pages'
import { PagesList } from '@/components/lists/PagesList'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'

interface SearchPickerPageProps<Row> {
  navigation: ScreenNavigation
  hint?: string
  searchDelay: number
  /**
   * `onSearch` is passed on without its object, so it must be bound, as `autoBind` does in
   * `SearchablePortListStore`.
   */
  store: { pages: Pages<Row>; onSearch(text: string): void }
  textOf(row: Row): string | undefined
  flagOf?(row: Row): string | undefined
  /** Called once the screen has gone back: it may open another one. */
  onSelect?(row: Row): void
}

/** A list to choose one record from, with its search field in the header. */
export const SearchPickerPage = observer(function SearchPickerPage<Row>({
  navigation,
  hint,
  searchDelay,
  store,
  textOf,
  flagOf,
  onSelect,
}: SearchPickerPageProps<Row>) {
  const { pages } = store
  // Loads again whenever `pages` is another object, so the store must outlive a render. `void`
  // keeps React from receiving the result as a cleanup.
  useEffect(() => void pages.refresh(), [pages])
  const select = (row: Row) => {
    // In the reverse order, going back could close the screen that `onSelect` has just opened.
    navigation.goBack()
    onSelect?.(row)
  }
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => <SearchBar hint={hint} searchDelay={searchDelay} onValueChange={store.onSearch} />}
      />
      <PageContainer avoidKBcover safeArea={false}>
        <PagesList
          pages={pages}
          keyboardShouldPersistTaps="handled"
          renderItem={(row) => (
            <FieldRow
              frame="line"
              flag={flagOf?.(row)}
              value={textOf(row)}
              end="none"
              onPress={() => select(row)}
            />
          )}
        />
      </PageContainer>
    </>
  )
}) as <Row>(props: SearchPickerPageProps<Row>) => ReactElement
