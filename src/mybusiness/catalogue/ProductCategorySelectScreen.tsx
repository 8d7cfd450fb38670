import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { List } from '@/components/lists/List'
import { EmptyView } from '@/components/page/EmptyView'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { onOpen, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { CatalogueApi, type CatalogueCategory } from '../CatalogueApi'
import { readAsUser } from '../ownCompany'

export interface CategorySelectParams {
  level?: 'main_category' | 'first_category' | 'second_category'
  /** What lies on this level, where that is known. */
  category?: CatalogueCategory[]
  /** Whose next level is shown. */
  categoryId?: string
  /** Gets the category that was pressed. */
  naviCbfun?(category: CatalogueCategory): void
  title?: string
}

const readLevel = ({ level = 'main_category', category, categoryId = '0000' }: CategorySelectParams) =>
  readAsUser(async (): Promise<Result<CatalogueCategory[]>> => {
    const { userId } = currentUser.userInformation
    if (level === 'main_category') return CatalogueApi.getCategoryFirstLevel({ id: userId })
    if (category) return { errorCode: ErrorCode.SUCCESS, data: category }
    return CatalogueApi.getCategorySecondLevel({ id: categoryId, userId })
  })

/** One level of the categories of company catalogues, to choose from. */
export default observer(function ProductCategorySelectScreen({
  navigation,
  route,
}: ScreenProps<CategorySelectParams | undefined>) {
  const { title = translate('select'), naviCbfun } = route.params ?? {}
  const [categories] = useState(() => new Loaded(() => readLevel(route.params ?? {})))
  useRefresh(categories.load, onOpen, onSignIn)
  const choose = (category: CatalogueCategory) => {
    naviCbfun?.(category)
    navigation.goBack()
  }
  return (
    <>
      <HeaderBar title={title} navigation={navigation} />
      <PageContainer>
        <LoadState store={categories}>
          {(rows) => (
            <List
              data={rows}
              keyExtractor={({ id }) => id}
              renderItem={({ item }) => (
                <FieldRow frame="line" value={item.name} end="none" onPress={() => choose(item)} />
              )}
              empty={<EmptyView title={translate('lang_text_noresult')} />}
            />
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})
