import { CountryStore } from '@/components/select/CountryStore'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { MarineServiceApi } from '../../MarineServiceApi'
import { SERVICE_TYPE } from '../kinds'
import type { Acceptance, ServiceOrder } from '../records'
import { asServiceOrder } from './asServiceOrder'
import type { FirstDetails } from './records'

/** One form served all lines then, and goes out whole. */
const OF_OTHER_LINES = {
  ageStr: '',
  shipBuilderStr: '',
  maxPrice: '',
  minPrice: '',
  deliveryArea: '',
  timeFrom: '',
  timeTo: '',
}

/** The whole request once more, and all that the form says, in its own names. */
function corrected(details: FirstDetails, { orderInfo, contactInfo, country = {} }: Acceptance) {
  const { vesselId, vesselName, imo, mmsi, eta = details.eta, portStayDays = '' } = orderInfo
  const { companyName, contactPerson, email, contactNo = '', contactNoCountry, contactNoCode2d } = contactInfo
  const { serviceInfo, attachments = [] } = details
  const place = Array.isArray(serviceInfo) ? undefined : serviceInfo
  const { departFrom = '', departFromType = '', destinationTo = '', destinationToType = '' } = place ?? {}
  const { latitude = '', longitude = '' } = orderInfo.debunkering ?? {}
  return {
    ...details,
    // Of whoever accepts: a guest has sent it without one.
    companyId: currentUser.userInformation.companyId || details.companyId,
    companyName,
    contactPerson,
    companyEmail: email,
    email,
    contactNumber: contactNo,
    contactNoCountry,
    contactNoCode2d,
    countryId: country.id ?? '',
    countryName: country.name ?? '',
    countryCode: country.iso ?? '',
    contactNo: `${contactNoCountry} ${contactNo.trim()}`,
    vesselId,
    vesselName,
    imo,
    mmsi,
    eta,
    ETA: eta ? new Date(eta) : '',
    portStayDays,
    portStay: portStayDays,
    remarkStr: details.remarks ?? '',
    lat: latitude,
    long: longitude,
    departFrom,
    departFromType,
    destinationTo,
    destinationToType,
    ...OF_OTHER_LINES,
    isAgreeTerms: true,
    attachments,
    serviceInfo:
      details.serviceCode === SERVICE_TYPE.TANK_CLEANING ? { ...place, latitude, longitude } : serviceInfo,
  }
}

export async function readFirst(rfqId: string): Promise<Result<ServiceOrder>> {
  const { data: order, ...answer } = await MarineServiceApi.getOrderDetail(rfqId)
  return { ...answer, data: order && asServiceOrder(order) }
}

/** Corrects the request, and accepts its quotation. What is asked for after a lost answer is the acceptance alone. */
export function acceptFirst(
  { country = {}, ...acceptance }: Acceptance,
  { firstDetails = {}, details }: ServiceOrder,
) {
  const correct = (known: Acceptance['country']) => {
    const said = corrected(firstDetails, { ...acceptance, country: known })
    return MarineServiceApi.correctRfq(details.orderInfo.rfqId, said)
  }
  return after(
    () => after(() => CountryStore.withId(country), correct),
    (correction) => (isDone(correction) ? MarineServiceApi.accept(acceptance.quotationId) : correction),
  )
}
