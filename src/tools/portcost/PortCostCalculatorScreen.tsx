/*
 * Draws the port cost calculator, whose fields are not fixed here but come from the store for the
 * chosen port. Choosing a country or port goes to the store, which loads what depends on it;
 * entering a value goes to the form, which also supplies options, errors and disabled states. Each
 * widget is turned into a radio group, date row, picker row or text input by its name and type.
 * Calculating is left to the form, which checks the values and then has the store send them and
 * open the result.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Spinner } from '@/components/display/Spinner'
import { useInSight } from '@/components/forms/FormPage'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openWheels } from '@/components/inputs/wheels'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { RadioGroup } from '@/components/named/RadioGroup'
import { RequestErrorView } from '@/components/page/EmptyView'
import { openSelection } from '@/components/select/openSelection'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { DateRow } from '@/kit/form/rows'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { FoldLink } from '@/kit/record/FoldLink'
import { useFold } from '@/kit/record/useFold'
import { PortCostCalculatorStore, type PortCostVessel } from './PortCostCalculatorStore'
import { isMoment, PortCostForm } from './PortCostForm'
import type { PortCostWidget } from './portCostFields'

interface FieldProps {
  form: PortCostForm
  widget: PortCostWidget
}

/** The vessel is found by its name, and brings its particulars along. */
async function chooseVessel({ form }: FieldProps) {
  // The search is passed without a wrapper because the store binds its methods. It adds the
  // display text to each vessel that textTag names here.
  const vessel = await openSelection<PortCostVessel>({
    title: translate('lang_Vessel_Name'),
    textTag: 'display',
    find: form.store.searchVessel,
  })
  if (vessel) form.takeVessel(vessel)
}

async function chooseOption({ form, widget }: FieldProps) {
  // The option itself remains the value and only its label is translated, so what is stored does
  // not depend on the language.
  const data = form.optionsOf(widget).map((option) => ({
    value: option,
    label: transLanguageFromKeywork(option),
  }))
  const title = transLanguageFromKeywork(widget.label)
  // There is one wheel, hence one value in and one out. Closing without a choice gives undefined,
  // which the empty array turns into an undefined chosen, and the field keeps its value.
  const [chosen] = (await openWheels({ title, data, value: [form.read(widget)] })) ?? []
  if (chosen !== undefined) form.set(widget.name, String(chosen))
}

const VesselTypes = observer(function VesselTypes({ form, widget }: FieldProps) {
  return (
    <View style={styles.types}>
      <Text style={textSmallGrey}>{transLanguageFromKeywork(widget.label)}</Text>
      <RadioGroup
        data={form.optionsOf(widget).map((option) => ({
          name: transLanguageFromKeywork(option),
          value: option,
        }))}
        value={form.read(widget)}
        onCheck={(type) => !widget.disable && form.set(widget.name, type)}
        style={styles.options}
        itemStyle={styles.option}
      />
    </View>
  )
})

const PortCostField = observer(function PortCostField({
  navigation,
  ...props
}: FieldProps & { navigation: ScreenNavigation }) {
  const { form, widget } = props
  const { name, label, units, type } = widget
  // Must come before the test for lists below, or the vessel type would open a wheel instead of
  // showing radio buttons.
  if (name === 'typeOfVessel') return <VesselTypes {...props} />
  const value = form.read(widget)
  const title = transLanguageFromKeywork(label)
  // The const assertion keeps 'above' and 'line' as literal types, so that the object can be
  // spread into either kind of row.
  const row = {
    layout: 'above',
    frame: 'line',
    label: units ? `${title} (${units})` : title,
    required: widget.required,
    disabled: form.isDisabled(widget),
    error: form.errorOf(widget),
  } as const
  if (isMoment(widget)) {
    // For a date the limits are years: [2020, 2030] allows 1 January 2020 to 31 December 2030, as
    // months count from zero. An end that is 0 or NaN sets no limit. A time gets neither limit,
    // only its pattern.
    const [from, to] = widget.validate ?? []
    const isDay = type === 'date'
    return (
      <DateRow
        {...row}
        mode={widget.type}
        date={form.momentOf(widget)}
        pattern={isDay ? undefined : 'HH:mm'}
        min={isDay && from ? new Date(from, 0, 1) : undefined}
        max={isDay && to ? new Date(to, 11, 31) : undefined}
        onDate={(date) => form.setMoment(widget, date)}
      />
    )
  }
  if (name === 'vesselName' || type === 'list') {
    // A list wins over the name, so a vesselName field described as a list would open the wheel
    // and not the search.
    const choose = () => (type === 'list' ? void chooseOption(props) : void chooseVessel(props))
    // List values are keywords and need translating; a vessel's name is shown as it is.
    const shown = type === 'list' && value ? transLanguageFromKeywork(value) : value
    return <FieldRow {...row} value={shown} placeholder={translate('CH_Select')} onPress={choose} />
  }
  return (
    <FieldRow
      {...row}
      placeholder={translate('Enter')}
      input={{
        value,
        // Numbers are stored as the typed text too; the form converts them when it checks ranges
        // or reckons the stay.
        onChangeText: (text) => form.set(name, text),
        ...(type === 'number' && { decimals: 2 }),
      }}
    />
  )
})

