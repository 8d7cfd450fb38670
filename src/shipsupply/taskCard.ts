import { translate } from '@/i18n/translate'
import { money, type Task, type TaskCard, text, time, timeLine, titled } from '@/kit/record/taskCard'

export const taskCard = (task: Task): TaskCard => ({
  title: text(task.vesselName) || titled('HM_HomePage_MyTasks_Vessel_Name', ''),
  status: translate(
    task.orderStatus === 'Unpaid'
      ? 'HM_HomePage_MyTasks_order_status_Unpaid'
      : 'HM_HomePage_MyTasks_order_status_Received_Quotation',
  ),
  time: timeLine('HM_HomePage_MyTasks_Valid_until', time(task.expireTime)),
  rows: [
    { label: 'HM_HomePage_MyTasks_RFQ_number', value: text(task.quotationId) },
    { label: 'HM_HomePage_MyTasks_Delivery_Port', value: text(task.portName) },
    { label: 'HM_HomePage_MyTasks_SKUs', value: text(task.skus) },
    {
      label: 'HM_HomePage_MyTasks_Total_Amount',
      value: money(text(task.currency) || 'USD', task.grandTotalAmount),
      look: 'due',
    },
  ],
})
