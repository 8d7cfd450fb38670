import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import { GridRefreshList, type GridRefreshListProps } from '@/components/named/GridRefreshList'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { PushMessage } from '../IMBrokerApi'
import { SystemPromotionCard } from './SystemPromotionCard'

interface PlatformMessagesProps {
  title: string
  navigation: ScreenNavigation
  onRequest: GridRefreshListProps<PushMessage>['onRequest']
}

/** What the platform has told everybody. */
export const PlatformMessages = ({ title, navigation, onRequest }: PlatformMessagesProps) => (
  <>
    <HeaderBar title={title} navigation={navigation} />
    <PageContainer>
      <GridRefreshList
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
