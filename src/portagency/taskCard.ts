import { translate } from '@/i18n/translate'
import { dollars, type Task, type TaskCard, text, time, titled } from '@/kit/record/taskCard'

export function taskCard(task: Task): TaskCard {
  const isOpen = task.status === 'O'
  const call = [
    { label: 'Vessel_Name', value: text(task.vesselName) },
    { label: 'PA_Port_Of_Call', value: text(task.portName) },
  ]
  return {
    title: titled(isOpen ? 'PA_Enquiry_ID' : 'PA_FDA_ID', task.rfqNo),
    status: translate(isOpen ? 'PA_Open' : 'PA_Delivered_Orders'),
    calls: isOpen ? undefined : [titled('ATA', time(task.ata)), titled('ATD', time(task.atd))],
    rows: isOpen
      ? [
          ...call,
          { label: 'PA_eta', value: time(task.eta) },
          {
            label: 'HM_HomePage_MyTasks_number_of_PDA',
            value: text(task.quotationCount),
            look: 'due',
            unit: translate('PA_PDA'),
          },
        ]
      : [
          ...call,
          { label: 'PA_Final_Actual_Amount', value: dollars(task.finalActualAmount), look: 'sum' },
          { label: 'PA_Amount_paid', value: dollars(task.actualPaidAmount), look: 'due' },
        ],
  }
}
