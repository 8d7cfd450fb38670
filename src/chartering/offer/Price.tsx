import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { AmountRow } from '../common/AmountRow'
import { getDailyHireUnitArray, getFreightTypeArray } from '../common/units'
import type { MakeOffer } from './MakeOffer'

interface PriceProps {
  store: MakeOffer
  /** Of the cargo: tankers have a scale of their own. */
  sector: string
}

/** The freight of a voyage, or the hire of a vessel. */
export const Price = observer(function Price({ store, sector }: PriceProps) {
  const { isTC, price } = store
  return (
    <Spot at="price">
      <AmountRow
        required
        label={translate(isTC ? 'CH_dailyHire' : 'CH_freight')}
        placeholder={translate('CH_ctm_detail_amount_keyIn')}
        amount={price.amount}
        onAmount={store.setPrice}
        isText={price.isText}
        unit={{
          units: isTC ? getDailyHireUnitArray(sector) : getFreightTypeArray(sector),
          unit: price.unit,
          onUnit: store.setPriceUnit,
        }}
      />
    </Spot>
  )
})
