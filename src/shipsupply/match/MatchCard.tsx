import { observer } from 'mobx-react-lite'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { StatusChip } from '../common/StatusChip'
import { chatAbout } from '../requests/chatAbout'
import { EnquiryFacts } from '../requests/EnquiryCard'
import type { SupplyEnquiry } from '../requests/records'
import { stepOf, titleOf } from './matchSteps'

/** One match of a list, with what it waits for. */
export const MatchCard = observer(function MatchCard({ match }: { match: SupplyEnquiry }) {
  const { id, rfqNo, status, chatUserId } = match
  const step = stepOf(match)
  const open = () => NavigationService.navigate('SupplyDetailsOfferScreen', { id })
  return (
    <RecordCard
      title={rfqNo}
      end={<StatusChip status={status} />}
      onPress={open}
      actions={[
        chatUserId && { title: translate('SS_rfq_detail_chat_btn'), onPress: () => chatAbout(match) },
        step && { title: translate(titleOf(step)), onPress: open },
      ]}
    >
      <EnquiryFacts enquiry={match} />
    </RecordCard>
  )
})
