/*
 * Maps the names of selection components to functions that draw them with made-up data. Samples
 * that need state or refs are components of their own, since hooks cannot run in the plain
 * functions of the map. Screens are drawn without a navigator: they get a route with their params
 * and a navigation whose methods do nothing. The selection list takes its rows from a shared
 * store, which has to be filled before the list is drawn.
 */
import { type ReactElement, useRef, useState } from 'react'
import { Button } from '@/components/buttons/Button'
import { ButtonPairBar } from '@/components/named/ButtonPairBar'
import { FormRow } from '@/components/named/FormRow'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { ContactNoField } from '../named/ContactNoField'
import { ContactNumberInput } from '../named/ContactNumberInput'
import EnquiryTypePickerScreen from '../named/filter/EnquiryTypePickerScreen'
import { FilterCheckList } from '../named/filter/FilterCheckList'
import { FilterSelectionGroup } from '../named/filter/FilterSelectionGroup'
import { FilterTextInputs } from '../named/filter/FilterTextInputs'
import { ResettableDatePicker } from '../named/filter/ResettableDatePicker'
import { type ResetHandle, ResettablePicker } from '../named/filter/ResettablePicker'
import SearchSelectScreen from '../named/SearchSelectScreen'
import SelectCountryScreen from '../named/SelectCountryScreen'
import CountryCodeListScreen, { openCountryPicker } from './CountryCodeList'
import { type Country, countryOfCode, GetCountries } from './countries'
import { PhoneRow } from './PhoneRow'
import {
  openPortPicker,
  PopularPortTypeBunker,
  type Port,
  type PortPickerHandle,
  PortPickerModal,
} from './PortPickerModal'
import SelectionListScreen, { SelectionListStore } from './SelectionList'
import SelectTerminalScreen from './SelectTerminalScreen'

const nothing = () => {}
/**
 * Only these two methods exist. The cast hides that from the compiler, so a screen that calls
 * another one fails when it runs.
 */
const navigation = { goBack: nothing, navigate: nothing } as unknown as ScreenNavigation
/**
 * The comma after Params keeps a .tsx file from reading the type parameter as a tag.
 */
const screen = <Params,>(params: Params) => ({ navigation, route: { params } })

function Phone() {
  const [country, setCountry] = useState<Partial<Country>>(countryOfCode('SG') ?? {})
  const [number, setNumber] = useState('61234567')
  return <PhoneRow required country={country} number={number} onCountry={setCountry} onNumber={setNumber} />
}

function OnePort() {
  const [port, setPort] = useState<Port>()
  // An empty answer leaves the port chosen before in place.
  const choose = async () => {
    const chosen = await openPortPicker({ type: PopularPortTypeBunker, port, historyKey: 'GalleryPorts' })
    if (chosen) setPort(chosen)
  }
  return <FormRow label="Port" placeholder="Select a port" text={port?.display} onPress={choose} />
}

function SeveralPorts() {
  const [ports, setPorts] = useState<Port[]>([])
  const picker = useRef<PortPickerHandle>(null)
  // The ports go in before the dialog opens, so it starts with those already confirmed. Confirming
  // hands the whole list to setPorts, which replaces the old one.
  const choose = () => {
    picker.current?.setMultipleSelectedItems(ports)
    picker.current?.showOrCloseDialog()
  }
  return (
    <>
      <FormRow
        label="Ports on the price board"
        placeholder="Add ports"
        text={ports.map(({ display }) => display).join(', ')}
        multipleLine
        onPress={choose}
      />
      <PortPickerModal ref={picker} checkedDisabled multipleSelectedConfirmCallback={setPorts} />
    </>
  )
}

/**
 * Reset goes through refs: each field puts its handle into its own slot of one array, and the
 * button calls onReset on them all. Two fields with one index would overwrite each other, and only
 * one would be reset.
 */
