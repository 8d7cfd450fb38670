import { Role, SubCategory } from '@/core/roles/roles'
import { fieldsOf } from '@/rfq/build/forms'
import { VesselParticularsCfgs } from '@/rfq/build/forms/vesselFields'
import { factsOf } from '../facts'
import { vesselOf } from '../groups'
import { type Business, groupOf } from './says'

/** An offer's vessel brings its particulars, which the form does not ask for. */
const FIELDS = [...fieldsOf(Role.Chartering, SubCategory.CH.OFFER), ...VesselParticularsCfgs]

/** The vessel that an owner offers, when, and on what terms. It has no price that adds up. */
export const charter: Business = {
  groups({ category }, terms, _, say) {
    const offer = { ...terms, category }
    const items = factsOf(offer, say, FIELDS).map(({ item }) => item)
    return [groupOf('Quotation_Details', items, { vesselInfo: vesselOf(offer) })]
  },
  parameters: () => ({}),
}
