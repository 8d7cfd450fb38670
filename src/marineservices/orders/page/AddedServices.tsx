import { observer } from 'mobx-react-lite'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { PriceRows } from '@/kit/prices/PriceRows'
import type { ServiceOrder } from '../records'
import type { OrderProps } from './parts'

/** What the supplier has had to add: it is why there is a balance to pay. */
export const addedLines = ({ details }: ServiceOrder) =>
  (details.addedServices ?? []).map(({ serviceName, actualCost }) => ({
    title: labelled(translate('MS_other_services'), serviceName),
    amount: actualCost,
  }))

export const AddedServices = observer(function AddedServices({ order }: OrderProps) {
  return <PriceRows currency={order.details.paymentInfo?.currency} lines={addedLines(order)} />
})
