import { CharteringOfferForm } from '@/chartering/requestForm'
import { commissionTypes } from '@/core/settings/codes'
import { VesselParticularsCfgs } from '@/kit/fields/vesselFields'
import { factsOf, type Item, written } from '../../market/request/facts'
import { vesselOf } from '../../market/request/groups'
import { groupOf, type Quoting } from '../../market/request/quotations/says'
import type { Quotation } from '../../market/request/terms'
import type { Say } from '../../market/texts'
import { writeTime } from '../../market/times'
import type { OfferDetails } from '../records'

/** An offer's vessel brings its particulars, which the form does not ask for. */
const FIELDS = [...CharteringOfferForm, ...VesselParticularsCfgs]

const joined = (separator: string, ...parts: unknown[]) => parts.filter(Boolean).join(separator)
const amountIn = (amount?: string, unit?: string) => amount && joined(' ', written(amount), unit)

const TIMES: Record<string, string | undefined> = { Hours: 'lang_hours', Days: 'lang_days' }

/** What only the owner's own form asks for. */
function moreOf(offer: OfferDetails, say: Say): Item[] {
  const tolerance =
    offer.cargoQuantityRate && `(${offer.cargoQuantityRate} % ${offer.cargoQuantityRateType ?? ''})`
  const timeIn = (time?: string, unit = '') => amountIn(time, say(TIMES[unit] ?? unit))
  const facts = {
    CH_cargo_quantity: joined(' ', amountIn(offer.cargoQuantity, offer.cargoQuantityUnit), tolerance),
    CH_load_rate: amountIn(offer.loadRate, offer.loadRateUnit),
    CH_discharge_rate: amountIn(offer.dischargeRate, offer.dischargeRateUnit),
    CH_load_laytime: timeIn(offer.loadLayTime, offer.loadLayTimeUnit),
    CH_discharge_laytime: timeIn(offer.dischargeLayTime, offer.dischargeLayTimeUnit),
    CH_deliveryPort: offer.portName,
    CH_re_delivery_port: offer.redeliveryPortRegion,
    CH_last_cargo: offer.lastCargo,
    CH_commission: amountIn(offer.commission, offer.commissionType === commissionTypes.amount ? 'USD' : '%'),
  }
  const items: Item[] = Object.entries(facts).flatMap(([key, content]) =>
    content ? [{ title: say(key), content }] : [],
  )
  const { subjectDueTime } = offer
  if (!subjectDueTime) return items
  const due = { title: `${say('CH_subject_due')} (GMT)`, content: writeTime(subjectDueTime) }
  return [...items, { ...due, format: 'date', pattern: 'DD MMM YYYY HH:mm' }]
}

/** The vessel that an owner offers, when, and on what terms. It has no price that adds up. */
export const quotation: Quoting = {
  groups({ category }, { more = {}, ...terms }: Quotation & { more?: OfferDetails }, _, say) {
    const offer = { ...terms, category }
    const items = [...factsOf(offer, say, FIELDS).map(({ item }) => item), ...moreOf(more, say)]
    return [groupOf('Quotation_Details', items, { vesselInfo: vesselOf(offer) })]
  },
  parameters: () => ({}),
}
