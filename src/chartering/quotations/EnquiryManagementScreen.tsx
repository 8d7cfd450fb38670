/*
 * Shows an owner the enquiries under three tabs with a search, or the guest screen to whoever
 * isn't signed in. EnquiryLists holds keyword and rows, the header feeds its search, and coming
 * back to the screen renews the lists.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, useRefresh } from '@/kit/page/useRefresh'
import { FindCargoItem } from '../market/FindCargoItem'
import { EnquiryLists } from './EnquiryLists'
import EnquiryManagementGuestScreen from './EnquiryManagementGuestScreen'
import { SearchHeader } from './SearchHeader'

/**
 * Matches ENQUIRY_TYPES by position: ALL, INVITED, MATCHED. A change to one needs the same change
 * to the other.
 */
const TITLES = ['lang_All', 'CH_invited', 'CH_matched']

/** The enquiries that reach an owner. A guest sees what is on the market. */
export default observer(function EnquiryManagementScreen(props: ScreenProps) {
  // Signing in or out swaps the whole component, so the owner's lists start anew with each
  // sign-in.
  return currentUser.isLogin ? <Enquiries {...props} /> : <EnquiryManagementGuestScreen {...props} />
})

/**
 * A component of its own, so that its store and hooks don't exist for a guest.
 */
const Enquiries = observer(function Enquiries({ navigation }: { navigation: ScreenNavigation }) {
  const [store] = useState(() => new EnquiryLists())
  const { lists, keyword } = store
  useRefresh(lists.renew, onReturn(navigation))
  return (
    <>
      <SearchHeader
        navigation={navigation}
        route="EnquiryManagementScreen"
        title={translate('ME_mybusiness_biz_enquiry_management')}
        onSearch={store.search}
      />
      <PageContainer safeArea={false}>
        <StatusListsView
          lists={lists}
          titles={TITLES}
          list={() => ({
            // The invitation to post a vessel is for an owner without enquiries. With a keyword it
            // is left out, since an empty list then just means that nothing was found.
            renderItem: (enquiry) => <FindCargoItem isNumbered item={enquiry} />,
            ListEmptyComponent: keyword ? undefined : (
              <EmptyView
                text={translate('CH_cargo_login_no_vessel')}
                action={translate('CH_post_vessel')}
                onAction={() => navigation.navigate('PostVesselScreen')}
              />
            ),
          })}
        />
      </PageContainer>
    </>
  )
})
