import { observer } from 'mobx-react-lite'
import { DISPLAY_DATE_V3, DISPLAY_DD_MMM, format, longFormatUTC } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type ComparedLine, OfferComparison } from '@/kit/prices/OfferComparison'
import { isTimeCharter } from '../common/dealRows'
import { getCargoQuantity, getCommission, getDailyHire, getFreight, NO_AMOUNTS } from '../common/terms'
import { dailyHireUnit, freightType, getRateUnitByValue, layTimeUnit } from '../common/units'
import type { CharterOffer } from '../records'

type Price = 'freight' | 'dailyHire'
type Line = ComparedLine<CharterOffer>

const UNIT = { freight: 'freightType', dailyHire: 'dailyHireUnit' } as const

/** Prices can be compared where all are meant alike; then the unit stands once, beside the title. */
export function priceLine(offers: readonly CharterOffer[], price: Price): Line {
  const units = new Set(offers.map((offer) => offer[UNIT[price]]))
  const [unit] = units
  const isAlike = units.size === 1 && unit !== undefined && !NO_AMOUNTS.includes(unit)
  const isHire = price === 'dailyHire'
  return {
    title: translate(isHire ? 'CH_dailyHire' : 'CH_freight'),
    ...(isAlike
      ? { note: isHire ? dailyHireUnit(unit) : freightType(unit), amount: (offer) => offer[price] }
      : { text: isHire ? getDailyHire : getFreight }),
  }
}

type Place = 'load' | 'discharge'

/** By the hour or day, or as a time for all of it. */
function paceOf(offer: CharterOffer, place: Place) {
  if (offer.loadRateType === 'loadRate')
    return { pace: offer[`${place}Rate`], unit: getRateUnitByValue(offer[`${place}RateUnit`]) }
  return {
    pace: offer[`${place}LayTime`],
    unit: layTimeUnit(offer[`${place}LayTimeUnit`] ?? offer.loadLayTimeUnit),
  }
}

function paceLine(offers: readonly CharterOffer[], place: Place): Line {
  const [unit = '', ...others] = new Set(offers.map((offer) => paceOf(offer, place).unit))
  const isAlike = others.length === 0
  return {
    title: translate(place === 'load' ? 'CH_load_rate' : 'CH_discharge_rate'),
    note: isAlike && unit ? unit : undefined,
    text(offer) {
      const { pace, unit: own } = paceOf(offer, place)
      if (!pace) return EMPTY_PLACEHOLDER
      const amount = formatCurrency(pace, 2, 3, ',', '.', true)
      return isAlike ? amount : `${amount} ${own}`
    },
  }
}

const day = (time?: number) => (time ? format(time, DISPLAY_DATE_V3) : EMPTY_PLACEHOLDER)

const hireLines = (offers: readonly CharterOffer[]): Line[] => [
  priceLine(offers, 'dailyHire'),
  { title: translate('CH_deliveryPort'), text: ({ tcPort }) => tcPort?.portName || EMPTY_PLACEHOLDER },
  { title: translate('CH_delivery_laycan_new'), text: ({ deliveryLaycan }) => day(deliveryLaycan) },
  {
    title: translate('CH_re_delivery_port'),
    text: ({ redeliveryPortRegion }) => redeliveryPortRegion || EMPTY_PLACEHOLDER,
  },
]

const voyageLines = (offers: readonly CharterOffer[]): Line[] => [
  priceLine(offers, 'freight'),
  {
    title: translate('CH_rfq_send_offer_demurrage'),
    note: translate('CH_USD_DAY'),
    amount: ({ demurrage }) => demurrage,
  },
  { title: translate('CH_cargo_quantity'), text: getCargoQuantity },
  { title: translate('CH_Laycan'), text: ({ offerLaycanFrom }) => day(offerLaycanFrom) },
  paceLine(offers, 'load'),
  paceLine(offers, 'discharge'),
]

interface ComparisonProps {
  offers: readonly CharterOffer[]
  onOpen(offer: CharterOffer): void
}

/** What each owner asks for the same cargo. */
export const Comparison = observer(function Comparison({ offers, onOpen }: ComparisonProps) {
  const [first] = offers
  const terms = first && isTimeCharter(first) ? hireLines(offers) : voyageLines(offers)
  return (
    <Section title={translate('lang_Compare_Offers')} padded>
      <OfferComparison
        offers={offers}
        keyOf={({ offerId }) => offerId}
        nameOf={({ vesselName }) => vesselName}
        lines={[
          ...terms,
          { title: translate('CH_commission'), text: getCommission },
          {
            title: `${translate('CH_expireOn')} (GMT)`,
            text: ({ expiredTime }) =>
              expiredTime ? longFormatUTC(expiredTime, DISPLAY_DD_MMM) : EMPTY_PLACEHOLDER,
          },
        ]}
        onOpen={onOpen}
      />
    </Section>
  )
})
