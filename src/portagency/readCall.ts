import { MyParseFloat } from '@/common/numbers'
import type { CallRecord, PortCall } from './records'

interface WrittenCall extends Omit<CallRecord, 'details' | 'portOfStayDays'> {
  details?: Partial<PortCall>
  portOfStayDays?: number | string
}

/** Some servers say beside the details of a call, and not in them, which vessel comes, where and when. */
export function readCall({ details, portOfStayDays, ...call }: WrittenCall): CallRecord {
  const { vesselName, optPortName, eta } = call
  return {
    ...call,
    portOfStayDays: MyParseFloat(portOfStayDays) || undefined,
    details: { purposes: [], vesselName, optPortName, eta, ...details } as PortCall,
  }
}
