import { CharteringOfferForm } from '@/chartering/requestForm'
import { VesselParticularsCfgs } from '@/kit/fields/vesselFields'
import { factsOf } from '../../market/request/facts'
import { vesselOf } from '../../market/request/groups'
import { groupOf, type Quoting } from '../../market/request/quotations/says'

/** An offer's vessel brings its particulars, which the form does not ask for. */
const FIELDS = [...CharteringOfferForm, ...VesselParticularsCfgs]

/** The vessel that an owner offers, when, and on what terms. It has no price that adds up. */
export const quotation: Quoting = {
  groups({ category }, terms, _, say) {
    const offer = { ...terms, category }
    const items = factsOf(offer, say, FIELDS).map(({ item }) => item)
    return [groupOf('Quotation_Details', items, { vesselInfo: vesselOf(offer) })]
  },
  parameters: () => ({}),
}
