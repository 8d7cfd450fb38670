import { observer } from 'mobx-react-lite'
import { ITUtoISO } from '@/common/ITUtoISO'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import type { CompanyShip } from './PositionApi'
import { ShipHead } from './ShipHead'

export const MyFleetItem = observer(function MyFleetItem({ ship }: { ship: CompanyShip }) {
  const { nameOfShip, shipType, imo, mmsi, countryCode, flagCode = '' } = ship
  return (
    <RecordCard
      title={<ShipHead name={nameOfShip} type={shipType} flag={ITUtoISO[flagCode] ?? countryCode} />}
    >
      <InfoRows
        rows={[
          { leftText: 'IMO', rightText: imo },
          { leftText: 'MMSI', rightText: mmsi },
        ]}
      />
    </RecordCard>
  )
})
