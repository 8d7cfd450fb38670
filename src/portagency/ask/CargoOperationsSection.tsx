/*
 * Draws a block of fields for each cargo line of the store: type, quantity and whether it is
 * loaded or discharged. The store holds the values; each field sends a change for its own line,
 * and `observer` draws the result. Spots are named by position from 0, as in the faults of
 * `findMissing`, while the headings count from 1: the second line is `cargo 1` under a heading
 * with 2.
 */
import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import { LineRows } from '@/kit/form/LineRows'
import { Pair } from '@/kit/form/Pair'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { CargoOperationsStore } from './CargoOperationsStore'
import { LineHead } from './LineHead'

/**
 * The values are what a cargo's `operation` stores; the titles are translation keys, looked up on
 * drawing and not when the module loads.
 */
const OPERATIONS = [
  { value: 'LOADING', title: 'lang_Loading' },
  { value: 'DISCHARGING', title: 'lang_Discharging' },
] as const

/** What is loaded and discharged: how long the vessel stays, and what the port takes, depends on it. */
export const CargoOperationsSection = observer(function CargoOperationsSection({
  store,
}: {
  store: CargoOperationsStore
}) {
  // With a single line there is no heading and so no delete button here, which keeps the list from
  // running empty; `remove` itself does not check this.
  const { cargoes } = store
  return (
    <Section title={translate('PA_cargo_operations')}>
      <LineRows lines={cargoes} addText={translate('PA_filter_cargo_operations_holder')} onAdd={store.add}>
        {(cargo, index) => (
          <Spot at={`cargo ${index}`}>
            {cargoes.length > 1 && (
              <LineHead
                title={`${translate('PA_cargo_operations')} ${index + 1}`}
                onDelete={() => store.remove(cargo)}
              />
            )}
            <FieldRow
              required
              layout="above"
              frame="line"
              label={translate('lang_Cargo_Type')}
              placeholder={translate('HM_tool_valuator_form_enter')}
              input={{
                value: cargo.cargoType,
                maxLength: 60,
                // Just the changed field is passed, so the quantity and operation of the line
                // stay.
                onChangeText: (cargoType) => store.set(cargo, { cargoType }),
              }}
            />
            <Pair>
              <FieldRow
                required
                layout="above"
                frame="line"
                label={translate('lang_Quantity_MT')}
                placeholder="0"
                input={{
                  value: cargo.quantity,
                  decimals: 2,
                  maxLength: 12,
                  // The text goes into the store as it comes, without being parsed.
                  onChangeText: (quantity) => store.set(cargo, { quantity }),
                }}
              />
              <OptionRow
                label={translate('PA_Operation')}
                options={OPERATIONS.map(({ value, title }) => ({ value, label: translate(title) }))}
                value={cargo.operation}
                onOption={(value) =>
                  store.set(cargo, { operation: OPERATIONS.find((one) => one.value === value)?.value })
                }
              />
            </Pair>
          </Spot>
        )}
      </LineRows>
    </Section>
  )
})
