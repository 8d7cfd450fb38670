import { observer } from 'mobx-react-lite'
import { format } from '@/common/dates'
import { PictureRow } from '@/components/display/PictureRow'
import { images } from '@/components/look/images'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import type { ListRow } from '../ListRow'
import { Rating } from './Rating'

interface Props {
  row: ListRow
  onPress(): void
  /** Training centres take no enquiries. */
  hasButtons?: boolean
  /** One enquiry can go to several companies. */
  isInBasket?: boolean
  onSendEnquiry(): void
  /** Left out where an enquiry goes to one company. */
  onToggle?(): void
}

/** A supplier, an agency or a training centre. */
export const CompanyListItemView = observer(function CompanyListItemView({
  row,
  onPress,
  hasButtons = true,
  isInBasket,
  onSendEnquiry,
  onToggle,
}: Props) {
  const { name, logoUrl, rating, city, countryName, verifiedTime } = row
  const place = [...new Set([city, countryName])].filter(Boolean).join(', ')
  const verified = verifiedTime && labelled(translate('minisite_verified'), format(verifiedTime))
  return (
    <RecordCard
      actions={[
        hasButtons &&
          onToggle && {
            title: translate(isInBasket ? 'common_remove' : 'HM_list_add_to_enquiry'),
            onPress: onToggle,
          },
        hasButtons && { title: translate('MS_send_enquiry'), onPress: onSendEnquiry },
      ]}
      onPress={onPress}
    >
      <PictureRow
        picture={logoUrl}
        placeholder={images.icon.Company_Placeholder}
        title={name}
        lines={[place, verified]}
      >
        <Rating value={rating} />
      </PictureRow>
    </RecordCard>
  )
})
