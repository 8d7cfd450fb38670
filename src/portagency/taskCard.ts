import { type DateValue, readTime } from '@/common/dates'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { dollars, type Task, type TaskCard, text, time, titled } from '@/kit/record/taskCard'
import type { LineTask } from '@/rfq'
import { idOf, isGeneral, toConfirmed, toOffers, toPayment } from '@/rfq/taskLinks'

const timeIn = (value: unknown) => time(readTime(value as DateValue))

/** To the offers of a port call, or to the account that the owner has to pay or to take. */
function callLink(task: LineTask): RouteLink {
  const { status, quotationId } = task
  const rfqId = idOf(task, 'rfqId')
  if (status === 'O') return ['SOOfferListScreen', { rfqId }]
  return ['PDADetailsScreen', { rfqId, quotationId: text(quotationId) }]
}

export function taskLink(task: LineTask): RouteLink {
  if (!isGeneral(task)) return callLink(task)
  if (task.status === 'O') return toOffers(Role.PortAgency, task)
  return task.status === 'A' ? toPayment(task) : toConfirmed(Role.PortAgency)
}

/** The agents' estimates are there, an order is to be paid, or a port call is over. */
export function taskCard(task: Task): TaskCard {
  const call = [
    { label: 'Vessel_Name', value: text(task.vesselName) },
    { label: 'PA_Port_Of_Call', value: text(task.portName) },
  ]
  const arrival = { label: 'PA_eta', value: timeIn(task.eta) }
  switch (task.status) {
    case 'O':
      return {
        title: titled('PA_Enquiry_ID', task.rfqNo),
        status: translate('PA_Open'),
        rows: [
          ...call,
          arrival,
          {
            label: 'HM_HomePage_MyTasks_number_of_PDA',
            value: text(task.quotationCount),
            look: 'due',
            unit: translate('PA_PDA'),
          },
        ],
      }
    case 'A':
      return {
        title: titled('PA_Enquiry_ID', task.rfqNo),
        status: translate('HM_HomePage_MyTasks_order_status_Unpaid'),
        rows: [...call, arrival, { label: 'Total', value: dollars(task.totalAmount), look: 'due' }],
      }
    default:
      return {
        title: titled('PA_FDA_ID', task.rfqNo),
        status: translate('PA_Delivered_Orders'),
        calls: [titled('ATA', timeIn(task.ata)), titled('ATD', timeIn(task.atd))],
        rows: [
          ...call,
          { label: 'PA_Final_Actual_Amount', value: dollars(task.finalActualAmount), look: 'sum' },
          { label: 'PA_Amount_paid', value: dollars(task.actualPaidAmount), look: 'due' },
        ],
      }
  }
}
