/*
 * Turns the `timelines` of an order into a timeline under its copyable number. Each raw status is
 * first looked up in a table of words, which also says whether remarks and files belong to it;
 * then the list is turned round and drawn. Orders of the first generation go through the same
 * table but fall back on `changeNewStatus` for statuses it lacks, and show remarks and files with
 * every event.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { Timeline } from '@/kit/record/Timeline'
import { isNewOrder } from '../kinds'
import { changeNewStatus } from '../statusTag'
import { copyRow } from './copyRow'
import type { OrderProps } from './parts'

interface EventWords {
  /**
   * A translation key, not the text itself; it is translated when the events are built.
   */
  label: string
  /** It comes with what somebody has written and sent along. */
  hasMore?: boolean
}

/** By `rfqStatus`. What is not known here is not shown. */
const OrderInfoStatus: Record<string, EventWords | undefined> = {
  'New Enquiry': { label: 'MS_creacte_order' },
  Quoted: { label: 'MS_Quotation', hasMore: true },
  Confirmed: { label: 'MS_confirm_quotation' },
  Paid: { label: 'MS_tranlate_payment' },
  Unpaid: { label: 'MS_unpaid' },
  'First Paid': { label: 'MS_first_maker_payment' },
  'Final Paid': { label: 'MS_final_maker_payment' },
  'Job Completed': { label: 'MS_order_completed', hasMore: true },
  Expired: { label: 'lang_RFQ_Status_EXPIRED' },
  Cancelled: { label: 'MS_cancelled', hasMore: true },
}

/** What has happened to an order, the newest first, with the papers of the supplier. */
export const OrderHistory = observer(function OrderHistory({ order }: OrderProps) {
  const { timelines = [], orderInfo } = order.details
  // Those of the first generation have statuses of their own, and something to say with each.
  const isFirst = !isNewOrder(order.type)
  // `flatMap` lets an entry vanish by returning an empty list. It also yields a new array, so
  // `reverse` does not disturb the order's own `timelines`. The newest comes first only because
  // the entries arrive with the oldest first.
  const events = timelines
    .flatMap(({ rfqStatus, ...event }) => {
      // An unknown status gives an empty object, which leaves both names undefined instead of
      // throwing.
      const { label, hasMore } = OrderInfoStatus[rfqStatus] ?? {}
      // For a new order with New Enquiry, Quoted and a status missing from the table, the last is
      // dropped and Quoted, then New Enquiry, remain.
      if (!label && !isFirst) return []
      const name = label ? translate(label) : changeNewStatus(rfqStatus)
      // A Paid event of a new order has no `hasMore`, so comments or files that come with it are
      // not shown; in the first generation the same event shows them.
      return { ...event, name, hasMore: hasMore || isFirst }
    })
    .reverse()
  return (
    <Section title={translate('MS_order_info')} padded>
      <View style={styles.number}>
        <InfoRows rows={[copyRow(translate('MS_order_id'), orderInfo.rfqNo)]} />
      </View>
      <Timeline entries={events} icon={() => images.icon.infoTimeline}>
        {({ name, hasMore, createdDttm, comments, files = [] }) => (
          <>
            <Text style={styles.event}>{name}</Text>
            <Text style={textSmallGrey}>{format(createdDttm, DISPLAY_TIME_V1)}</Text>
            {hasMore && comments ? <Text style={styles.comments}>{comments}</Text> : null}
            {hasMore && files.length > 0 && <DocumentListView store={{ documents: files }} preview />}
          </>
        )}
      </Timeline>
    </Section>
  )
})

const styles = StyleSheet.create({
  number: { marginBottom: AppDimens.space_min },
  event: { ...textNormalBlack, fontWeight: AppDimens.weight_500 },
  comments: { ...textNormalBlack, marginTop: AppDimens.space_4 },
})
