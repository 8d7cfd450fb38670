import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { NoResultView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onReturn, useRefresh } from '../page/useRefresh'
import { ListSearchView, type ListSearchViewProps } from './ListSearchView'

export interface ListSearchPageProps<Row> extends ListSearchViewProps<Row> {
  navigation: ScreenNavigation
  /** What can be searched for. */
  hint?: string
  /** Below the header: where it searches. */
  bar?: ReactNode
  /** What is found is the same after a visit to its page, and stays where the user has scrolled to. */
  isCatalogue?: boolean
}

/** A screen that searches a list: its field stands in the header. */
export const ListSearchPage = observer(function ListSearchPage<Row>({
  navigation,
  hint,
  bar,
  isCatalogue,
  search,
  ...list
}: ListSearchPageProps<Row>) {
  const { keyword } = search
  const [typed, setTyped] = useState('')
  useRefresh(() => (isCatalogue ? undefined : search.renew()), onReturn(navigation))
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <SearchBar
            autoFocus
            // An earlier search that was chosen again. Otherwise what is typed stays, with the space at its end.
            value={typed.trim() === keyword ? typed : keyword}
            hint={hint}
            searchDelay={500}
            returnKeyType="search"
            onValueChange={(text) => {
              setTyped(text)
              search.search(text)
            }}
            onSubmitEditing={({ nativeEvent }) => search.submit(nativeEvent.text)}
          />
        )}
      />
      {bar}
      <PageContainer avoidKBcover safeArea={false}>
        <ListSearchView
          start={<NoResultView title={translate('Search_HomeSaerchResult_commonheader_title')} />}
          {...list}
          search={search}
          keyboardShouldPersistTaps="handled"
        />
      </PageContainer>
    </>
  )
}) as <Row>(props: ListSearchPageProps<Row>) => ReactElement
