import { type DateValue, longFormatUTC } from '@/common/dates'
import { translate } from '@/i18n/translate'
import {
  has,
  NONE,
  type Place,
  span,
  type Task,
  type TaskCard,
  type TaskRow,
  text,
  time,
  timeLine,
  titled,
} from '@/kit/record/taskCard'
import {
  getDailyHire,
  getDemurrage,
  getFreight,
  getUndisClosedStr,
  getVolume,
  isAnonymous,
} from './common/terms'

export function taskCard(task: Task): TaskCard {
  // An owner was asked for an offer. All other tasks are the charterer's.
  const isOwners = has(task.subType, 'Offered')
  const isTimeCharter = has(task.subType, 'TC')
  const loading = (task.loadingPort ?? {}) as Place
  const laycan = { label: 'CH_deliveryLaycan_tc', value: span(task.laycanFrom, task.laycanTo) }
  const vessel = { label: 'CH_vessel', value: text(task.vesselName) || NONE }
  const volume = { label: 'CH_volume', value: getVolume(task) }
  const offered = isTimeCharter ? [volume, laycan] : [vessel, volume, laycan]
  const terms: TaskRow[] = isTimeCharter
    ? [{ label: 'CH_dailyHire', value: getDailyHire(task), look: 'due' }]
    : [
        { label: 'CH_tool_tce_label_demurrage', value: getDemurrage(task) },
        { label: 'CH_freight', value: getFreight(task), look: 'due' },
      ]
  return {
    kind: {
      text: translate(isTimeCharter ? 'CH_type_TC' : 'CH_type_VC'),
      isTimeCharter,
      number: text(task.quotationId),
    },
    title: isTimeCharter
      ? text(task.vesselName)
      : titled(
          'CH_addcargo_details_cargoname',
          getUndisClosedStr(isAnonymous(task) && (isOwners || !task.cargoName), text(task.cargoName)),
        ),
    status: translate(task.orderStatus === 'Pending' ? 'CH_Pending' : 'CH_offered'),
    // Its label names the zone.
    time: timeLine(
      'HM_HomePage_MyTasks_Expire_time',
      task.expireTime ? longFormatUTC(task.expireTime as DateValue) : '',
    ),
    route: loading.countryCode2d ? { from: loading, to: (task.dischargingPort ?? {}) as Place } : undefined,
    rows: isOwners ? offered : [{ label: 'CH_ETA', value: time(task.eta) || NONE }, ...terms],
  }
}
