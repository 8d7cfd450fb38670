import type { Loaded } from '@/components/page/Loaded'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { carryingOn } from '@/core/request/quietly'
import type { LastSent, SendOptions } from '@/core/user/sends'
import { money } from '@/kit/prices/money'
import { sumOfSaid } from '@/kit/sending/asRead'
import { MarineServiceApi } from '../MarineServiceApi'
import type { MSOrderRecord, ServiceOrder, ServiceRequest } from '../orders/records'
import type { OrderTab } from '../orders/statuses'
import { type Asked, saidIn } from './askedIn'

/** What finds out about a request whose answer got lost. */
interface Lost {
  options: Pick<SendOptions, 'text' | 'record' | 'find' | 'look'>
  /** Has the id of a new one then. */
  found: { rfqId: string }
}

/** Milliseconds by which the phone may be wrong about the server's time. */
const COARSE = 5000

/** Those under a tab that have been placed since, of the rows that are alike. */
async function placedSince({ time }: LastSent, status: OrderTab, isAlike: (row: MSOrderRecord) => boolean) {
  const carryOn = carryingOn()
  const pagination = { pageIndex: 1, pageSize: 10 }
  const { data } = await MarineServiceApi.getOrderList({ status, pagination })
  const alike = (data?.list ?? []).filter(isAlike)
  const answers = await carryOn(() =>
    Promise.all(alike.map(({ rfqId }) => MarineServiceApi.getOrderDetailNew(rfqId))),
  )
  const orders = answers.flatMap(({ data: order }) => order?.details ?? [])
  return orders.filter(({ timelines: [first] = [] }) => (first?.createdDttm ?? 0) > time - COARSE)
}

const lookUnder = (currentTab: OrderTab): RouteLink => ['MSMyOrderScreen', { currentTab }]

const priced = ({ vesselName, totalAmount, currency }: Partial<MSOrderRecord>) =>
  [vesselName, money(totalAmount, currency)].filter(Boolean).join(' · ')

/** An order at known prices: it waits for its payment. */
export function lostOrder(order: Partial<MSOrderRecord>): Lost {
  const found = { rfqId: '' }
  return {
    found,
    options: {
      text: priced(order),
      async find(last) {
        const [placed] = await placedSince(last, 'Unpaid', (row) => priced(row) === last.text)
        found.rfqId = placed?.orderInfo.rfqId ?? ''
        return Boolean(placed)
      },
      look: lookUnder('Unpaid'),
    },
  }
}

const named = ({
  vesselName,
  crewName,
  portName,
}: Pick<Partial<MSOrderRecord>, 'vesselName' | 'crewName' | 'portName'>) =>
  vesselName || crewName || portName || ''

type Request = Asked & { supplierInfos?: ServiceRequest['details']['supplierInfos'] }

/** A request that has no price yet: its order says the same. */
export function lostRequest(request: Request): Lost {
  const found = { rfqId: '' }
  const sumFor = ({ serviceInfos, ...said }: Request, suppliers = said.supplierInfos) =>
    sumOfSaid([
      // One of them is for a single service, and does not name it.
      saidIn({ ...said, serviceInfos: request.serviceInfos && serviceInfos }),
      suppliers?.map(({ supplierId }) => supplierId).sort(),
    ])
  return {
    found,
    options: {
      text: named(request.orderInfo) || undefined,
      record: sumFor(request),
      async find(last) {
        const orders = await placedSince(last, 'Open', (row) => named(row) === (last.text ?? ''))
        // Where its user has named no suppliers, the order has those that were found.
        const order = orders.find((one) => [sumFor(one), sumFor(one, [])].some((sum) => sum === last.record))
        found.rfqId = order?.orderInfo.rfqId ?? ''
        return Boolean(order)
      },
      look: lookUnder('Open'),
    },
  }
}

/** A change: its order says the same, also when it has been quoted since. */
export function lostChange({ data: read, peek }: Loaded<[rfqId: string], ServiceOrder>, change: Asked): Lost {
  const { orderInfo, serviceInfos } = read?.details ?? {}
  const said = saidIn({
    ...read?.details,
    ...change,
    orderInfo: { ...orderInfo, ...change.orderInfo },
    // Most forms only name the service again.
    serviceInfos: change.serviceInfos?.some(({ items }) => items) ? change.serviceInfos : serviceInfos,
  })
  const record = sumOfSaid(said)
  const saidBefore = read && sumOfSaid(saidIn(read.details)) === record
  return {
    found: { rfqId: '' },
    options: {
      record: saidBefore ? undefined : record,
      async find(last) {
        const { details } = (last.record !== undefined && (await peek())?.data) || {}
        return details && sumOfSaid(saidIn(details)) === last.record
      },
    },
  }
}
