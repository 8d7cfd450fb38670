import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { optionsOf } from '../market/filterNames'
import { ages, capacities, shipBuilders, vesselTypes } from '../market/filters'
import type { AddEnquriyStore } from './AddEnquriyStore'

const ROWS = [
  { name: 'vesselType', label: 'SP_Vessel_Type_building', options: vesselTypes },
  { name: 'dwt', label: 'SP_capacityDWT', options: capacities },
  { name: 'age', label: 'SP_age', options: ages },
  { name: 'builtCountry', label: 'SP_ship_builder', options: shipBuilders },
] as const

/** What kind of vessel a buyer looks for. New buildings have no age, but there may be several. */
export const WishRows = observer(function WishRows({ enquiry }: { enquiry: AddEnquriyStore }) {
  const { wish, isNew } = enquiry
  return (
    <Section>
      {ROWS.map(
        ({ name, label, options }) =>
          !(isNew && name === 'age') && (
            <Spot key={name} at={name}>
              <OptionRow
                required
                label={translate(label)}
                options={optionsOf(options)}
                value={wish[name]}
                onOption={(value) => enquiry.setWish({ [name]: value })}
              />
            </Spot>
          ),
      )}
      {isNew && (
        <Spot at="count">
          <FieldRow
            required
            layout="above"
            frame="line"
            label={translate('SP_no_new_building')}
            placeholder={translate('SP_enter_a_number')}
            input={{ value: enquiry.count, onChangeText: enquiry.setCount, decimals: 0, maxLength: 2 }}
          />
        </Spot>
      )}
    </Section>
  )
})
