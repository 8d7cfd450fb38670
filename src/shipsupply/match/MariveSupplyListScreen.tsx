import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { MatchCard } from './MatchCard'
import { MATCH_TABS, MatchLists } from './MatchLists'

export interface MatchListParams {
  /** The place of the tab to begin with. */
  tab?: number
}

/** What the platform finds, or has found, for the user. */
export default observer(function MariveSupplyListScreen({
  navigation,
  route,
}: ScreenProps<MatchListParams | undefined>) {
  const [matches] = useState(() => new MatchLists(Number(route.params?.tab ?? 0)))
  const { lists, counts } = matches
  useRefresh(lists.renew, onReturn(navigation))
  useRefresh(() => lists.reload(), onSignIn)
  return (
    <>
      <HeaderBar
        title={translate('SS_my_marine_match')}
        navigation={navigation}
        rightIcon={images.icon.search}
        rightLabel={translate('SS_Search')}
        onRightPress={() => navigation.navigate('SupplyListSearchScreen')}
      />
      <PageContainer>
        <UsersOnly>
          <StatusListsView
            lists={lists}
            titles={MATCH_TABS.map(({ title }) => title)}
            counts={counts}
            list={() => ({
              renderItem: (match) => <MatchCard match={match} />,
              ListEmptyComponent: <EmptyView title={translate('SS_match_empty_note')} />,
            })}
          />
          <BottomButton
            title={translate('SS_mobile_new_match')}
            onPress={() => navigation.navigate('MarineSupplyStartupScreen')}
          />
        </UsersOnly>
      </PageContainer>
    </>
  )
})
