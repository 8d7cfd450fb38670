import { readTime } from '@/common/dates'
import { type Nested, readAs, send, silent, unasked, unseen } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { readReview, type WrittenReview } from '@/core/api/reviews'
import { ErrorCode, isRefused } from '@/core/request/ErrorCode'
import type { Call } from '@/core/request/serverApi'
import { getUniqueID } from '@/core/settings/deviceId'
import type { CTMAmountChoice } from './cash/records'
import type { EndorsementRequest } from './endorsement/records'
import { paths } from './endpoints'
import type { FirstOrder, FirstReview } from './orders/first/records'
import { readOrder } from './orders/readOrder'
import type { Acceptance, MSOrderRecord, ServiceItem, ServiceOrder, ServiceRequest } from './orders/records'
import { readLine } from './readLine'
import type { CartLine, ServiceCategory, ServiceDetails, ServicePort, ServiceSummary } from './records'

interface Pagination {
  pageIndex: number
  pageSize: number
}

interface ServicePage {
  data: ServiceSummary[]
  total?: number
  current?: number
}

/** One that is named by its code. */
interface CodedService {
  id: string
  serviceCode: string
  serviceName: string
  /** Of those that are named by their code alone. */
  serviceNameZh?: string
  serviceDesc?: string
}

interface OrderQuery {
  /** The name of a tab. */
  status: string
  keyword?: string
  /** "CTM": cash to master alone. */
  serviceCategory?: string
  pagination: Pagination
}

export interface ListedOrders {
  list: MSOrderRecord[]
  total?: number
  /** By tab, and how many of them the user has not seen. */
  counts?: Record<string, { count: number; remind?: number } | undefined>
}

