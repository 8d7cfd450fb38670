import { readTime } from '@/common/dates'
import { type Said, valuesOf } from '@/common/said'
import { whichFiles } from '@/kit/files/files'
import type { EndorsementInfo, EndorsementPaper } from '../endorsement/records'
import type { ContactInfo, OrderedService, SentCall, ServiceFile, ServiceOrder } from '../orders/records'

const MINUTE = 60_000

/** Without a number, it is one. */
const asked = (service: Partial<OrderedService>): Said => [
  valuesOf(service, ['serviceId', 'serviceCode', 'surveyCategory']),
  service.quantity === 1 ? undefined : service.quantity,
  service.specs?.map((spec) => [spec.specId, spec.quantity, valuesOf(spec.fields, ['fieldId', 'quantity'])]),
  service.items?.map(({ id, serviceName, fields, multiSelects }) => [
    ...[id, serviceName, valuesOf(multiSelects, ['name', 'select'])],
    fields?.map(({ fieldName, fieldInputValue, files }) => [fieldName, fieldInputValue, whichFiles(files)]),
  ]),
]

/** A request as it is sent, and as its order has it. */
export interface Asked {
  serviceInfos?: readonly Partial<OrderedService>[]
  orderInfo: SentCall & Partial<EndorsementInfo>
  contactInfo: ContactInfo
  attachments?: readonly ServiceFile[]
  endorsementRequirements?: readonly EndorsementPaper[]
}

/** All that its user has said. */
export const saidIn = (request: Asked): Said => {
  const { serviceInfos, orderInfo, contactInfo, attachments, endorsementRequirements } = request
  const { debunkering, heliService } = orderInfo
  return [
    serviceInfos?.map(asked),
    valuesOf(orderInfo, ['portId', 'vesselId', 'vesselName', 'portStayDays', 'remarks']),
    // Servers may keep no seconds.
    Math.floor((readTime(orderInfo.eta) ?? 0) / MINUTE),
    valuesOf(debunkering, ['latitude', 'longitude']),
    // Only a flight has places, and all requests may have their kinds.
    heliService?.departFrom
      ? valuesOf(heliService, ['departFrom', 'departFromType', 'destinationTo', 'destinationToType'])
      : undefined,
    valuesOf(orderInfo, ['crewName', 'crewRankId', 'endorsementTypeIds', 'vesselType', 'indianOrFilipino']),
    valuesOf(orderInfo, ['mailingAddress', 'mailingType', 'billingSameToMailing', 'billingAddress']),
    valuesOf(contactInfo, ['companyName', 'contactPerson', 'email', 'contactNo', 'contactNoCountry']),
    whichFiles(attachments),
    endorsementRequirements?.map((paper) => [paper.requirementId, whichFiles(paper.attachments)]),
  ]
}

/** What a change replaces, also what was changed on another phone. What has been quoted is settled. */
export const askedIn = ({ status, details }: ServiceOrder): Said => [status, saidIn(details)]
