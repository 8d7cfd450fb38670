import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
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
import { MATCH_TABS, type MatchListParams, MatchLists } from './MatchLists'

/** What the platform finds, or has found, for the user. */
export default observer(function MariveSupplyListScreen({
  navigation,
  route: { params },
}: ScreenProps<MatchListParams | undefined>) {
  const [matches] = useState(() => new MatchLists(params))
  const { lists, counts } = matches
  // Whoever leads here again means another tab.
  useLayoutEffect(() => matches.showTab(params), [matches, params])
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