/** Catalogue, cart and orders of marine services. */
export const MarineServiceApi = {
  msRecommend: (query: { excludeIds: string[]; portId: string; pagination: Pagination }) =>
    send<ServicePage>(paths.msRecommend, query, silent),
  /** A few of them, at once. */
  getRecommendedServicesData: (portId: string) =>
    send<ServiceSummary[]>(paths.getRecommendedServicesData, { size: 6, portId }, silent),
  /** The categories of a port. They themselves may come without an id. */
  async getBusiness(portId: string) {
    const call = { portId, idList: [1, 2, 3, 4] }
    const answer = await send<ServiceCategory[]>(paths.getBusiness, call, silent)
    const data = answer.data?.map((category) => ({ ...category, id: category.id ?? category.name }))
    return { ...answer, data }
  },
  getMaineServicesRecentPort: (userId: string) =>
    send<ServicePort>(paths.getMaineServicesRecentPort, { ...silent, parameters: { userId } }),
  msByCodes: () =>
    send<CodedService[]>(paths.msByCodes, { serviceCodes: ['1-OS', '1-TB', '1-D', '3-CS'] }, unasked),
  async getMaineServicesDetails(serviceId: string, portId: string, call: Call = silent) {
    const answer = await send<ServiceDetails>(paths.getMaineServicesDetails, { serviceId, portId }, call)
    // Where a service is not offered, some servers answer an error, and some an empty record.
    if (isRefused(answer)) return { errorCode: ErrorCode.SUCCESS, data: undefined }
    const details = answer.data?.id ? answer.data : undefined
    // A category may come without its items: then there is nothing to choose.
    const specifications = details?.specifications?.filter(({ fields }) => fields?.length)
    return { ...answer, data: details && { ...details, specifications } }
  },
  /** Of a category, or by what is typed. */
  getMaineServicesList: (query: {
    categoryId?: string
    keyword?: string
    portId: string
    pagination: Pagination
  }) => send<ServicePage>(paths.getMaineServicesList, query, silent),
  /** What can be asked for under a code. */
  async getServices(serviceCode: string) {
    const { data, ...answer } = await send<
      Nested<(Omit<ServiceItem, 'serviceName'> & { serviceType?: string })[]>
    >(paths.getServices, { serviceCode }, silent)
    const items =
      data &&
      (data.data ?? []).flatMap(({ serviceType: serviceName, ...item }) =>
        // Without a name, nobody can choose it.
        serviceName ? { ...item, serviceName } : [],
      )
    return { ...answer, data: items }
  },
  /** 2 helicopter and tank cleaning, 3 other technical services, 4 standard services. */
  async getServicesInfo(kind: 2 | 3 | 4) {
    type Services = Nested<(CodedService & ServiceSummary)[]>
    const { data, ...answer } = await send<Services>(paths.getServicesInfo, { type: [kind] }, silent)
    return { ...answer, data: data && (data.data ?? []) }
  },

  getMarineServiceCartList: () =>
    readAs(send<CartLine[]>(paths.getMarineServiceCartList, silent), (lines) => lines.map(readLine)),
  /** What is there already gets more. Answers the cart as it is then. */
  addToMarineServiceCart: (line: CartLine, call: Call = unseen) =>
    send<CartLine[]>(paths.addToMarineServiceCart, line, call),
  /** So many from now on, also where the line has gone meanwhile; none takes it out. */
  updateMarineServiceCart: (line: CartLine, call: Call = unseen) =>
    send<CartLine[]>(paths.updateMarineServiceCart, line, call),
  emptyMarineServiceCartList: () => send(paths.emptyMarineServiceCartList, {}, unseen),

  creacteRfq: (request: ServiceRequest) => send<{ realRfqId?: string }>(paths.creacteRfq, request),
  updateRfq: (request: ServiceRequest) => send<object>(paths.updateRfq, request),
  /** How much cash can be ordered, and what its delivery costs. */
  cashAmount: () =>
    readAs(send<Partial<CTMAmountChoice>[]>(paths.cashAmount, silent), (choices) =>
      // Without an amount there is nothing to choose.
      choices.flatMap(({ cashAmount, currency = 'USD', flatFee }) =>
        cashAmount ? { cashAmount, currency, flatFee } : [],
      ),
    ),
  /** A new application, or with an `rfqId` one that is changed. */
  createPanamaOrder: (request: EndorsementRequest) =>
    send<{ realRfqId?: string; id?: string }>(paths.createPanamaOrder, request),
  getMSCancalOrder: (rfqId: string) => send(paths.getMSCancalOrder, { rfqId }),

  async getOrderList(query: OrderQuery) {
    const asked = { keyword: '', ...query, deviceId: getUniqueID(), includePanama: '1' }
    const list = () =>
      readAs(send<ListedOrders>(paths.getOrderList, asked, silent), (orders) => ({
        ...orders,
        list: orders.list?.map((order) => ({ ...order, eta: readTime(order.eta) })),
      }))
    return afterClaim(list, 'marineServices')
  },
  /** With the quotation of one supplier, or the first. After an acceptance, always that one. `type`, where it is known. */
  async getOrderDetailNew(rfqId: string, supplierId?: string, type?: number) {
    const answer = await send<ServiceOrder>(paths.getOrderDetailNew, { rfqId, supplierId }, silent)
    return { ...answer, data: answer.data?.details?.orderInfo && readOrder(answer.data, type) }
  },
  /** Answers the order that is to be paid. Unlike most requests, it says the arrival as a date. */
  acceptV3({ quotationId, orderInfo, contactInfo }: Acceptance) {
    const { vesselId, vesselName, portStayDays, eta, debunkering, portId, portName } = orderInfo
    const { companyName, contactPerson, email, contactNo, contactNoCountry, contactNoCode2d } = contactInfo
    const call = { vesselId, vesselName, portStayDays, eta: eta && new Date(eta) }
    return send<{ realRfqId?: string }>(paths.acceptV3, {
      quotationId,
      orderInfo: { ...call, debunkering, portId, portName },
      contactInfo: { companyName, contactPerson, email, contactNo, contactNoCountry, contactNoCode2d },
    })
  },
  confirmCompleted: (rfqId: string) => send<object>(paths.confirmCompleted, { rfqId, status: 'Closed' }),
  getOrderReview: (reviewId: string) =>
    readAs(send<WrittenReview>(paths.getOrderReview, { reviewId }, silent), readReview),

  /** Of the first generation alone. */
  async getOrderDetail(rfqId: string) {
    return afterClaim(() => send<FirstOrder>(paths.getOrderDetail, { rfqId }, silent), 'marineServices')
  },
  /** Of the first generation, before its quotation is accepted. */
  correctRfq: (rfqId: string, details: object) =>
    send<object>(paths.updateRfq, {
      platform: 'MOBILE',
      channel: 'HRB',
      rfqId,
      details: { category: 'MS', ...details },
    }),
  accept: (quotationId: string) => send<object>(paths.accept, { quotationId }),
  submitRemark: (review: FirstReview) => send<object>(paths.submitRemark, review, unseen),
}