function Filter() {
  const fields = useRef<(ResetHandle | null)[]>([])
  // A new callback comes with each render, so React first calls the old one with null and then
  // this one with the handle. Unmounting leaves null too, which the reset skips.
  const field = (index: number) => (handle: ResetHandle | null) => {
    fields.current[index] = handle
  }
  return (
    <>
      <ResettablePicker
        ref={field(0)}
        label="Fuel"
        placeholder="Any fuel"
        data={['VLSFO', 'HSFO', 'LSMGO'].map((label) => ({ label, value: label }))}
      />
      <ResettableDatePicker ref={field(1)} label="Delivered before" placeholder="Any date" />
      <FilterTextInputs
        ref={field(2)}
        placeholders={['Least quantity, t', 'Largest quantity, t']}
        keyboardTypes={['numeric', 'numeric']}
      />
      <FilterSelectionGroup
        ref={field(3)}
        navigation={navigation}
        placeholders={['Flag', 'Country of build']}
        textTags={['name', 'name']}
        defaultDataSources={[GetCountries(), GetCountries()]}
      />
      <FilterCheckList ref={field(4)} titles={['All offers', 'Confirmed offers only']} />
      <FilterCheckList ref={field(5)} multipleSection titles={['By barge', 'By truck', 'Ex pipe']} />
      <ButtonPairBar
        secondaryTitle="Reset"
        primaryTitle="Show offers"
        onSecondaryButtonPress={() => {
          for (const handle of fields.current) handle?.onReset()
        }}
      />
    </>
  )
}

function Selection() {
  // The initializer of useState runs in the first render, before the list below is drawn. Later
  // renders skip it, so they do not put these rows back over others set since.
  useState(() => SelectionListStore.setDataSource(GetCountries()))
  const params = { title: 'Flag', valueTag: 'code3D', searchable: true, onItemSelected: nothing }
  return <SelectionListScreen navigation={navigation} route={{ params }} />
}

const vessels = ['Northern Light', 'Pacific Trader'].map((name, index) => ({ id: String(index), name }))
const types = ['Bunkering', 'Port agency', 'Ship supply'].map((name) => ({
  name,
  value: name,
  checked: name === 'Bunkering',
}))

/**
 * Functions rather than elements, so a sample is made only when it is asked for. A key may name
 * several components, separated by commas.
 */
export const samples: Record<string, () => ReactElement> = {
  'openPortPicker, PortPickerModal': () => (
    <>
      <OnePort />
      <SeveralPorts />
    </>
  ),
  PhoneRow: () => (
    <>
      <Phone />
      <PhoneRow label="Office" error="Please enter a number" onCountry={nothing} onNumber={nothing} />
      <PhoneRow
        country={countryOfCode('GR')}
        number="2101234567"
        disabled
        onCountry={nothing}
        onNumber={nothing}
      />
    </>
  ),
  // A country name with the dialling code reads Norway (+47); with a two-letter code given as
  // well, only +47 is shown.
  ContactNoField: () => (
    <>
      <ContactNoField isRequired contactCountry="Norway" contactNoCountry="47" contactNo="21234567" />
      <ContactNoField hiddenTitle isRequired contactNoCode2d="NO" contactNoCountry="47" />
    </>
  ),
  // The input writes changes into the profile it is given, so the object is made anew with each
  // call.
  ContactNumberInput: () => (
    <ContactNumberInput profile={{ phoneCountryCode: 'CHN', phoneNumber: '13812345678' }} />
  ),
  openCountryPicker: () => (
    <Button title="Choose a country" onPress={() => void openCountryPicker({ selectedId: 'SG' })} />
  ),
  CountryCodeList: () => <CountryCodeListScreen {...screen({})} />,
  SelectionList: () => <Selection />,
  SearchSelectScreen: () => (
    <SearchSelectScreen
      {...screen({
        headerTitle: 'Vessel',
        data: vessels,
        itemTextKey: 'name',
        searchHint: 'Name of the vessel',
        selectCallBack: nothing,
      })}
    />
  ),
  SelectCountryScreen: () => <SelectCountryScreen {...screen({})} />,
  SelectTerminalScreen: () => <SelectTerminalScreen {...screen({})} />,
  'ResettablePicker, ResettableDatePicker, FilterTextInputs, FilterSelectionGroup, FilterCheckList': () => (
    <Filter />
  ),
  EnquiryTypePickerScreen: () => <EnquiryTypePickerScreen {...screen({ data: types, onResult: nothing })} />,
}
