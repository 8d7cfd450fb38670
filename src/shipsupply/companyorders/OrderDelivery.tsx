/*
 * Shows how far the delivery of an order has come and what has happened to it. The first part is
 * worked out from the order passed in and draws nothing for a status without a stage. The second
 * fetches its own entries by the order's id and leaves it to LoadState when to draw them.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { getSupplierOrderTimeline } from '@/core/api/orders'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { HorizentalSteps } from '@/kit/record/Steps'
import { EntryRow } from '@/rfq'
import type { CompanyOrder, CompanyOrderStatus } from './records'

/**
 * The index in this list is the number used in REACHED: DEL gives 1, so On_going_Delivery is
 * current. Change the two together.
 */
const STAGES = ['lang_Timeline_Order_Processing', 'On_going_Delivery', 'lang_Delivered']

/** Before that there is nothing to deliver yet. */
const REACHED: Partial<Record<CompanyOrderStatus, number>> = { PAING: 0, PAD: 0, DEL: 1, FIN: 2 }

/** How far the delivery of an order has come. */
export const OrderDelivery = observer(function OrderDelivery({ order }: { order: CompanyOrder }) {
  const { status, deliveryCompany, wayBillNumber } = order
  const reached = REACHED[status]
  // Has to compare with undefined, as 0 is the first stage: a plain truth test would hide the
  // section for PAING and PAD.
  if (reached === undefined) return null
  return (
    <Section title={translate('lang_Timeline_Shipment_Status')} padded>
      <HorizentalSteps current={reached} titles={STAGES} moreStepAfter={2} />
      {status !== 'PAING' && (
        <InfoRows
          hiddenColon
          rows={[
            { leftText: translate('lang_Delivery_Company'), rightText: deliveryCompany },
            { leftText: translate('Way_Bill_No'), rightText: wayBillNumber },
          ]}
        />
      )}
    </Section>
  )
})

interface OrderTimelineProps {
  order: CompanyOrder
  navigation: ScreenNavigation
}

/** What has happened to an order. Each step of either side adds to it. */
export const OrderTimeline = observer(function OrderTimeline({ order, navigation }: OrderTimelineProps) {
  const [timeline] = useState(() => new Loaded(getSupplierOrderTimeline))
  // Depends on the order object and not just on its id, so an order read anew after a step fetches
  // the timeline again.
  useEffect(() => void timeline.load(order.id), [timeline, order])
  return (
    <LoadState store={timeline}>
      {(entries) => (
        <View>
          {entries.map((entry, index) => (
            <EntryRow
              key={entry.id ?? index}
              entry={entry}
              isLast={index === entries.length - 1}
              navigation={navigation}
            />
          ))}
        </View>
      )}
    </LoadState>
  )
})
