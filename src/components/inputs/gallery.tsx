/*
 * Builds sample screens for the input components, showing each in several states such as filled,
 * empty, disabled or with an error. `samples` maps a caption to a function, so nothing is created
 * until an entry is called. The functions use no hooks of their own: where a component needs its
 * caller to hold the value, the sample wraps it in `Kept`, which stores the value and passes it
 * down together with its setter. Handlers that have nothing to show get the shared `nothing`.
 */
import { type ReactElement, useState } from 'react'
import { images } from '@/components/look/images'
import { ArrowRow } from '../named/ArrowRow'
import { CheckBox as NamedCheckBox } from '../named/CheckBox'
import { FieldInputRow } from '../named/FieldInputRow'
import { FormInput } from '../named/FormInput'
import { FormRow } from '../named/FormRow'
import { LabeledInputItem } from '../named/LabeledInputItem'
import { DatePicker, Picker } from '../named/Picker'
import { PortSelectField } from '../named/PortSelectField'
import { getBooleanData, RadioGroup, RadioValue } from '../named/RadioGroup'
import { SelectRow } from '../named/SelectRow'
import { VesselNameField } from '../named/VesselNameField'
import { CheckBox } from './CheckBox'
import { LanguageRadioList } from './LanguageRadioList'
import { RemarksBox } from './RemarksBox'
import { SearchInputBar } from './SearchInputBar'
import { Toggle } from './Toggle'

/** Keeps what a sample changes. */
function Kept<Value>({
  start,
  children,
}: {
  /**
   * Read on the first drawing only; a later change of it has no effect. It must not be a function,
   * since `useState` would call it and keep the result.
   */
  start: Value
  /**
   * Called while `Kept` itself is drawn, so each change of the value draws the sample again.
   */
  children(value: Value, set: (value: Value) => void): ReactElement
}) {
  const [value, setValue] = useState(start)
  return children(value, setValue)
}

/**
 * Lets a row be pressable without any effect.
 */
const nothing = () => {}
/**
 * Label and value are the same text, so a chosen value can be shown in a row as it is.
 */
const units = ['Metric tonnes', 'Litres', 'Barrels', 'Cubic metres', 'Gallons'].map((label) => ({
  label,
  value: label,
}))
/**
 * Here the two differ: the wheel offers "40 feet", while the value handed back is the number 40.
 */
const sizes = [10, 20, 40].map((size) => ({ label: `${size} feet`, value: size }))

/**
 * A key may name two components that are shown together; it is plain text and is not checked
 * against the imports.
 */
