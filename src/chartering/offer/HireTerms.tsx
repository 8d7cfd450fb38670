import { observer } from 'mobx-react-lite'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DateRow, PortRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import type { MakeOffer } from './MakeOffer'

/** Where and when a hired vessel is handed over. */
export const HireTerms = observer(function HireTerms({ store: { draft, set } }: { store: MakeOffer }) {
  const { port, deliveryLaycan } = draft
  return (
    <>
      <Spot at="port">
        <PortRow
          required
          label={translate('CH_deliveryPort')}
          port={port && { id: port.portId, display: port.portName, countryCode: port.countryCode2d }}
          onPort={({ portId, display, countryCode }) =>
            set({ port: { portId, portName: display, countryCode2d: countryCode } })
          }
        />
      </Spot>
      <Spot at="deliveryLaycan">
        <DateRow
          required
          label={translate('CH_delivery_laycan_new')}
          date={deliveryLaycan ? new Date(deliveryLaycan) : undefined}
          min={new Date(serverTime())}
          onDate={(date) => set({ deliveryLaycan: date.getTime() })}
        />
      </Spot>
    </>
  )
})
