import { useEffect, useRef } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import {
  GridRefreshList,
  type GridRefreshListHandle,
  type GridRefreshListProps,
} from '@/components/named/GridRefreshList'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { quietly } from '@/core/request/quietly'
import type { PushMessage } from '../IMBrokerApi'
import { SystemPromotionCard } from './SystemPromotionCard'

interface PlatformMessagesProps {
  title: string
  navigation: ScreenNavigation
  onRequest: GridRefreshListProps<PushMessage>['onRequest']
  /** The id of the latest message there is. */
  newest?: string
}

/** What the platform has told everybody. */
export function PlatformMessages({ title, navigation, onRequest, newest }: PlatformMessagesProps) {
  const list = useRef<GridRefreshListHandle<PushMessage>>(null)
  // It may come, or be tapped, while the list is open.
  useEffect(() => {
    const shown = list.current?.dataList[0]
    if (newest && shown && shown.id !== newest) quietly(() => list.current?.onHeaderRefresh())
  }, [newest])
  return (
    <>
      <HeaderBar title={title} navigation={navigation} />
      <PageContainer>
        <GridRefreshList
          ref={list}
          onRequest={onRequest}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <SystemPromotionCard item={item} />}
          footerRefreshingText="SS_loading_more"
          footerFailureText="SS_reload_data"
          footerNoMoreDataText="SS_list_no_more_data"
          emptyIcon={images.icon.icon_im_conversation_list_empty}
          footerEmptyDataText="IM_Conversation_list_empty"
        />
      </PageContainer>
    </>
  )
}
