/*
 * Puts the three review pages behind tabs, and a way to the received reviews as mail into the
 * header. The selected tab lives in the `Invitees` store and not in this screen, so the store can
 * switch it too, as it does after inviting. The badge is loaded apart from the pages and is drawn
 * from `unread`.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import { Loaded } from '@/components/page/Loaded'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { CompaniesForReviewPage } from './CompaniesForReviewPage'
import { Invitees } from './Invitees'
import { InviteReviewPage } from './InviteReviewPage'
import { ReviewHistoryPage } from './ReviewHistoryPage'
import { hasUnread } from './ReviewMessages'

export interface ReviewParams {
  /** Shows what was said in this line of business only. */
  line?: string
}

/**
 * The order has to match `pages` below, because `tab` is an index into both: 0 is for review, 1
 * the history, 2 the invitations.
 */
const TABS = ['lang_For_Review', 'lang_History', 'lang_Invite']

/** Reviews that the user may write, those of the own company, and whom to ask for one. */
export default observer(function ReviewScreen({ navigation, route }: ScreenProps<ReviewParams | undefined>) {
  // Held here and not in the invite page, which unmounts when another tab is chosen. What was
  // entered there outlives the change of tab.
  const invitees = useWritten(() => new Invitees())
  const { tab, selectTab } = invitees
  // `hasUnread` looks at the first page, which is ten reviews. An unread one further down does not
  // light the dot.
  const [unread] = useState(() => new Loaded(hasUnread))
  // Reading and deleting happen on other screens and change marks on the phone, so the answer is
  // asked for again on return. Signing in needs it too, as the marks are kept for each user.
  useRefresh(unread.load, onOpen, onReturn(navigation), onSignIn)
  // Creating these elements mounts nothing yet. `pages[tab]` alone is rendered, so a page loads
  // when its tab is chosen and starts afresh when it is chosen again.
  const pages = [
    <CompaniesForReviewPage key="forReview" navigation={navigation} />,
    <ReviewHistoryPage key="history" line={route.params?.line} />,
    <InviteReviewPage key="invite" store={invitees} navigation={navigation} />,
  ]
  return (
    <>
      <HeaderBar
        title={translate('ME_account_AccountConfig_MyReview_title')}
        navigation={navigation}
        hideRight={!currentUser.isLogin}
        rightIcon={
          <BadgeIcon
            icon={images.icon.message}
            style={styles.messages}
            iconStyle={styles.icon}
            badgeType="dot"
            showBadge={Boolean(unread.data)}
          />
        }
        rightLabel={[
          translate('notification_MyReviewMessageScreen_commonheader_title'),
          unread.data && translate('IM_Unread'),
        ]
          .filter(Boolean)
          .join(', ')}
        onRightPress={() => navigation.navigate('MyReviewMessageScreen')}
      />
      <View style={styles.tabs}>
        <Tabs look="segments" labels={TABS.map(translate)} selected={tab} onSelect={selectTab} />
      </View>
      <PageContainer safeArea={false}>
        <UsersOnly>{pages[tab]}</UsersOnly>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  messages: { alignSelf: 'center' },
  icon: { tintColor: AppColors.white },
  tabs: {
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
  },
})
