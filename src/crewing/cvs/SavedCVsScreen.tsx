import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { PageContainer } from '@/components/page/PageContainer'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { TickAll } from '../ticks/TickAll'
import { CVCheckListItem } from './CVCheckListItem'
import { cvPage } from './cvPage'
import { SavedCvs } from './SavedCvs'

/** The CVs that the user has kept, to look at and to take off the list. */
export default observer(function SavedCVsScreen({ navigation }: ScreenProps) {
  const [store] = useState(() => new SavedCvs())
  const { pages, ticks, chosen } = store
  useRefresh(pages.refresh, onOpen, onReturn(navigation))
  return (
    <>
      <HeaderBar title={translate('ME_mybusiness_biz_MySaveCvs_title')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <SearchInputBar hint={translate('lang_search')} searchDelay={800} onValueChange={store.search} />
        <PagesList
          pages={pages}
          ListHeaderComponent={<TickAll ticks={ticks} rows={pages.list} />}
          contentContainerStyle={{ paddingBottom: AppDimens.space_small }}
          renderItem={(cv) => (
            <CVCheckListItem
              item={cv}
              checked={ticks.has(cv)}
              onCheck={() => ticks.toggle(cv, pages.list)}
              onItemClick={() => NavigationService.open(cvPage(cv, true))}
            />
          )}
        />
        <ActionBar
          actions={[
            {
              title: translate('common_remove'),
              disabled: chosen.length === 0,
              onPress: store.remove,
            },
          ]}
        />
      </PageContainer>
    </>
  )
})
