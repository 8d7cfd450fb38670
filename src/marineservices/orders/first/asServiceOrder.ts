import { readTime } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { inNumbers } from '@/common/numbers'
import { saysTheSame } from '@/common/said'
import { whichFiles } from '@/kit/files/files'
import { isReadOnly } from '../kinds'
import { readEvents } from '../readOrder'
import type { ContactInfo, ItemField, ServiceFile, ServiceItem, ServiceOrder } from '../records'
import { MarineServiceStatus } from '../statuses'
import type { FirstDetails, FirstOrder, FirstService } from './records'

/** The dialling code stands before the number, or in older records on its own. */
function contactOf({ contactNo = '', countryCode = '65', ...details }: FirstDetails): ContactInfo {
  const { companyId, companyName, contactPerson, email } = details
  const [, code = countryCode, number = contactNo] = /^(\S+) +(.+)$/.exec(contactNo.trim()) ?? []
  return {
    companyId,
    companyName,
    contactPerson,
    email,
    contactNo: number,
    contactNoCountry: code.replace('+', ''),
  }
}

const FIELDS = {
  type: 'MS_type_title',
  grade: 'MS_grade_title',
  maker: 'MS_maker',
  model: 'MS_model',
  other: 'MS_Others',
} as const

function itemOf(service: FirstService, price = service.price): ServiceItem {
  const { serviceName = '', bunkerSurvey = '', attachments: files = [] } = service
  const typed = (Object.keys(FIELDS) as (keyof typeof FIELDS)[]).map((field) => ({
    fieldType: 'text',
    fieldName: FIELDS[field],
    isKey: true,
    fieldInputValue: service[field],
  }))
  const surveys = bunkerSurvey
    .split(',')
    .map((fieldName) => ({ fieldType: 'checkbox', fieldName, fieldInputValue: Boolean(fieldName) }))
  const papers: ItemField = { fieldType: 'file', fieldName: 'lang_Attachment', isKey: true, files }
  const fields = [...typed, ...surveys].filter(({ fieldInputValue }) => fieldInputValue)
  return {
    serviceName: service.serviceType || serviceName,
    price,
    fields: files.length ? [...fields, papers] : fields,
  }
}

/** A flight, a position or a category is told beside the services. */
function servicesIn({ serviceInfo = [], priceInfo = [] }: FirstDetails) {
  const isList = Array.isArray(serviceInfo)
  const { serviceTypes = [], serviceCategory: surveyCategory, ...place } = isList ? {} : serviceInfo
  const items = (isList ? serviceInfo : serviceTypes).map((service, index) =>
    itemOf(service, priceInfo[index]?.price),
  )
  return { items, surveyCategory, place }
}

/** A drawing may stand among the files and with its service. */
const isSameFile = (one: ServiceFile) => (other: ServiceFile) =>
  saysTheSame(whichFiles([one]), whichFiles([other]))

/** An order of the first generation, in the words of the current ones. */
export function asServiceOrder({ details = {}, quotationFiles, ...order }: FirstOrder): ServiceOrder {
  const { rfqId, rfqNo, type, status, allowableReview, timelines } = order
  const { currency, subTotal, promotion: discount, totalAmount, invoiceUrl, promotionType } = details
  const { serviceId = '', serviceCode, serviceName = '', attachments = [] } = details
  const { portId, portName, vesselId, vesselName, imo, mmsi, portStayDays, remarks } = details
  const { items, surveyCategory, place } = servicesIn(details)
  const { quotationId, quotationCompanyId: supplierId = '' } = order
  // Those that are only read may have been sent without a day. Whoever accepts a quotation names it.
  const isDated = isReadOnly(type) && status !== MarineServiceStatus.Quoted
  const { latitude, longitude, attachments: drawings = [], ...heliService } = place
  return {
    type,
    status,
    allowableReview,
    invoiceInfo: { proformaInvoiceUrl: invoiceUrl },
    firstDetails: details,
    details: {
      serviceInfos: [
        { serviceId, serviceCode, serviceName, currency, totalPrice: subTotal, items, surveyCategory },
      ],
      orderInfo: {
        rfqId,
        rfqNo,
        visitorCreatedBy: order.visitorCreatedBy,
        reviewId: status === MarineServiceStatus.Reviewed ? rfqId : undefined,
        portId,
        portName,
        vesselId,
        vesselName,
        imo,
        mmsi,
        portStayDays,
        remarks,
        eta: readTime(details.eta) ?? (isDated ? readTime(order.rfqRequestedDttm) : undefined),
        debunkering: { latitude, longitude },
        heliService,
      },
      contactInfo: contactOf(details),
      paymentInfo: inNumbers({ currency, subTotal, discount, totalAmount }),
      promotionType,
      // Some records name only the quotation, which is all that its acceptance needs.
      finalSupplierInfo:
        quotationId || supplierId
          ? {
              supplierId,
              supplierName: order.quotationCompanyName ?? EMPTY_PLACEHOLDER,
              supplierLogoUrl: order.quotationCompanyLogoUrl,
              quotationId,
              currency,
              totalAmount,
              isMarine: true,
            }
          : undefined,
      attachments: [...attachments, ...drawings.filter((file) => !attachments.some(isSameFile(file)))],
      quotationFiles,
      timelines: readEvents(timelines),
    },
  }
}
