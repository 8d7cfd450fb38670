import type { ReactElement } from 'react'
import { RecordCard } from '@/kit/lists/RecordCard'
import { OrderCardContent, VesselOrderContent } from './OrderCardContent'
import { OrderStatusNote } from './OrderStatusNote'

const info = [{ name: 'Port', value: 'Singapore' }, { name: 'Laycan' }]
const vesselInfo = {
  name: 'NORTHERN LIGHT',
  type: 'Bulk Carrier',
  IMO: '9530747',
  MMSI: '636103782',
  flag: '',
}

export const samples: Record<string, () => ReactElement> = {
  'OrderCardContent, VesselOrderContent': () => (
    <>
      <RecordCard title="CW000012">
        <OrderCardContent order={{ info }} />
      </RecordCard>
      <RecordCard title="BU000012">
        <VesselOrderContent order={{ info, vesselInfo }} />
      </RecordCard>
      <RecordCard title="PA000012">
        <VesselOrderContent order={{ info }} awaitsVessel />
      </RecordCard>
    </>
  ),
  OrderStatusNote: () => <OrderStatusNote notes={{ U: ['click_View_to_check_enquiry_datails'] }} tab="U" />,
}
