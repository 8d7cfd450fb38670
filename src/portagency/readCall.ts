import { MyParseFloat } from '@/common/numbers'
import { purposesOf } from './purposeCodes'
import type { CallRecord, HusbandryService, PortCall } from './records'

interface WrittenCall extends Omit<CallRecord, 'details' | 'portOfStayDays'> {
  details?: Partial<Omit<PortCall, 'purposes'>> & { purposes?: string[] }
  portOfStayDays?: number | string
}

/** What was typed comes as a number from other clients. */
const readService = ({ fields, ...service }: HusbandryService): HusbandryService => ({
  ...service,
  fields: fields?.map((field) => ({ ...field, fieldInputValue: String(field.fieldInputValue ?? '') })),
})

/** Some servers say beside the details of a call, and not in them, which vessel comes, where and when. */
export function readCall({ details, portOfStayDays, ...call }: WrittenCall): CallRecord {
  const { vesselName, optPortName, eta } = call
  const services = details?.husbandryJobInfo?.services?.map(readService)
  return {
    ...call,
    portOfStayDays: MyParseFloat(portOfStayDays) || undefined,
    details: {
      ...{ vesselName, optPortName, eta, ...details },
      purposes: purposesOf(details?.purposes),
      husbandryJobInfo: services && { services },
    } as PortCall,
  }
}
