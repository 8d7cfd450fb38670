/*
 * Draws the chosen husbandry services with their input fields, and opens the picker to change the
 * choice. The picker gets the present services and its answer goes to the store with
 * `setServices`; what is typed into a field goes there with `setValue`. There is a spot for the
 * section as a whole and one for each service, so a fault can point at either.
 */
import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { useChosen } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { LineRows } from '@/kit/form/LineRows'
import { Pair } from '@/kit/form/Pair'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { HusbandryField, HusbandryService } from '../records'
import { type HusbandryStore, spotOf } from './HusbandryStore'
import { DECIMALS, fieldsOf, isChoice, longestIn, nameOf, optionsOf } from './husbandry'
import { LineHead } from './LineHead'
import { openHusbandryPicker } from './openHusbandryPicker'

interface FieldProps {
  store: HusbandryStore
  service: HusbandryService
  field: HusbandryField
}

const Field = observer(function Field({ store, service, field }: FieldProps) {
  // A field without a value yet counts as empty text, so its input has a string from the start.
  const { fieldName, fieldType, fieldInputValue = '', fieldUnit } = field
  const enter = (value: string) => store.setValue(field, value)
  // For a choice the option's text is also its stored value, so value and label are the same.
  if (isChoice(field))
    return (
      <OptionRow
        label={fieldName}
        options={optionsOf(field).map((value) => ({ value, label: value }))}
        value={fieldInputValue}
        onOption={enter}
      />
    )
  // The field's type decides the decimals, while the greatest length is worked out from the whole
  // service.
  return (
    <FieldRow
      layout="above"
      frame="line"
      label={fieldName}
      extra={fieldUnit}
      placeholder={translate('HM_tool_valuator_form_enter')}
      input={{
        value: fieldInputValue,
        decimals: DECIMALS[fieldType],
        maxLength: longestIn(service),
        onChangeText: enter,
      }}
    />
  )
})

/** What the agency looks after for the crew and the ship. */
export const HusbandrySection = observer(function HusbandrySection({ store }: { store: HusbandryStore }) {
  const { services } = store
  const notePress = useChosen(services.map(({ serviceName }) => serviceName).join())
  const choose = async () => {
    notePress()
    const chosen = await openHusbandryPicker(services)
    // No answer leaves the services as they are; an empty list is truthy and would still be passed
    // on.
    if (chosen) store.setServices(chosen)
  }
  return (
    <Spot at="husbandry">
      <Section required title={translate('PA_Husbandry')}>
        <LineRows lines={services} addText={translate('PA_add_edit')} onAdd={() => void choose()}>
          {(service) => {
            const fields = fieldsOf(service).map((field) => (
              <Field key={field.fieldId} store={store} service={service} field={field} />
            ))
            // Exactly two fields go into a `Pair`; one field, or three and more, are drawn one
            // after the other.
            return (
              <Spot at={spotOf(service)}>
                <LineHead title={nameOf(service)} onDelete={() => store.remove(service)} />
                {fields.length === 2 ? <Pair>{fields}</Pair> : fields}
              </Spot>
            )
          }}
        </LineRows>
      </Section>
    </Spot>
  )
})
