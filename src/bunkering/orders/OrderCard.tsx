import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { makeDelivery, makeGradeList, makeTotal } from '../deal/BunkerCardHelpers'
import { openDealChat } from '../deal/openDealChat'
import type { ChatFields, EnquiryForm } from '../records'

/** What comes next with an order: where a press leads, and what its button says where it has one. */
export interface NextStep {
  title?: string
  link?: RouteLink
}

export interface OrderCardProps {
  item: ChatFields & { id?: string; rfqId?: string; rfqNo: string; hasNewChat?: boolean; quotation?: number }
  details: Partial<EnquiryForm>
  /** At the right of its number. */
  status: ReactNode
  validity?: DetailRow | false
  companyName?: string
  /** Key of the label; without it the amount is not fixed yet. */
  amount?: string
  canChat?: boolean
  next: NextStep
  /** Another way on, as a button alone. */
  other?: NextStep
}

const opening = ({ link }: NextStep = {}) => link && (() => NavigationService.open(link))

/** An order in the list of either side. */
export const OrderCard = observer(function OrderCard({
  item,
  details,
  next,
  other,
  ...props
}: OrderCardProps) {
  const [open, openOther] = [next, other].map(opening)
  return (
    <RecordCard
      title={item.rfqNo}
      end={props.status}
      onPress={open}
      actions={[
        props.canChat && {
          title: translate('BU_footer_chat'),
          unread: item.hasNewChat,
          onPress: () => openDealChat(item),
        },
        other?.title && openOther && { title: translate(other.title), onPress: openOther },
        next.title && open && { title: translate(next.title), onPress: open },
      ]}
    >
      <InfoRows
        rows={[
          props.validity,
          props.companyName && { leftText: translate('lang_CompanyName'), rightText: props.companyName },
          ...makeDelivery(details),
          makeGradeList(details.productList),
          props.amount && makeTotal(item.quotation, props.amount),
        ]}
      />
    </RecordCard>
  )
})
