/*
 * Draws the shipment steps of an order and, below them, its history. The status is turned into a
 * step number through REACHED, and that number decides whether the shipment section appears and
 * whether it also names the carrier. The history is drawn for every status.
 */
import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { DISPLAY_TIME_V2, format } from '@/common/dates'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { HorizentalSteps } from '@/kit/record/Steps'
import { Timeline } from '@/kit/record/Timeline'
import { statusWord } from '@/rfq'
import type { CompanyOrderStatus, TransactionOrder } from './records'

/**
 * The numbers in REACHED are positions in this list, so the two have to change together.
 */
const STAGES = ['lang_Timeline_Order_Processing', 'On_going_Delivery', 'lang_Delivered']

/** Before that there is nothing to deliver yet. */
const REACHED: Partial<Record<CompanyOrderStatus, number>> = { PAING: 0, PAD: 1, DEL: 1, FIN: 2 }

/** How far the delivery of an order has come, and what has happened to the order. */
export const OrderDelivery = observer(function OrderDelivery({ order }: { order: TransactionOrder }) {
  const { status, deliveryCompany, wayBillNumber, deliveryDate, timelines = [] } = order
  // Undefined for a status outside the table, which hides the shipment section. The test below is
  // against undefined because 0 is a real step: PAING gives 0 and shows the steps without carrier
  // rows, PAD and DEL give 1 and show both, FIN gives 2. The row for the delivery date is left out
  // when there is no date.
  const reached = REACHED[status]
  return (
    <>
      {reached !== undefined && (
        <Section title={translate('lang_Timeline_Shipment_Status')} padded>
          <HorizentalSteps current={reached} titles={STAGES} moreStepAfter={2} />
          {reached > 0 && (
            <InfoRows
              hiddenColon
              rows={[
                { leftText: translate('lang_Delivery_Company'), rightText: deliveryCompany },
                { leftText: translate('Way_Bill_No'), rightText: wayBillNumber },
                deliveryDate && {
                  leftText: translate('lang_Timeline_Est_Delivery_Date'),
                  rightText: format(deliveryDate),
                },
              ]}
            />
          )}
        </Section>
      )}
      <Section title={translate('SS_co_progress')} padded>
        <Timeline entries={timelines} icon={() => images.icon.infoTimeline}>
          {(entry) => (
            <>
              <Text style={textNormalBlack}>{translate(statusWord(entry.status))}</Text>
              <Text style={textSmallGrey}>{format(entry.time, DISPLAY_TIME_V2)}</Text>
            </>
          )}
        </Timeline>
      </Section>
    </>
  )
})
