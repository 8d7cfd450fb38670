/*
 * Lays out the description of a port call as rows of label and text. The job details are first
 * turned into lists of lines, one list for each purpose, and the rows then pick the lists whose
 * purpose the call includes. Optional facts become false when they are empty, and what the calling
 * page adds comes last.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { countOf } from '@/i18n/countOf'
import { inARow } from '@/i18n/inARow'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { nameOf } from './ask/husbandry'
import { tonnes } from './costs/lines'
import { purposes } from './purposes'
import type { CallRecord, HusbandryService, PortCall } from './records'

/**
 * Gives the name of a service with its filled fields in brackets after it, or the name alone when
 * no field is filled.
 */
const serviceText = (service: HusbandryService) => {
  // An empty field returns an empty array, which flatMap dissolves, so it leaves no gap in the
  // joined text.
  const entered = (service.fields ?? []).flatMap(({ fieldName, fieldInputValue, fieldUnit = '' }) =>
    fieldInputValue ? labelled(fieldName, `${fieldInputValue} ${fieldUnit}`) : [],
  )
  return entered.length ? `${nameOf(service)} (${inARow(entered)})` : nameOf(service)
}

/** What the vessel calls for, as the owner has described it. */
function workOf({ cargoOperationsJobInfo, bunkeringOperationsJobInfo, husbandryJobInfo }: PortCall) {
  // The job info of a purpose can be absent. Each of the three lists then falls back to an empty
  // one, so the mapping below needs no further checks.
  const { cargoes = [] } = cargoOperationsJobInfo ?? {}
  // The keys must match the values in purposes, because the rows look their lines up with
  // work[value]. A purpose added there needs a list here, or join fails on undefined.
  return {
    CARGO_OPERATIONS: cargoes.map(
      ({ cargoType = '', quantity, operation }) =>
        `${cargoType} ${tonnes(quantity)}, ${translate(operation === 'LOADING' ? 'lang_Loading' : 'lang_Discharging')}`,
    ),
    BUNKERING_OPERATIONS: (bunkeringOperationsJobInfo?.bunkers ?? []).map(
      ({ bunkerType = '', quantity }) => `${bunkerType} ${tonnes(quantity)}`,
    ),
    HUSBANDRY: (husbandryJobInfo?.services ?? []).map(serviceText),
  }
}

interface CallFactsProps {
  call: CallRecord
  /** Beside its number: how far it is. */
  end?: ReactNode
  /** What the page knows besides. */
  rows?: readonly (DetailRow | false | undefined)[]
}

/** One call of one vessel at one port, to read. */
export const CallFacts = observer(function CallFacts({ call, end, rows = [] }: CallFactsProps) {
  // The stay is rounded to one decimal and made a number again, which drops a trailing zero: 2.96
  // becomes "3.0" and then 3, while 2.54 becomes 2.5. Without a validity time the due date has no
  // row.
  const { details, portOfStayDays: days, rfqValidityDttm: due } = call
  // A list is shown only when details.purposes includes its key, so job info for a purpose that is
  // not included stays hidden. An included purpose without lines joins to an empty text and shows
  // a tick instead.
  const work = workOf(details)
  const { bunkerSupplier, bunkerSurveyor } = details.bunkeringOperationsJobInfo ?? {}
  return (
    <Section title={call.rfqNo} end={end} padded>
      <InfoRows
        rows={[
          { leftText: translate('Vessel_Name'), rightText: details.vesselName },
          details.imo ? { leftText: translate('lang_IMO'), rightText: details.imo } : false,
          { leftText: translate('PA_Port_Of_Call'), rightText: details.optPortName },
          { leftText: translate('PA_eta'), rightText: format(details.eta, DISPLAY_TIME_V1) },
          due && { leftText: translate('PA_Enquiry_due_date'), rightText: format(due, DISPLAY_TIME_V1) },
          {
            leftText: translate('PA_Port_Of_Stay'),
            rightText: days && countOf(Number(days.toFixed(1)), 'PA_Port_Of_Stay_Days'),
          },
          ...purposes.map(
            ({ value, title }) =>
              details.purposes.includes(value) && {
                leftText: translate(title),
                rightText: work[value].join('\n') || '✓',
              },
          ),
          bunkerSupplier ? { leftText: translate('PA_bunker_supplier'), rightText: bunkerSupplier } : false,
          bunkerSurveyor ? { leftText: translate('PA_bunker_surveyor'), rightText: bunkerSurveyor } : false,
          details.remarks ? { leftText: translate('lang_remarks'), rightText: details.remarks } : false,
          ...rows,
        ]}
      />
    </Section>
  )
})
