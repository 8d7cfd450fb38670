import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { Page } from '@/core/api/calls'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { StatusLists } from '@/kit/lists/StatusLists'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import type { Listing } from '../records'
import { SNPApi } from '../SNPApi'
import { afterHearts } from './favourites'
import { ListingCard } from './ListingCard'

const PAGE = 10

const TABS = ['favourites', 'viewed'] as const
export type Kept = (typeof TABS)[number]
type Load = (page: { pageNo: number; pageSize: number }) => Promise<Result<Page<Listing>>>

const LOADS: Record<Kept, Load> = {
  favourites: (page) => afterHearts(() => SNPApi.myEnquirylistFavorites(page)),
  viewed: SNPApi.viewHistoryList,
}

const keptVessels = () =>
  new StatusLists<Listing, Kept>(
    TABS,
    async (kept, { page }) => {
      const answer = await LOADS[kept]({ pageNo: page, pageSize: PAGE })
      if (!isDone(answer)) return undefined
      return { rows: answer.data?.content ?? [] }
    },
    { idOf: ({ id }) => id },
  )

interface Props {
  navigation: ScreenNavigation
  /** The tab to begin with. Whoever leads here again means another one. */
  asked?: { kept?: Kept }
}

/** The vessels that the user follows, and those that were looked at. */
export default observer(function FavouritesPage({ navigation, asked }: Props) {
  const [lists] = useState(keptVessels)
  useLayoutEffect(() => {
    if (asked?.kept) lists.show(TABS.indexOf(asked.kept))
  }, [lists, asked])
  useRefresh(lists.renew, onReturn(navigation), onSignIn)
  return (
    <>
      <HeaderBar title={translate('SP_favorites')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <StatusListsView
          lists={lists}
          titles={['SP_favorites', 'TL_Recently_Viewed']}
          list={(tab) => ({
            renderItem: (vessel) => <ListingCard listing={vessel} />,
            ListEmptyComponent: (
              <EmptyView
                icon={images.snp.no_ship}
                title={translate(tab === 0 ? 'SP_no_favourites' : 'SP_nothing_viewed')}
                text={tab === 0 ? translate('SP_no_favourites_text') : undefined}
                action={translate('SP_see_vessels')}
                onAction={() => navigation.navigate('VesselOnSale')}
              />
            ),
          })}
        />
      </PageContainer>
    </>
  )
})
