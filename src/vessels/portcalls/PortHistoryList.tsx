import { NoResultView } from '@/components/page/EmptyView'
import type { PortCall } from '../records'
import { PortCallRow } from './PortCallRow'

/** The calls of a ship, the latest first. */
export const PortHistoryList = ({ calls }: { calls: readonly PortCall[] }) =>
  calls.length === 0 ? (
    <NoResultView />
  ) : (
    calls.map((call, index) => (
      <PortCallRow
        key={`${call.portName} ${call.ata}`}
        call={call}
        isFirst={index === 0}
        isLast={index === calls.length - 1}
      />
    ))
  )
