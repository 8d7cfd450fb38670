import { observer } from 'mobx-react-lite'
import { getDateDiffText } from '@/common/dates'
import { MyParseFloat } from '@/common/numbers'
import { pairUp } from '@/common/pairUp'
import { Stars } from '@/components/display/Stars'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type ComparedLine, OfferComparison } from '@/kit/prices/OfferComparison'
import { rangeOf } from '../deal/amounts'
import type { GradeLine, OfferEntry } from '../records'
import type { SupplierOffersStore } from './SupplierOffersStore'

export interface ComparisonProps {
  store: SupplierOffersStore
  offers: readonly OfferEntry[]
  grades?: readonly GradeLine[]
  onOpen(offer: OfferEntry): void
}

/** What each supplier wants for each grade. */
export const Comparison = observer(function Comparison({
  store,
  offers,
  grades = [],
  onOpen,
}: ComparisonProps) {
  const { termsOf } = store
  const hasExtra = offers.some((offer) => MyParseFloat(termsOf(offer)?.extraCost) > 0)
  const pricesOf = (offer: OfferEntry) =>
    pairUp(grades, termsOf(offer)?.productList ?? [], (priced, { grade }) => priced.grade === grade)
  const lines: (ComparedLine<OfferEntry> | false)[] = [
    ...grades.map(({ grade, ...asked }, index) => ({
      title: grade,
      note: `${rangeOf(asked)} ${translate('CH_quantity_mt')}`,
      amount: (offer: OfferEntry) => pricesOf(offer)[index]?.unitPrice,
    })),
    hasExtra && {
      title: translate('BU_extra_cost'),
      note: 'USD',
      amount: (offer) => termsOf(offer)?.extraCost,
    },
    { title: translate('BU_Est_Grand_Total'), note: 'USD', amount: store.totalOf, isTotal: true },
    {
      title: translate('BU_validity'),
      text: ({ quotationValidityDttm }) => getDateDiffText(quotationValidityDttm),
    },
  ]
  const totalOf = (offer: OfferEntry) => MyParseFloat(store.totalOf(offer)) || Number.MAX_VALUE
  const cheapestFirst = [...offers].sort((a, b) => totalOf(a) - totalOf(b))
  return (
    <Section title={translate('lang_Compare_Offers')} padded>
      <OfferComparison
        offers={cheapestFirst}
        keyOf={({ quotationId }) => quotationId}
        nameOf={({ companyName = '' }) => companyName}
        under={({ reviewRating = 4.5 }) => <Stars value={reviewRating} size={12} />}
        lines={lines.filter((line) => line !== false)}
        onOpen={onOpen}
      />
    </Section>
  )
})
