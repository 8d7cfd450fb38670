import { readTime } from '@/common/dates'
import { MyParseFloat } from '@/common/numbers'
import { listOf } from './listOf'
import { purposesOf } from './purposeCodes'
import type { CallRecord, CallRow, HusbandryService, PortCall } from './records'

interface WrittenCall extends Omit<CallRecord, 'details' | 'portOfStayDays'> {
  details?: Partial<Omit<PortCall, 'purposes' | 'optPort'>> & {
    purposes?: string[]
    optPort?: string | number
  }
  portOfStayDays?: number | string
}

/** What was typed comes as a number from other clients. */
const readService = ({ fields, ...service }: HusbandryService): HusbandryService => ({
  ...service,
  fields:
    fields &&
    listOf(fields).map((field) => ({ ...field, fieldInputValue: String(field.fieldInputValue ?? '') })),
})

/** Some servers say beside the details of a call, and not in them, which vessel comes, where and when. */
export function readCall({ details, portOfStayDays, ...call }: WrittenCall): CallRecord {
  const { vesselName, optPortName } = call
  const { cargoOperationsJobInfo: cargo, bunkeringOperationsJobInfo: bunkering } = details ?? {}
  const services = details?.husbandryJobInfo?.services
  return {
    ...call,
    rfqValidityDttm: readTime(call.rfqValidityDttm),
    portOfStayDays: MyParseFloat(portOfStayDays) || undefined,
    details: {
      vesselName,
      optPortName,
      ...details,
      // An id, which some servers write as a number.
      optPort: details?.optPort && String(details.optPort),
      eta: readTime(details?.eta ?? call.eta),
      purposes: purposesOf(details?.purposes),
      cargoOperationsJobInfo: cargo && { ...cargo, cargoes: listOf(cargo.cargoes ?? []) },
      bunkeringOperationsJobInfo: bunkering && { ...bunkering, bunkers: listOf(bunkering.bunkers ?? []) },
      husbandryJobInfo: services && { services: listOf(services).map(readService) },
    } as PortCall,
  }
}

/** The same call in a list. */
export const readRow = (row: CallRow): CallRow => ({
  ...row,
  eta: readTime(row.eta),
  ata: readTime(row.ata),
  atd: readTime(row.atd),
})
