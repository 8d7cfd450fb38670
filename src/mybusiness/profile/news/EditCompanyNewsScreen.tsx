import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { PagesList } from '@/components/lists/PagesList'
import { EmptyView } from '@/components/page/EmptyView'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { CompanyNewsItem } from '../../site/CompanyNewsItem'
import { NewsList } from './NewsList'

/** The company's news: to find, to change and to delete, and the way to write new ones. */
export default observer(function EditCompanyNewsScreen({ navigation }: ScreenProps) {
  const [store] = useState(() => new NewsList())
  const { pages, subject } = store
  useRefresh(() => currentUser.isLogin && pages.refresh(), onOpen, onReturn(navigation), onSignIn)
  const add = () => navigation.navigate('AddNewsScreen')
  return (
    <>
      <HeaderBar
        title={translate('Supplier_EditCompanyNewsScreen_commonheader_title')}
        navigation={navigation}
        rightText={translate('AddNews')}
        onRightPress={add}
      />
      <PageContainer>
        <UsersOnly>
          <SearchInputBar hint={translate('lang_search')} searchDelay={800} onValueChange={store.search} />
          <PagesList
            pages={pages}
            ListEmptyComponent={
              subject ? undefined : (
                <EmptyView
                  title={translate('minisite_no_news')}
                  action={translate('AddNews')}
                  onAction={add}
                />
              )
            }
            renderItem={(news) => (
              <RecordCard
                actions={[
                  { title: translate('lang_delete'), onPress: () => store.remove(news) },
                  {
                    title: translate('Edit'),
                    onPress: () => navigation.navigate('AddNewsScreen', { newsId: news.id }),
                  },
                ]}
              >
                <CompanyNewsItem news={news} isOwn />
              </RecordCard>
            )}
          />
        </UsersOnly>
      </PageContainer>
    </>
  )
})
