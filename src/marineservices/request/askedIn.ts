import { type Said, valuesOf } from '@/common/said'
import { whichFiles } from '@/kit/files/files'
import type { OrderedService, ServiceOrder } from '../orders/records'

const asked = (service: OrderedService): Said => [
  valuesOf(service, ['serviceId', 'serviceCode', 'surveyCategory', 'quantity']),
  service.specs?.map((spec) => [spec.specId, spec.quantity, valuesOf(spec.fields, ['fieldId', 'quantity'])]),
  service.items?.map(({ id, serviceName, fields, multiSelects }) => [
    ...[id, serviceName, valuesOf(multiSelects, ['name', 'select'])],
    fields?.map(({ fieldName, fieldInputValue, files }) => [fieldName, fieldInputValue, whichFiles(files)]),
  ]),
]

/** What a request says. A change replaces all of it, also what was changed on another phone. What has been quoted is settled. */
export const askedIn = ({ status, details }: ServiceOrder): Said => {
  const { serviceInfos, orderInfo, contactInfo, attachments, endorsementRequirements } = details
  return [
    status,
    serviceInfos.map(asked),
    valuesOf(orderInfo, ['portId', 'vesselId', 'vesselName', 'eta', 'portStayDays', 'remarks']),
    valuesOf(orderInfo.debunkering, ['latitude', 'longitude']),
    valuesOf(orderInfo.heliService, ['departFrom', 'departFromType', 'destinationTo', 'destinationToType']),
    valuesOf(orderInfo, ['crewName', 'crewRankId', 'endorsementTypeIds', 'vesselType', 'indianOrFilipino']),
    valuesOf(orderInfo, ['mailingAddress', 'mailingType', 'billingSameToMailing', 'billingAddress']),
    valuesOf(contactInfo, ['companyName', 'contactPerson', 'email', 'contactNo', 'contactNoCountry']),
    whichFiles(attachments),
    endorsementRequirements?.map((paper) => [paper.requirementId, whichFiles(paper.attachments)]),
  ]
}
