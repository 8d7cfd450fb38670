import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { digitsIn } from '@/common/texts'
import { FieldRow, type FieldRowProps } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { fillPort } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { Pair } from '@/kit/form/Pair'
import { CountryRow, DateRow, OptionRow, PortRow } from '@/kit/form/rows'
import { dates, isDate, isPort, OTHERS, otherOf, ports, type TextField, type TextName, texts } from './fields'
import type { FormField } from './forms'
import type { InsuranceStore } from './InsuranceStore'

interface Props<Name> extends Pick<FieldRowProps, 'required' | 'style'> {
  store: InsuranceStore
  name: Name
}

const TextRow = observer(function TextRow({ store, name, ...look }: Props<TextName>) {
  const { label, length, decimals, isLong, isCode, isYear, isFlag, options }: TextField = texts[name]
  const value = store.values[name]
  // Blanks alone are no answer.
  const change = (text: string) => store.set(name, text.trimStart())
  const row = { label: translate(label), placeholder: translate('Insurance_Please_Select'), ...look }
  if (options) return <OptionRow {...row} options={options(store.type)} value={value} onOption={change} />
  if (isFlag)
    return (
      <CountryRow
        {...row}
        code={value}
        onCountry={change}
        title={translate('Insurance_select_flag')}
        popularTitle={translate('Insurance_popular')}
      />
    )
  if (isYear)
    return (
      <DateRow
        {...row}
        mode="year"
        pattern="YYYY"
        max={new Date(serverTime())}
        date={value ? new Date(Number(value), 0) : undefined}
        onDate={(date) => change(String(date.getFullYear()))}
      />
    )
  return (
    <FieldRow
      {...row}
      layout="above"
      frame="line"
      placeholder={translate('HM_tool_valuator_form_enter')}
      input={{
        value: value ?? '',
        decimals,
        multiline: isLong,
        style: isLong && styles.long,
        maxLength: length,
        onChangeText: change,
        onRefused: () => Toast.info(translate('snp_enter_a_number')),
        ...(isCode && { keyboardType: 'number-pad', filter: digitsIn }),
      }}
    />
  )
})

/** What is filled in for one field, in the row that its kind has. */
export const EnquiryField = observer(function EnquiryField({
  store,
  name,
  required,
}: Props<FormField['name']>) {
  if (isDate(name)) {
    const time = store.values[name]
    return (
      <DateRow
        label={translate(dates[name])}
        placeholder={translate('Insurance_Please_Select')}
        required={required}
        min={new Date(serverTime())}
        date={time ? new Date(time) : undefined}
        onDate={(date) => store.set(name, date.getTime())}
      />
    )
  }
  if (isPort(name)) {
    const port = store.values[name]
    return (
      <PortRow
        label={translate(ports[name])}
        placeholder={translate('Insurance_Please_Select')}
        required={required}
        port={port && fillPort(port)}
        onPort={({ id, name: portName, nameZh, countryCode }) =>
          store.set(name, { id, name: portName, nameZh, countryCode })
        }
      />
    )
  }
  if (name === 'sumInsured')
    return (
      <Pair>
        <TextRow store={store} name="currency" style={styles.inPair} />
        <TextRow store={store} name={name} required={required} style={styles.inPair} />
      </Pair>
    )
  const other = store.values[name] === OTHERS ? otherOf[name] : undefined
  return (
    <>
      <TextRow store={store} name={name} required={required} />
      {other && <TextRow store={store} name={other} />}
    </>
  )
})

const styles = StyleSheet.create({
  // Both end on one line.
  inPair: { flexGrow: 1 },
  long: { minHeight: AppDimens.MySize(40) },
})
