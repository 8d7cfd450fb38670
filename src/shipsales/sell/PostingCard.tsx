import { observer } from 'mobx-react-lite'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { NavigationService } from '@/core/navigation/NavigationService'
import { countOf } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { deliveryOf } from '../deliveryDates'
import { expectedPriceRow } from '../priceRow'
import type { PostingState } from '../records'
import { VesselSummary } from '../VesselSummary'
import { PostingStatus } from './PostingStatus'
import { postingStep } from './postingStep'
import type { PostingRow } from './records'

interface PostingCardProps {
  posting: PostingRow
  state: PostingState
  /** Its seller has changed its state. */
  onChange(): unknown
}

/** A vessel that the user sells, and what can be done about it now. */
export const PostingCard = observer(function PostingCard({ posting, state, onChange }: PostingCardProps) {
  const { id, createdDate, publish, view = 0, newBuildingNum = 0 } = posting
  const open = () => NavigationService.navigate('EditVesselSaleForm', { id })
  const name = posting.title || posting.name || EMPTY_PLACEHOLDER
  return (
    <RecordCard
      title={posting.seqNum ?? name}
      end={<PostingStatus state={state} />}
      onPress={open}
      actions={[
        (state === 'pending' || state === 'onsale') && {
          title: translate('SP_Preview'),
          onPress: () => NavigationService.navigate('SNPVessselDetailScreenNew', { id, preview: true }),
        },
        postingStep(posting, state, onChange),
        { title: translate('SP_View'), onPress: open },
      ]}
    >
      <VesselSummary
        picture={posting.imagePath}
        title={posting.seqNum && name}
        lines={[
          `${translate('SP_post_on')} ${format(createdDate)}`,
          publish > 0 ? countOf(view, 'SP_views') : undefined,
        ]}
        rows={[
          {
            leftText: translate('SP_estimated_delivery_date'),
            rightText: deliveryOf(posting.deliveryStartTime, posting.deliveryEndTime),
          },
          newBuildingNum > 0
            ? { leftText: translate('SP_no_new_building'), rightText: newBuildingNum }
            : { leftText: translate('SP_preferred_delivery_area'), rightText: posting.deliveryArea },
          expectedPriceRow(posting),
        ]}
      />
    </RecordCard>
  )
})
