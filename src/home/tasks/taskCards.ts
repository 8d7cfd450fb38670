/*
 * Turns the loose records that servers send for tasks into one shape, TaskCard, so that a view
 * need not know the fields of each line of business. The map at the end picks a builder by code,
 * and a code it lacks gives undefined. The builders read unknown fields through the small helpers
 * above them, which turn a missing value into an empty text, a "--" or a zero amount. Titles and
 * statuses are translated while the card is built, but row labels stay keys for whoever draws
 * them.
 */
import { getDailyHire, getDemurrage, getFreight, getVolume } from '@/chartering'
import { type DateValue, DISPLAY_TIME_V1, format, longFormatUTC } from '@/common/dates'
import { dayOf } from '@/common/dayOf'
import { formatCurrency } from '@/common/numbers'
import { translate } from '@/i18n/translate'

export interface Place {
  countryCode2d?: string
  portName?: string
}

/** What a card says, whichever line of business it belongs to. */
export interface TaskCard {
  title: string
  status: string
  kind?: { text: string; isTimeCharter: boolean; number: string }
  /** Grey, with the time in red. */
  time?: { label: string; value: string; end?: string }
  /**
   * Ready to show, with "--" for a time that is missing. Agency sets them for tasks that are not
   * open.
   */
  calls?: string[]
  /**
   * Left out unless the loading port has a country code; `to` may still be an empty object.
   */
  route?: { from: Place; to: Place }
  rows: TaskRow[]
  tags?: string[]
}

export interface TaskRow {
  /** Translation key. */
  label: string
  value: string
  look?: 'due' | 'sum'
  unit?: string
}

/** A task as its server sends it. Fields that are missing never break a card. */
type Task = Record<string, unknown>

const NONE = '--'
/**
 * Only undefined and null become empty: a count of 0 still shows as "0".
 */
const text = (value: unknown) => (value === undefined || value === null ? '' : String(value))
/**
 * Unlike in `text`, 0 counts as missing here.
 */
const date = (value: unknown) => (value ? format(value as DateValue) : '')
const time = (value: unknown) => (value ? format(value as DateValue, DISPLAY_TIME_V1) : '')
/**
 * A missing or empty amount reaches formatCurrency as 0, so the row shows a sum and no gap.
 */
const money = (currency: string, amount: unknown) => `${currency} ${formatCurrency(text(amount) || 0)}`
const dollars = (amount: unknown) => money(translate('lang_USD'), amount)
/**
 * Two dates give "A - B", one alone stands without the dash, and none gives an empty text.
 */
const span = (from: unknown, to: unknown) => [date(from), date(to)].filter(Boolean).join(' - ')
const titled = (key: string, value: unknown) => `${translate(key)}: ${text(value) || NONE}`
/**
 * Case counts: "Offered" is not found in "OFFERED". A missing value holds no word.
 */
const has = (value: unknown, word: string) => text(value).includes(word)
/**
 * Without a value there is no line at all, rather than a label with nothing behind it.
 */
const timeLine = (label: string, value: string, end?: string) =>
  value ? { label: translate(label), value, end: end && translate(end) } : undefined

/**
 * subType answers two questions: "TC" makes it a time charter, and "Offered" picks the rows. With
 * both, the rows are volume and laycan; with "Offered" alone, the vessel comes before them.
 * Without "Offered", the ETA leads, followed by the daily hire for a time charter, else by
 * demurrage and freight.
 */
function charter(task: Task): TaskCard {
  const isTimeCharter = has(task.subType, 'TC')
  const loading = (task.loadingPort ?? {}) as Place
  const laycan = { label: 'CH_deliveryLaycan_tc', value: span(task.laycanFrom, task.laycanTo) }
  const vessel = { label: 'CH_vessel', value: text(task.vesselName) || NONE }
  const volume = { label: 'CH_volume', value: getVolume(task) }
  // A time charter has the vessel's name as its title already, so its rows leave it out.
  const offered = isTimeCharter ? [volume, laycan] : [vessel, volume, laycan]
  // Worked out before the rows are chosen, so these getters run for offered tasks too.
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
    title: isTimeCharter ? text(task.vesselName) : titled('CH_addcargo_details_cargoname', task.cargoName),
    status: translate(task.orderStatus === 'Pending' ? 'CH_Pending' : 'CH_offered'),
    // Its label names the zone.
    time: timeLine(
      'HM_HomePage_MyTasks_Expire_time',
      task.expireTime ? longFormatUTC(task.expireTime as DateValue) : '',
    ),
    route: loading.countryCode2d ? { from: loading, to: (task.dischargingPort ?? {}) as Place } : undefined,
    rows: has(task.subType, 'Offered') ? offered : [{ label: 'CH_ETA', value: time(task.eta) }, ...terms],
  }
}

/**
 * Any status but "Unpaid" reads as a received quotation. A missing currency becomes USD, and a
 * missing vessel name leaves the label with "--" as the title.
 */
const supply = (task: Task): TaskCard => ({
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

function agency(task: Task): TaskCard {
  // Any status but "O", even a missing one, gives the delivered card with its calls and amounts.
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

function bunkers(task: Task): TaskCard {
  // Decides between the count of offers with the grades as tags, and the delivery time with the
  // final amount.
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

/**
 * Reads no status from the task: each card says quoted. No currency is assumed either, and trim
 * takes off the blank that money leaves in front when there is none.
 */
const services = (task: Task): TaskCard => ({
  title: titled('lang_enquire_ID', task.rfqNo),
  status: translate('MS_tranlate_quoted'),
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

/** By the code of the line of business. */
export const taskCards: Record<string, ((task: Task) => TaskCard) | undefined> = {
  CH: charter,
  SS: supply,
  PA: agency,
  BU: bunkers,
  MS: services,
}
