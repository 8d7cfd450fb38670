/*
 * Lists the received reviews as mail. The screen itself draws the header and the frame, while the
 * inner component owns the store, so that loading starts when that component mounts. Rows call
 * back into the store, which replaces its list, and the observer draws the result.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList } from '@/components/lists/PagesList'
import { images } from '@/components/look/images'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { MyReviewMessageItem } from './MyReviewMessageItem'
import { ReviewMessages } from './ReviewMessages'

export default function MyReviewMessageScreen({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar
        title={translate('notification_MyReviewMessageScreen_commonheader_title')}
        navigation={navigation}
      />
      <PageContainer>
        <UsersOnly>
          <Messages navigation={navigation} />
        </UsersOnly>
      </PageContainer>
    </>
  )
}

const Messages = observer(function Messages({ navigation }: { navigation: ScreenNavigation }) {
  // The methods can be taken out of the store because `ReviewMessages` binds them; otherwise they
  // would lose `this`.
  const [{ pages, markRead, remove }] = useState(() => new ReviewMessages())
  // The detail screen saves its mark straight to the phone, past this store. Loading again on
  // return is what takes the dot off a review just read.
  useRefresh(pages.refresh, onOpen, onReturn(navigation))
  return (
    <PagesList
      pages={pages}
      emptyIcon={images.me.my_review_placeholder}
      emptyText={translate('ME_mybusiness_no_reviews_yet')}
      renderItem={(message) => (
        <MyReviewMessageItem
          message={message}
          onPress={() => navigation.navigate('MyReviewMessageDetailScreen', { messageId: message.id })}
          onRead={() => markRead(message)}
          onDelete={() => void remove(message)}
        />
      )}
    />
  )
})
