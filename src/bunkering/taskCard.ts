import { dayOf } from '@/common/dayOf'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import {
  dollars,
  has,
  span,
  type Task,
  type TaskCard,
  type TaskRow,
  text,
  time,
  timeLine,
  titled,
} from '@/kit/record/taskCard'
import type { LineTask } from '@/rfq'

const isOpen = ({ subType }: Task) => has(subType, 'OPEN')
const isUnpaid = ({ subType }: Task) => has(subType, 'UNPAID')

/** To compare the offers, to pay, or to confirm the delivery. */
export function taskLink(task: LineTask): RouteLink {
  const quotationId = text(task.quotationId)
  if (isOpen(task)) return ['SupplierOffersScreen', { status: 'open', item: { id: text(task.id) } }]
  if (!isUnpaid(task))
    return ['BunkeringOrderDeliveryRecordScreen', { status: 'confirmed', pageType: 0, item: { quotationId } }]
  const offerDetails = { quotationId }
  return ['SupplierOfferTermsScreen', { offerDetailsParams: { offerStatus: 'PayNow', offerDetails } }]
}

function stageOf(task: Task): { status: string; due: TaskRow } {
  if (isOpen(task))
    return {
      status: 'BU_Open_Orders',
      due: {
        label: 'HM_HomePage_MyTasks_number_of_Offers',
        value: text(task.quotationCount),
        unit: formFor(text(task.quotationCount), translate('offers')),
      },
    }
  if (isUnpaid(task))
    return { status: 'BU_Unpaid_Orders', due: { label: 'Total', value: dollars(task.quotation) } }
  return {
    status: 'BU_Delivered_Orders',
    due: { label: 'BU_delivery_record_final_amount', value: dollars(task.finalActualAmount) },
  }
}

export function taskCard(task: Task): TaskCard {
  const { status, due } = stageOf(task)
  return {
    title: titled('BU_Enquiry_id', task.rfqNo),
    status: translate(status),
    time: isOpen(task)
      ? undefined
      : timeLine(
          'HM_HomePage_MyTasks_Supplier_confirmed',
          time(task.deliveryTime),
          'HM_HomePage_MyTasks_Supplier_confirmed_end',
        ),
    rows: [
      { label: 'BU_selected_delivery_port', value: text(task.portName) },
      { label: 'lang_VesselName', value: text(task.vesselName) },
      { label: 'BU_ETA', value: span(dayOf(text(task.eta)), dayOf(text(task.etd))) },
      { ...due, look: 'due' },
    ],
    tags: isOpen(task) && Array.isArray(task.grades) ? task.grades.map(text) : undefined,
  }
}
