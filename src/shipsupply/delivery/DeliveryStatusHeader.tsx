import { observer } from 'mobx-react-lite'
import { formatUTC } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { Logistics } from '@/core/api/rfq'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { Steps } from '@/kit/record/Steps'
import type { DeliveryState } from './SupplyDelivery'

const STEPS = ['lang_Timeline_Order_Processing', 'lang_Timeline_Shipment_Status', 'lang_Timeline_Delivered']

/** How many of the steps a delivery has reached. What the platform brings begins with its waybill. */
export function stepReached({ isHRBService, hasFreight, logistics }: DeliveryState) {
  const { status, airwayBillNumber } = logistics ?? {}
  if (!status || status === 'Offline') return 0
  if (status === 'Quoted') return hasFreight && (!isHRBService || airwayBillNumber) ? 1 : 0
  return { 'On-going Delivery': 2, Delivered: 3 }[status] ?? 1
}

/** Servers name it in English words. */
function statusText(status = '') {
  if (status === 'Quoted') return translate('ME_mybusiness_TimelinePage_BySupplier_label')
  return status === 'On-going Delivery' ? translate('On_going_Delivery') : transLanguageFromKeywork(status)
}

const blue = { color: AppColors.baseColor }

function rowsOf(current: number, isHRBService: boolean, logistics: Partial<Logistics>): DetailRow[] {
  const { status, type, desc, airwayBillNumber, estDeliveryDate, hasPayment } = logistics
  const standing = { leftText: translate('lang_text_status'), rightText: statusText(status) }
  const company = translate('lang_Timeline_Delivery_Company')
  const waybill = { leftText: translate('lang_Timeline_AWB_No'), rightText: airwayBillNumber }
  if (current === 0) {
    const payment = translate(hasPayment ? 'lang_Paid' : 'lang_Pending')
    return [
      { leftText: translate('lang_Timeline_Payment'), rightText: payment, rightTextStyle: blue },
      ...(status ? [standing] : []),
    ]
  }
  if (isHRBService) return [{ leftText: company, rightText: type }, waybill, standing]
  const date = estDeliveryDate ? formatUTC(estDeliveryDate) : ''
  return [
    waybill,
    { leftText: company, rightText: desc },
    { leftText: translate('lang_Timeline_Est_Delivery_Date'), rightText: date },
  ]
}

/** How far the goods have come, whoever brings them. */
export const DeliveryStatusHeader = observer(function DeliveryStatusHeader({
  order,
}: {
  order: DeliveryState
}) {
  const current = stepReached(order)
  const tick = <Picture source={images.icon.check} size={16} tintColor={AppColors.white} />
  return (
    <Section padded>
      <Steps
        steps={STEPS.map((title, index) => ({
          title: translate(title),
          isReached: index < current,
          mark: index < current - 1 && tick,
        }))}
      />
      <InfoRows empty="" rows={rowsOf(current, Boolean(order.isHRBService), order.logistics ?? {})} />
    </Section>
  )
})
