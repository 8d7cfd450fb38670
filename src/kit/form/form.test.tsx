import { countries } from '@services/records/countries'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Check, missing } from '@/components/forms/Check'
import { FieldRow } from '@/components/inputs/FieldRow'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { countryOfCode } from '@/components/select/countries'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Result } from '@/core/request/ErrorCode'
import { paths } from '@/core/settings/ApiEndpoints'
import { RecordPage } from '../page/RecordPage'
import { Contact } from './Contact'
import { ContactBlock } from './ContactBlock'
import { LineRows } from './LineRows'
import { type Supplier, Suppliers } from './Suppliers'

const navigation = { goBack() {}, addListener: () => () => {} } as unknown as ScreenNavigation

test('a press tells the first fault, and marks its row until that is put right', async () => {
  const contact = new Contact()
  const check = new Check(() =>
    contact.companyName ? contact.emailFault() : missing('companyName', 'lang_CompanyName'),
  )
  await render(
    <RecordPage
      title="Enquiry"
      navigation={navigation}
      check={check}
      foot={<BottomButtonBar title="Send" buttonName="send" onPress={check.passes} />}
    >
      <ContactBlock contact={contact} rows={['companyName', 'contactEmail']} />
    </RecordPage>,
  )
  expect(screen.queryByText(/cannot be empty/)).toBeNull()
  await fireEvent.press(screen.getByText('Send'))
  expect(screen.getByText(/cannot be empty/)).toBeTruthy()
  expect(Toast.current?.message).toMatch(/cannot be empty/)
  await fireEvent.changeText(screen.getByLabelText('Company Name'), '  ')
  expect(screen.getByText(/cannot be empty/)).toBeTruthy()
  await fireEvent.changeText(screen.getByLabelText('Company Name'), 'Lion City Bunkers')
  expect(screen.queryByText(/cannot be empty/)).toBeNull()
})

test.each([
  { name: 'of the company', contactNoCountry: '86', contactNoCode2d: 'CHN', iso: 'CN' },
  { name: 'of another country', contactNoCountry: '65', contactNoCode2d: 'CHN', iso: 'SG' },
  { name: 'that shares its code', contactNoCountry: '1', contactNoCode2d: 'CAN', iso: 'CA' },
])('a number has the flag of its dialling code: one $name', ({ iso, ...number }) => {
  const contact = new Contact()
  contact.fill(number)
  expect(contact.country).toMatchObject({ iso, phonecode: number.contactNoCountry })
})

test('the country of a contact has the id that came with it, or that of the one that was chosen', async () => {
  const contact = new Contact()
  const idSent = async () => {
    await contact.completeCountry()
    return contact.country.id
  }
  makeTrouble(paths.countryCodeNew, { status: 500 })
  expect(await idSent()).toBe('192953746743673984')
  clearTrouble()
  contact.fill({ contactNoCountry: '30', contactNoCode2d: 'GR', contactCountryId: '7' })
  expect(await idSent()).toBe('7')
  contact.onCountrySelect(countryOfCode('PH') ?? {})
  expect(await idSent()).toBe(countries.find(({ iso }) => iso === 'PH')?.id)
})

test('a removed line takes its typed text along', async () => {
  const lines = observable([{ name: 'VLSFO' }, { name: 'LSMGO' }])
  const Lines = observer(() => (
    <LineRows lines={lines} addText="Add">
      {({ name }) => <FieldRow label={name} input={{ defaultValue: '' }} />}
    </LineRows>
  ))
  await render(<Lines />)
  await fireEvent.changeText(screen.getByLabelText('VLSFO'), '20')
  await fireEvent.changeText(screen.getByLabelText('LSMGO'), '50')
  await act(async () => runInAction(() => void lines.shift()))
  expect(await screen.findByDisplayValue('50')).toBeTruthy()
  expect(screen.queryByDisplayValue('20')).toBeNull()
})

test('only suppliers of the chosen port can get the form, and those of the platform always do', async () => {
  const answers: Record<string, (answer: Result<Supplier[]>) => void> = {}
  const store = new Suppliers((port) => new Promise((answer) => Object.assign(answers, { [port]: answer })))
  const ids = () => store.checkedSuppliers.map(({ id }) => id)
  const supplier = (id: string, tag?: string) => ({ id, name: id, tag })

  const [first, second] = [store.getSupplierList('SGSIN'), store.getSupplierList('NLRTM')]
  answers.NLRTM?.({ errorCode: 0, data: [supplier('own', 'D'), supplier('a'), supplier('b')] })
  answers.SGSIN?.({ errorCode: 0, data: [supplier('late')] })
  await Promise.all([first, second])
  expect(ids()).toEqual(['own'])

  store.toggleIsAllChecked()
  expect(ids()).toEqual(['own', 'a', 'b'])
  store.toggleIsAllChecked()
  for (const one of store.supplierList) store.toggleItemIsChecked(one)
  expect(ids()).toEqual(['own', 'a', 'b'])

  const failing = store.getSupplierList('USHOU')
  answers.USHOU?.({ errorCode: 5 })
  await failing
  expect([ids(), store.awaited?.message]).toEqual([[], expect.stringMatching(/failed/)])
})

test('suppliers that were ticked before the application ended, and taken out since, stay out', async () => {
  const data = ['a', 'b', 'c'].map((id) => ({ id, name: id }))
  const store = new Suppliers(async () => ({ errorCode: 0, data }))
  store.takeBack({ portId: 'SGSIN', suppliers: data.slice(0, 2) })
  await store.getSupplierList('SGSIN')
  expect(store.checkedSuppliers).toEqual(data.slice(0, 2))
  for (const one of store.checkedSuppliers) store.toggleItemIsChecked(one)
  for (const port of ['NLRTM', 'SGSIN']) await store.getSupplierList(port)
  expect(store.checkedSuppliers).toEqual([])
})

test('what comes back goes to whom its user has ticked, once their list says that they are still there', async () => {
  const [a, own, b] = [
    { id: 'a', name: 'a' },
    { id: 'own', name: 'own', tag: 'D' },
    { id: 'b', name: 'b' },
  ]
  const store = new Suppliers(async () => ({ errorCode: 0, data: [a, own, b] }), { areAllTicked: true })
  const coming = store.getSupplierList('SGSIN')
  store.takeBack({ portId: 'SGSIN', suppliers: [a, { id: 'gone', name: 'gone' }] })
  expect([store.checkedSuppliers, store.awaited?.message]).toEqual([
    [],
    expect.stringMatching(/still loading/i),
  ])
  await coming
  expect([store.checkedSuppliers, store.awaited]).toEqual([[a, own], undefined])
})

test('nobody gets what comes back where its port has no suppliers any more', async () => {
  const store = new Suppliers(async () => ({ errorCode: 0, data: undefined }))
  store.takeBack({ portId: 'SGSIN', suppliers: [{ id: 'a', name: 'a' }] })
  await store.getSupplierList('SGSIN')
  expect(store.checkedSuppliers).toEqual([])
})
