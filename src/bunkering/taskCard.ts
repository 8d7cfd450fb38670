import { dayOf } from '@/common/dayOf'
import { translate } from '@/i18n/translate'
import {
  dollars,
  has,
  span,
  type Task,
  type TaskCard,
  text,
  time,
  timeLine,
  titled,
} from '@/kit/record/taskCard'

export function taskCard(task: Task): TaskCard {
  const isOpen = has(task.subType, 'OPEN')
  return {
    title: titled('BU_Enquiry_id', task.rfqNo),
    status: translate(isOpen ? 'BU_Open_Orders' : 'BU_Delivered_Orders'),
    time: isOpen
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
      isOpen
        ? {
            label: 'HM_HomePage_MyTasks_number_of_Offers',
            value: text(task.quotationCount),
            look: 'due',
            unit: translate('offers'),
          }
        : { label: 'BU_delivery_record_final_amount', value: dollars(task.finalActualAmount), look: 'due' },
    ],
    tags: isOpen && Array.isArray(task.grades) ? task.grades.map(text) : undefined,
  }
}
