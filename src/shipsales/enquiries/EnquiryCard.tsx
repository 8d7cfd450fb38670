import { observer } from 'mobx-react-lite'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { NavigationService } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { VesselSummary } from '../VesselSummary'
import { chatWithSeller } from '../vessel/chatWithSeller'
import { budgetRow } from './budgetRow'
import type { EnquiryRow } from './records'
import { wishText } from './wish'

/** What a buyer has asked for. */
export const EnquiryCard = observer(function EnquiryCard({ enquiry }: { enquiry: EnquiryRow }) {
  const { id, seqNum, vesselLine, createdDate, newBuildingNum, imagePath, chatUnread } = enquiry
  const name = enquiry.title || wishText(enquiry) || EMPTY_PLACEHOLDER
  const open = () => NavigationService.navigate('MyEnquriyDetailScreen', { id })
  return (
    <RecordCard
      title={seqNum ?? name}
      end={newBuildingNum ? translate('SP_new_building') : undefined}
      onPress={open}
      actions={[
        {
          title: translate('lang_chat'),
          unread: chatUnread,
          onPress: () => chatWithSeller(enquiry, { enquiryId: id }),
        },
        { title: translate('SP_View'), onPress: open },
      ]}
    >
      <VesselSummary
        picture={imagePath}
        title={seqNum && name}
        lines={[vesselLine, labelled(translate('SP_enquiry_sent_date'), format(createdDate))]}
        rows={[budgetRow(enquiry)]}
      />
    </RecordCard>
  )
})