export const samples: Record<string, () => ReactElement> = {
  // The rows run from filled to empty. The last has neither text, placeholder nor handler, which
  // shows the label standing alone.
  FormRow: () => (
    <>
      <FormRow label="Vessel" labelMark text="Northern Light" onPress={nothing} />
      <FormRow label="Port of delivery" labelMark placeholder="Select a port" onPress={nothing} />
      <FormRow
        label="Delivery date"
        placeholder="Select a date"
        rightImg={images.icon.calendar}
        onPress={nothing}
      />
      <FormRow label="Company" text="Baltic Trading and Shipping" disabled onPress={nothing} />
      <FormRow icon={images.icon.lock} text="Security settings" extra="2 devices" onPress={nothing} />
      <FormRow
        text="Bunkering, port agency and crew changes in every port of the Baltic Sea"
        arrow="down"
        onPress={nothing}
      />
      <FormRow label="Remarks" labelMark />
    </>
  ),
  // The last row is disabled and has no handler, so it also shows that `onPress` may be left out.
  SelectRow: () => (
    <>
      <SelectRow label="Vessel" isRequired text="Northern Light" vesselCountryCode2d="NO" onPress={nothing} />
      <SelectRow label="Port" isRequired placeholder="Select a port" onPress={nothing} />
      <SelectRow label="Promotion" coupon="5 % off" text="Until 31 August" onPress={nothing} />
      <SelectRow label="Contact person of the company" text="Jane Doe" disabled />
    </>
  ),
  'VesselNameField, PortSelectField': () => (
    <>
      <VesselNameField placeholder="Select a vessel" />
      <PortSelectField
        navigation={{ navigate: nothing }}
        setSelectedPort={nothing}
        portName="Singapore"
        isRequired
      />
    </>
  ),
  // Covers the arrow's directions, including none, and a row without a handler whose value is held
  // to one line.
  ArrowRow: () => (
    <>
      <ArrowRow text="Terms and agreements" icon={images.icon.lock} onPress={nothing} />
      <ArrowRow text="Currency" value="USD" onPress={nothing} />
      <ArrowRow
        text="Crew rank"
        value="Chief officer"
        arrowDirection="down"
        error="Choose a rank"
        onPress={nothing}
      />
      <ArrowRow text="Singapore" arrowDirection="none" onPress={nothing} />
      <ArrowRow
        text="Remarks"
        value="One line"
        valueProps={{ numberOfLines: 1 }}
        itemStyle={{ minHeight: 60 }}
      />
      <ArrowRow text="Locked" value="Yes" disable onPress={nothing} />
    </>
  ),
  'FieldInputRow, LabeledInputItem': () => (
    <>
      <FieldInputRow label="Company name" isRequired placeholder="As registered" />
      <FieldInputRow label="E-mail" defaultValue="jane@example.com" keyboardType="email-address" />
      <FieldInputRow label="Cannot be changed" value="Fixed" editable={false} />
      <LabeledInputItem
        label="Contact person"
        placeholder="Name"
        defaultValue="Jane Doe"
        style={{ marginTop: 8 }}
      />
    </>
  ),
  // Values such as the speed of 900 are fixed on purpose, to show a field together with its error.
  // The `press` type opens something instead of taking text, and `inputComponent` puts another
  // control, here a radio group, in the place of the input.
  FormInput: () => (
    <>
      <FormInput label="Distance" must hint="Nautical miles" keyboardType="numeric" />
      <FormInput label="Speed" value="900" error="At most 30 knots" />
      <FormInput label="Password" password value="secret" />
      <FormInput type="press" label="Country" value="Norway" arrowDirection="down" onPress={nothing} />
      <FormInput backgroundStyle="line" showLine label="Draught" hint="Metres" />
      <FormInput layoutDirection="row" label="Tugs" hint="How many" />
      <FormInput label="Berth" value="To be advised" disable />
      <FormInput label="Pier" value="7" disable disableColor="#EEE" showErrorBox={false} error="Closed" />
      <FormInput
        label="Pilot on board"
        inputComponent={<RadioGroup data={getBooleanData()} value={RadioValue.NO} style={{ flex: 1 }} />}
      />
    </>
  ),
  // The text goes through `Kept` because the box shows the `value` it is given; with a fixed
  // value, typing would not last.
  RemarksBox: () => (
    <Kept start="">
      {(text, setText) => <RemarksBox title="Remarks" isRequired value={text} onChangeText={setText} />}
    </Kept>
  ),
  SearchInputBar: () => <SearchInputBar searchDelay={600} onValueChange={nothing} />,
  // The named boxes stand without `Kept`, since they turn their own tick. The other one reports
  // only a press, so its caller has to flip the value.
  CheckBox: () => (
    <>
      <NamedCheckBox accessibilityLabel="Tick" checked />
      <NamedCheckBox accessibilityLabel="Tick" />
      <Kept start={true}>
        {(checked, setChecked) => (
          <CheckBox
            label="I have read the terms of supply and agree to them"
            checked={checked}
            onPress={() => setChecked(!checked)}
          />
        )}
      </Kept>
      <CheckBox label="Not offered in this port" disabled />
    </>
  ),
  // The switch hands over the new value itself, so the setter can be passed straight in, with no
  // flipping as in the check box.
  Toggle: () => (
    <>
      <Kept start={true}>
        {(isOn, turn) => <Toggle accessibilityLabel="Notices" value={isOn} onValueChange={turn} />}
      </Kept>
      <Toggle accessibilityLabel="Recommendations" value={false} disabled />
    </>
  ),
  // The cast widens the kept type to `string`; otherwise it would be inferred from the one
  // starting choice, and the setter might refuse the others.
  RadioGroup: () => (
    <Kept start={RadioValue.YES as string}>
      {(value, setValue) => <RadioGroup data={getBooleanData()} value={value} onCheck={setValue} />}
    </Kept>
  ),
  // Has no `onSelected`: the list marks the pressed language by itself.
  LanguageRadioList: () => (
    <LanguageRadioList
      data={[
        { dicKey: 'en', countryCode: 'GB', display: 'English' },
        { dicKey: 'zh', countryCode: 'CN', display: '中文' },
        { dicKey: 'ja', countryCode: 'JP', display: '日本語' },
      ]}
    />
  ),
  // A flat list makes one column, a list of lists makes several. The value is an array in both
  // cases, with one entry for each column in the same order. The second row therefore starts as
  // "Barrels, 40", showing the values and not the label "40 feet". The casts let the setter take
  // values of any type.
  Picker: () => (
    <>
      <Kept start={['Litres'] as unknown[]}>
        {(value, setValue) => (
          <Picker data={units} value={value} title="Unit" onOk={setValue}>
            <FormRow label="Unit" text={String(value[0])} arrow="down" />
          </Picker>
        )}
      </Kept>
      <Kept start={['Barrels', 40] as unknown[]}>
        {(value, setValue) => (
          <Picker data={[units, sizes]} value={value} title="Unit and size" onOk={setValue}>
            <FormRow label="Unit and size" text={value.join(', ')} arrow="down" />
          </Picker>
        )}
      </Kept>
    </>
  ),
  // Draws one picker for each mode, each with its own `Kept`, so that a date chosen in one leaves
  // the others alone. `date` starts undefined, and the row shows its placeholder until a choice is
  // confirmed. Only `datetime` gets a lower limit, taken anew at each drawing, and the twelve-hour
  // wheels, for which `unitsOf` gives day, hour, minute and half.
  DatePicker: () => (
    <>
      {(['date', 'datetime', 'year', 'time'] as const).map((mode) => (
        <Kept key={mode} start={undefined as Date | undefined}>
          {(date, setDate) => (
            <DatePicker
              mode={mode}
              defDate={date}
              minDate={mode === 'datetime' ? new Date() : undefined}
              use12Hours={mode === 'datetime'}
              onOk={setDate}
            >
              <FormRow label={mode} text={date?.toLocaleString()} placeholder="Select" arrow="down" />
            </DatePicker>
          )}
        </Kept>
      ))}
    </>
  ),
}
