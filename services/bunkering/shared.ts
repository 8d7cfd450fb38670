import type { ChatCard } from '@/chat/records'
import { DeliveryStatus } from '@/core/api/rfqCodes'
import { bidsOf, type Deal, since } from '../market/deals'
import type { ListedRow } from '../market/kinds'
import { sceneOf } from '../pictures'
import { enquiryRecord, ORDERED } from './records'
import type { Enquiry } from './terms'

// What the home screen, chats and the list of all lines show of a deal.

const TASKS: Record<string, string | undefined> = { Q: 'OPEN', U: 'UNPAID', V: 'DELIVERED' }

export function taskOf(enquiry: Enquiry) {
  const subType = TASKS[enquiry.status]
  if (!subType) return
  const { vesselName, optPortName, eta, etd, productList } = enquiry.details
  const grades = productList.map(({ grade }) => grade)
  const record = enquiryRecord(enquiry)
  const delivered = bidsOf(enquiry).find(({ status }) => status === 'V')
  const delivery = delivered && { deliveryTime: since(delivered), finalActualAmount: record.quotation }
  return {
    type: 'BU',
    details: { ...record, subType, vesselName, portName: optPortName, eta, etd, grades, ...delivery },
  }
}

export function cardOf({ details }: Enquiry): ChatCard {
  const { optPortName = '', vesselName, productList } = details
  return {
    title: { text: 'Bunker enquiry' },
    subTitle: {
      text: `${optPortName}, ${productList.map(({ grade, maxQty }) => `${maxQty} t ${grade}`).join(', ')}`,
    },
    image: sceneOf(optPortName, 300, 300),
    content: [['Vessel', vesselName]],
  }
}

export const stageOf = ({ status }: Deal) => ({ Q: 'O', U: 'A' })[status] ?? status

/** In the list of all lines of business. */
export function rowOf({ status }: Deal): ListedRow {
  const isDelivered = 'VZ'.includes(status)
  const [open, ready, over] = [DeliveryStatus.Open, DeliveryStatus.PendingAppointed, DeliveryStatus.Appointed]
  return {
    deliveryStatus: isDelivered ? (status === 'V' ? ready : over) : 'UA'.includes(status) ? open : '',
    paymentStatus: ORDERED.includes(status) ? (status === 'U' ? 'PPM' : 'PCP') : undefined,
    paymentType: 'credit',
  }
}
