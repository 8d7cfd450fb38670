import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { View } from 'react-native'
import { TermsStore } from '@/account'
import { Check, missing } from '@/components/forms/Check'
import { FieldRow } from '@/components/inputs/FieldRow'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { Port } from '@/core/api/ports'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { RecordPage } from '../page/RecordPage'
import { Section } from '../page/Section'
import { ChoiceChips } from './ChoiceChips'
import { Contact } from './Contact'
import { ContactBlock } from './ContactBlock'
import { LineRows } from './LineRows'
import { CountryRow, OptionRow, PeriodRows, PortRow } from './rows'
import { Spot } from './Spot'
import { SupplierPickSection } from './SupplierPickSection'
import { type Supplier, Suppliers } from './Suppliers'

const nothing = () => {}
const navigation = { goBack: nothing, addListener: () => nothing } as unknown as ScreenNavigation

const suppliers: Supplier[] = [
  { id: '1', name: 'Harborly Bunkers', tag: 'D' },
  { id: '2', name: 'Lion City Bunkers', tag: 'A' },
  { id: '3', name: 'Western Anchorage Fuel Supply and Trading Company of Singapore' },
  { id: '4', name: 'Straits Marine Fuels' },
  { id: '5', name: 'Raffles Oil' },
].map((supplier) => ({ ...supplier, logoUrl: `${SOURCE_URL}/pictures/scene/144/96/${supplier.id}.svg` }))

class Enquiry {
  port?: Port = undefined
  from?: Date = undefined
  to?: Date = undefined
  grades = [{ name: 'VLSFO', quantity: '20' }]
  contact = new Contact()
  suppliers = new Suppliers(async () => ({ errorCode: 0, data: suppliers.map((one) => ({ ...one })) }))
  check = new Check(() => this.findFault())

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setPort(port: Port) {
    this.port = port
  }

  setFrom(date: Date) {
    this.from = date
  }

  setTo(date: Date) {
    this.to = date
  }

  setQuantity(line: number, text: string) {
    const grade = this.grades[line]
    if (grade) grade.quantity = text
  }

  addGrade() {
    this.grades.push({ name: 'LSMGO', quantity: '' })
  }

  private findFault() {
    const { contact } = this
    if (!this.port) return missing('port', 'BU_selected_delivery_port')
    if (!contact.isReachable) return missing('contactEmail', 'lang_Email_box')
    return contact.numberFault() ?? contact.emailFault()
  }
}

const EnquiryForm = observer(function EnquiryForm() {
  const [store] = useState(() => new Enquiry())
  const [terms] = useState(() => new TermsStore())
  return (
    <View style={{ height: 760, marginHorizontal: -12 }}>
      <RecordPage
        title={translate('BU_My_Enquiry')}
        navigation={navigation}
        check={store.check}
        terms={terms}
        foot={<BottomButtonBar title={translate('BU_Send_Enquiry')} onPress={store.check.passes} />}
      >
        <Section>
          <Spot at="port">
            <PortRow
              required
              label={translate('BU_selected_delivery_port')}
              port={store.port}
              onPort={store.setPort}
            />
          </Spot>
          <PeriodRows
            labels={['ETA', 'ETD']}
            from={store.from}
            to={store.to}
            onFrom={store.setFrom}
            onTo={store.setTo}
          />
        </Section>
        <Section title={translate('BU_At_least_one_is_required')} required>
          <LineRows lines={store.grades} addText={translate('BU_button_add_grade')} onAdd={store.addGrade}>
            {({ name, quantity }, line) => (
              <FieldRow
                layout="beside"
                frame="line"
                label={name}
                extra="MT"
                input={{
                  value: quantity,
                  decimals: 2,
                  onChangeText: (text) => store.setQuantity(line, text),
                }}
              />
            )}
          </LineRows>
        </Section>
        <ContactBlock contact={store.contact} rows={['contactEmail', 'contactNo']} />
        <SupplierPickSection formStore={store.suppliers} portId={store.port?.portId} />
      </RecordPage>
    </View>
  )
})

const None = observer(function None({ errorCode }: { errorCode: number }) {
  const [store] = useState(() => new Suppliers(async () => ({ errorCode, data: errorCode ? undefined : [] })))
  return <SupplierPickSection formStore={store} portId="1" />
})

const Choice = observer(function Choice() {
  const [store] = useState(() => new Enquiry().suppliers)
  return <SupplierPickSection formStore={store} portId="1" />
})

const LENGTHS = ['Up to 150 m', '150–230 m', 'Over 230 m']

const Length = () => {
  const [chosen, choose] = useState('150–230 m')
  const chips = LENGTHS.map((name, index) => ({
    id: name,
    name,
    isChosen: name === chosen,
    isDisabled: index === 2,
  }))
  return <ChoiceChips title="Vessel length" chips={chips} onPress={choose} />
}

const Choices = () => {
  const [flag, setFlag] = useState('PA')
  const [cover, setCover] = useState<string>()
  const options = ['Full', 'Basic'].map((label) => ({ label, value: label }))
  return (
    <Section>
      <CountryRow label="Flag" code={flag} onCountry={setFlag} />
      <OptionRow label="Cover" options={options} value={cover} onOption={setCover} />
    </Section>
  )
}

export const samples: Record<string, () => ReactElement> = {
  ChoiceChips: Length,
  'CountryRow and OptionRow': Choices,
  'RecordPage with a form': EnquiryForm,
  SupplierPickSection: () => (
    <>
      <Choice />
      <None errorCode={0} />
      <None errorCode={5} />
    </>
  ),
}
