/*
 * Turns a task into the card that lists show: its number as the title, a status, and labelled rows
 * that end with the amount due.
 */
import { translate } from '@/i18n/translate'
import { date, money, type Task, type TaskCard, text, titled } from '@/kit/record/taskCard'

/**
 * Only "Unpaid" has a status text of its own; any other order status reads as quoted.
 */
export const taskCard = (task: Task): TaskCard => ({
  title: titled('lang_enquire_ID', task.rfqNo),
  status: translate(
    task.orderStatus === 'Unpaid' ? 'HM_HomePage_MyTasks_order_status_Unpaid' : 'MS_tranlate_quoted',
  ),
  rows: [
    { label: 'MS_service', value: text(task.serviceName) },
    { label: 'MS_port_of_call2', value: text(task.portName) },
    { label: 'MS_QuotationHeader_Vessel_Name', value: text(task.vesselName) },
    { label: 'MS_eta', value: date(task.eta) },
    {
      label: 'SS_cart_totalamt_totalamount',
      value: money(text(task.currency), task.totalAmount).trim(),
      look: 'due',
    },
  ],
})
