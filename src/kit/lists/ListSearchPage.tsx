import type { ReactElement } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { NoResultView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ListSearchView, type ListSearchViewProps } from './ListSearchView'

export interface ListSearchPageProps<Row> extends ListSearchViewProps<Row> {
  navigation: ScreenNavigation
  /** What can be searched for. */
  hint?: string
}

/** A screen that searches a list: its field stands in the header. */
export const ListSearchPage = <Row,>({
  navigation,
  hint,
  search,
  ...list
}: ListSearchPageProps<Row>): ReactElement => (
  <>
    <HeaderBar
      navigation={navigation}
      alignCenter={false}
      renderTitle={() => (
        <SearchBar
          autoFocus
          hint={hint}
          searchDelay={500}
          returnKeyType="search"
          onValueChange={search.search}
          onSubmitEditing={({ nativeEvent }) => search.submit(nativeEvent.text)}
        />
      )}
    />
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
