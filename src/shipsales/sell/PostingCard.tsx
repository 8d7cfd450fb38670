import { observer } from 'mobx-react-lite'
import { format } from '@/common/dates'
import { PictureRow } from '@/components/display/PictureRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { openDialog } from '@/components/overlay/Dialog'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import type { PostingState } from '../records'
import { formOf } from './formOf'
import { deliveryOf } from './postingDates'
import type { PostingRow } from './records'
import type { SellShipsStore } from './SellShipsStore'
import { STATE_NAMES } from './stateNames'

interface PostingCardProps {
  posting: PostingRow
  state: PostingState
  store: SellShipsStore
}

const ask = (question: string, onConfirm: () => unknown) =>
  openDialog({
    message: translate(question),
    buttons: [
      { text: translate('lang_Cancelled'), kind: 'cancel' },
      { text: translate('lang_Confirm'), onPress: () => void onConfirm() },
    ],
  })

const LOOKS = { pending: 'underWay', onsale: 'done', sold: 'done', withdrawn: 'over' } as const

/** A vessel that the user sells, and what can be done about it now. */
export const PostingCard = observer(function PostingCard({ posting, state, store }: PostingCardProps) {
  const { id, createdDate, publish, view = 0, newBuildingNum = 0 } = posting
  const open = () => NavigationService.navigate('EditVesselSaleForm', { id })
  const steps = {
    pending: { title: translate('lang_edit'), onPress: () => NavigationService.navigate(formOf(posting), { id }) },
    onsale: {
      title: translate('lang_Withdraw'),
      onPress: () => ask('SP_enquiry_withdraw_vessel', () => store.withdraw(posting)),
    },
    sold: undefined,
    withdrawn: {
      title: translate('SP_repost'),
      onPress: () => ask('SP_enquiry_repost_vessel', () => store.repost(posting)),
    },
  }
  return (
    <RecordCard
      title={posting.seqNum}
      end={<StatusTag text={translate(STATE_NAMES[state])} state={LOOKS[state]} />}
      onPress={open}
      actions={[
        (state === 'pending' || state === 'onsale') && {
          title: translate('SP_Preview'),
          onPress: () => NavigationService.navigate('SNPVessselDetailScreenNew', { id, preview: true }),
        },
        steps[state],
        { title: translate('SP_View'), onPress: open },
      ]}
    >
      <PictureRow
        picture={posting.imagePath}
        placeholder={images.snp.new_building_ship}
        title={posting.title}
        lines={[
          `${translate('SP_post_on')} ${format(createdDate)}`,
          publish > 0 ? `${view} ${translate('SP_views')}` : undefined,
        ]}
      />
      <InfoRows
        rows={[
          {
            leftText: translate('SP_estimated_delivery_date'),
            rightText: deliveryOf(posting.deliveryStartTime, posting.deliveryEndTime),
          },
          newBuildingNum > 0
            ? { leftText: translate('SP_no_new_building'), rightText: newBuildingNum }
            : { leftText: translate('SP_preferred_delivery_area'), rightText: posting.deliveryArea },
          {
            leftText: translate('SP_expected_price'),
            rightText: posting.exepectedPriceDisplay || translate('snp_enquriy_negotiation'),
            rightTextStyle: { fontWeight: AppDimens.weight_600, color: AppColors.red },
          },
        ]}
      />
    </RecordCard>
  )
})
