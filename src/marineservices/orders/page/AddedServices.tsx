import { observer } from 'mobx-react-lite'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { PriceRows } from '@/kit/prices/PriceRows'
import type { OrderProps } from './parts'

/** What the supplier has had to add: it is why there is a balance to pay. */
export const AddedServices = observer(function AddedServices({ order }: OrderProps) {
  const { serviceInfos, paymentInfo } = order.details
  return (
    <PriceRows
      currency={paymentInfo?.currency}
      lines={serviceInfos.map(
        ({ manualAdd, serviceName, actualCost }) =>
          manualAdd && {
            title: labelled(translate('MS_other_services'), serviceName),
            amount: actualCost,
          },
      )}
    />
  )
})
