import { observer } from 'mobx-react-lite'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { getLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { countOf } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { portShown } from '../../service/servicePort'
import { isNewOrder, kindOf } from '../kinds'
import type { MSOrderRecord } from '../records'
import { routeOfOrder } from '../routeOfOrder'
import { NewMSStatus } from '../statuses'
import { statusTag } from '../statusTag'
import { chatAbout } from './chatAbout'
import { costRows } from './costRows'
import { FirstOrderCard } from './FirstOrderCard'

/** What the buyer does next, on the page of the order. */
const NEXT: Record<string, string | undefined> = {
  [NewMSStatus.Quoted]: 'lang_View_Quotation',
  [NewMSStatus.Unpaid]: 'MS_pay_now',
  [NewMSStatus.Pending_Payment]: 'MS_pay_now',
  [NewMSStatus.Completed]: 'MS_Confirm',
}

const BEFORE_ORDER: readonly string[] = [NewMSStatus.Open, NewMSStatus.Quoted]

/** Several suppliers quote for these; all others are the platform's own business. */
const isCompared = (order: MSOrderRecord) => ['catalogue', 'technical', 'cash'].includes(kindOf(order))

/** One order of a list, with what its buyer may do. */
export const OrderCard = observer(function OrderCard({ order }: { order: MSOrderRecord }) {
  const { rfqId, type, status, quotationCount = 0, crewName } = order
  if (!isNewOrder(type)) return <FirstOrderCard order={order} />
  const kind = kindOf(order)
  // The papers of a seafarer have no call of a vessel.
  const isOnBoard = kind !== 'endorsement'
  const page = routeOfOrder(order)
  const open = page && (() => NavigationService.navigate(page, { rfqId, type }))
  const next = NEXT[status]
  const isQuoting = BEFORE_ORDER.includes(status) && isCompared(order)
  const isReviewed = status === NewMSStatus.Reviewed
  const crewRank = (getLanguage() === 'zh' && order.crewRankZh) || order.crewRank
  return (
    <RecordCard
      title={(kind === 'custom' && order.remarks) || order.serviceName}
      end={
        isQuoting ? (
          <StatusTag text={countOf(quotationCount, 'lang_RFQ_Quotation')} isNew={quotationCount > 0} />
        ) : (
          <StatusTag {...statusTag(status)} />
        )
      }
      onPress={open}
      actions={[
        !isQuoting && { title: translate('lang_chat'), onPress: () => chatAbout(order) },
        next && open && { title: translate(next), onPress: open },
        (order.allowableReview || isReviewed) && {
          title: translate('MS_review_'),
          onPress: () => NavigationService.navigate('MSOrderReviewScreen', { rfqId, type }),
        },
      ]}
    >
      <InfoRows
        rows={[
          { leftText: translate('MS_order_id'), rightText: order.rfqNo },
          isOnBoard &&
            kind !== 'emergency' && {
              leftText: translate('MS_port_of_service'),
              rightText: portShown(order.portName),
            },
          isOnBoard &&
            !BEFORE_ORDER.includes(status) &&
            status !== NewMSStatus.Unpaid && {
              leftText: translate('MS_eta'),
              // Cash is brought on a day.
              rightText: format(order.eta, kind === 'cash' ? undefined : DISPLAY_TIME_V1),
            },
          isOnBoard && { leftText: translate('MS_vessel'), rightText: order.vesselName },
          crewName && { leftText: translate('MS_Crew_Name'), rightText: crewName },
          crewRank && { leftText: translate('MS_Crew_Rank'), rightText: crewRank },
          ...costRows(order),
        ]}
      />
    </RecordCard>
  )
})