/** Comes into sight when the check finds a fault there. */
function Place({ form, at, children }: { form: PortCostForm; at: string; children: ReactNode }) {
  // The at of a fault is a widget's name, the same one draw passes in, so only the place of the
  // faulty field answers with the fault.
  const view = useInSight(() => (form.check.told?.at === at ? form.check.told : undefined))
  return (
    <View ref={view} style={styles.place}>
      {children}
    </View>
  )
}

/** Estimates what a port call costs, by a form that depends on the port. */
export default observer(function PortCostCalculatorScreen({ navigation }: ScreenProps) {
  // The initializer function makes the form and its store once for each mounted screen, so entries
  // do not survive leaving it. The currency store, by contrast, is shared.
  const [form] = useState(() => new PortCostForm(new PortCostCalculatorStore()))
  const { store } = form
  // The void matters: an effect may return only a cleanup function, and getCountryList returns a
  // promise.
  useEffect(() => void store.getCountryList(), [store])
  const { fixedData, formData } = store.fields
  // Folds by rows, not single fields: each entry of fixedData is an array of widgets drawn side by
  // side.
  const vessel = useFold(fixedData, 1, true)

  // The take callbacks are store methods passed bare, which autoBind permits. Their promises are
  // not awaited here; a failed load shows up through store.failure.
  const choose = async <Row extends { name: string }>(
    title: string,
    rows: Row[],
    take: (row: Row) => void,
  ) => {
    const chosen = await openSelection<Row>({ title: translate(title), rows, textTag: 'name' })
    if (chosen) take(chosen)
  }
  // Used for both sections, so every widget gets its own place to scroll to.
  const draw = (widget: PortCostWidget) => (
    <Place key={widget.name} form={form} at={widget.name}>
      <PortCostField form={form} widget={widget} navigation={navigation} />
    </Place>
  )
  // Both field sections and the buttons disappear while a new port loads, since the store empties
  // its fields first. The lengths are compared with 0 because a bare 0 would be rendered, and
  // React Native refuses text outside a Text element.
  return (
    <RecordPage
      title={translate('HM_tools_portcalculator')}
      navigation={navigation}
      foot={
        formData.length > 0 && (
          <ActionBar
            actions={[
              { title: translate('CW_filter_clear'), onPress: form.clear },
              { title: translate('portcal_button_calculate'), onPress: () => form.submit(navigation) },
            ]}
          />
        )
      }
    >
      <Section>
        <FieldRow
          layout="above"
          frame="line"
          label={translate('lang_Country')}
          value={store.selectedCountry?.name}
          placeholder={translate('CH_Select')}
          disabled={store.countryList.length === 0}
          onPress={() =>
            choose('supplierhomecontactus_country_holder', store.countryList, store.selectCountry)
          }
        />
        <FieldRow
          layout="above"
          label={translate('lang_Port')}
          value={store.selectedPort?.name}
          placeholder={translate('CH_Select')}
          disabled={store.portList.length === 0}
          onPress={() => choose('CH_cart_vesselnfo_selectport', store.portList, store.selectPort)}
        />
      </Section>
      {store.isLoading && <Spinner />}
      {store.failure && (
        <RequestErrorView title={store.failure.message} onPress={() => void store.failure?.retry()} />
      )}
      {fixedData.length > 0 && (
        <Section>
          {vessel.shown.map((row) => (
            <View key={row[0]?.name} style={styles.row}>
              {row.map(draw)}
            </View>
          ))}
          <FoldLink {...vessel} />
        </Section>
      )}
      {formData.length > 0 && (
        <Section>
          {formData.map((widget) => (
            <View key={widget.name} style={styles.row}>
              {draw(widget)}
            </View>
          ))}
        </Section>
      )}
    </RecordPage>
  )
})

/**
 * A zero basis with equal growth shares a row evenly, so two fields get half the width each. At
 * 45% two radio options fit on a line and a third wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  place: { flexGrow: 1, flexBasis: 0 },
  types: {
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
  },
  options: { flexWrap: 'wrap' },
  option: { flexBasis: '45%' },
})
