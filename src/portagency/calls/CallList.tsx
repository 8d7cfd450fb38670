/*
 * Shows an owner's port calls in tabs by status. The shared list page does the paging through tabs
 * and rows, while this screen gives it the owner's lists, cards, notes and search.
 */
import { observer } from 'mobx-react-lite'
import { EmptyView } from '@/components/page/EmptyView'
import { translate } from '@/i18n/translate'
import { type CallListProps, CallListsPage } from '../CallListsPage'
import { OwnCallCard } from './OwnCallCard'
import { ownCalls } from './ownCalls'

/**
 * Keyed by the status of a tab. 'ALL' has no entry, so no note is given for it.
 */
const NOTES = {
  O: ['PA_so_open_note'],
  A: ['PA_so_inProgress_note'],
  V: ['PA_so_delivered_note'],
  Z: ['PA_so_completed_note'],
}

/** The port calls for which an owner has asked agencies, by how far they are. */
export default observer(function CallList({ navigation, isEnterFromMe }: CallListProps) {
  // Given for the 'O' tab alone, where its button leads to the home tab; other statuses get an
  // empty object, which overrides nothing.
  const nothing = (
    <EmptyView
      title={translate('PA_so_empty_note')}
      action={translate('PA_request_for_pda')}
      onAction={() => navigation.navigate('PortAgencyNavigator', { selectedTab: 'homeTabPortAgency' })}
    />
  )
  return (
    <CallListsPage
      title={translate('lang_Buy_Orders')}
      navigation={navigation}
      isEnterFromMe={isEnterFromMe}
      lists={ownCalls}
      notes={NOTES}
      onSearch={() => navigation.navigate('SOJobEnquirySearch')}
      renderItem={(row, namesStatus) => <OwnCallCard row={row} namesStatus={namesStatus} />}
      nothing={(status) => (status === 'O' ? { ListEmptyComponent: nothing } : {})}
    />
  )
})
