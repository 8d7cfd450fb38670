import { observer } from 'mobx-react-lite'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Stars } from '@/components/display/Stars'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type ComparedLine, OfferComparison } from '@/kit/prices/OfferComparison'
import { linesOf, prefundPercent, sumOf } from '../costs'
import { jobOf } from '../costs/lines'
import { purposes } from '../purposes'
import type { OfferRecord, PortCall, Purpose } from '../records'

interface OfferTotalsProps {
  call: PortCall
  offers: readonly OfferRecord[]
  onOpen(offer: OfferRecord): void
}

/** What each agency estimates, in US dollars, whatever it counts in. */
export const OfferTotals = observer(function OfferTotals({ call, offers, onOpen }: OfferTotalsProps) {
  // An offer from before the call was changed may have costs that it no longer asks for.
  const isPriced = (purpose: Purpose) =>
    offers.some(({ details }) => Boolean(details[jobOf[purpose]]?.services?.length))
  // Some servers list the totals alone.
  const hasLines = offers.some(({ details }) => linesOf(details).length > 0)
  const lines: ComparedLine<OfferRecord>[] = [
    ...purposes
      .filter(({ value }) => hasLines && (call.purposes.includes(value) || isPriced(value)))
      .map(({ value, title }) => ({
        title: translate(title),
        amount: ({ details }: OfferRecord) => sumOf(details[jobOf[value]]?.services ?? [], 'pdaUsd'),
      })),
    {
      title: translate('lang_Est_Grand_Total'),
      amount: ({ quotation }) => quotation,
      isTotal: true,
    },
    {
      title: translate('PA_Pre_funding'),
      text: ({ details }) =>
        linesOf(details).length ? `${prefundPercent(details.prefund)}%` : EMPTY_PLACEHOLDER,
    },
  ]
  return (
    <Section title={`${translate('lang_Compare_Offers')} (USD)`} padded>
      <OfferComparison
        offers={offers}
        keyOf={({ id }) => id}
        nameOf={({ companyName }) => companyName}
        under={({ rating = 4.5 }) => <Stars value={rating} size={12} />}
        lines={lines}
        onOpen={onOpen}
      />
    </Section>
  )
})
