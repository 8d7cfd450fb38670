/*
 * Draws the pickers, lists and phone fields and works them as a user would, by presses and typed
 * text, then looks at the screen, the callbacks or the stores. Pickers that open over the screen
 * need an OverlayHost in the tree. SelectionListStore outlives a screen, so its tests fill it
 * before drawing and check that the search text is gone afterwards. Where the order of answers
 * matters, the test itself decides when each one comes.
 */
import { services } from '@services/app'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { createRef } from 'react'
import { OverlayHost } from '@/components/overlay/overlays'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ContactNoField } from '../named/ContactNoField'
import { ContactNumberInput } from '../named/ContactNumberInput'
import { openCountryPicker } from './CountryCodeList'
import { CountryStore } from './CountryStore'
import { countryOfCode } from './countries'
import { openSelection } from './openSelection'
import { PopularPortTypeBunker, type Port, type PortPickerHandle, PortPickerModal } from './PortPickerModal'
import { SearchablePortListStore } from './SearchablePortListStore'
import SelectionListScreen, { type SelectionListParams, SelectionListStore } from './SelectionList'

// Without a measured height a list would draw all its rows.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  // jest.mock is moved above the imports, so its factory may not use variables from outside, and
  // the helper stands inside. A view of 800 has room for some 13 rows of 60.
  const measured = (height: number) => () => ({ x: 0, y: 0, width: 375, height })
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: measured(800),
    measureFirstChildLayout: measured(800),
    measureItemLayout: measured(60),
  }
})

const press = (text: string | RegExp) => fireEvent.press(screen.getByText(text))
/**
 * A name may be on the screen more than once, so the first match is taken. findAllByText waits for
 * it and rejects if there is none.
 */
const pressFound = async (text: string) => fireEvent.press((await screen.findAllByText(text))[0] as never)
const navigation = { goBack: jest.fn() } as never

test('a port is searched and chosen, and everyone who asked hears of it', async () => {
  const picker = createRef<PortPickerHandle>()
  const onPick = jest.fn()
  const selectCallBack = jest.fn()
  await render(
    <OverlayHost>
      <PortPickerModal ref={picker} selectCallBack={selectCallBack} />
    </OverlayHost>,
  )
  await act(async () => picker.current?.showOrCloseDialog(PopularPortTypeBunker, undefined, onPick))
  await screen.findByText('Fujairah')
  await fireEvent.changeText(screen.getByLabelText('Search'), 'xiam')
  await pressFound('Xiamen')
  expect(onPick).toHaveBeenCalledWith(expect.objectContaining({ portName: 'Xiamen', countryCode: 'CN' }))
  // The callback given on opening and the one in the props get the same calls.
  expect(selectCallBack.mock.calls).toEqual(onPick.mock.calls)
  expect(screen.queryByText('Select Port')).toBeNull()
})

test('several ports are confirmed together with those chosen before, which stay', async () => {
  const picker = createRef<PortPickerHandle>()
  const onConfirm = jest.fn()
  await render(
    <OverlayHost>
      <PortPickerModal ref={picker} checkedDisabled multipleSelectedConfirmCallback={onConfirm} />
    </OverlayHost>,
  )
  const held = { id: '1', portId: '1', name: 'Held' } as Port
  picker.current?.setMultipleSelectedItems([held])
  await act(async () => picker.current?.showOrCloseDialog())
  await pressFound('Abu Dhabi')
  await press('Confirm')
  const [ports] = onConfirm.mock.lastCall ?? []
  expect(ports.map(({ name }: Port) => name)).toEqual(['Held', 'Abu Dhabi'])
  expect(ports[0]).not.toHaveProperty('checkedDisabled')
})

/**
 * The rows go into the shared store before the screen is drawn, as the screen takes them from
 * there and not from its params.
 */
function openList(name: string, params: Partial<SelectionListParams<{ name: string }>>) {
  SelectionListStore.setDataSource([
    { name: 'Northern Light' },
    { name: 'Baltic Star', displayName: 'Gdansk' },
  ])
  const route = { name, params: { searchable: true, ...params } as SelectionListParams<never> }
  return render(<SelectionListScreen navigation={navigation} route={route} />)
}

test('a record is found and chosen, and the next screen begins without the search', async () => {
  const onItemSelected = jest.fn()
  const onRightPress = jest.fn()
  await openList('SelectionList', { onItemSelected, onRightPress })
  await fireEvent.changeText(screen.getByLabelText('Search'), 'NORTH')
  expect(screen.queryByText('Baltic Star')).toBeNull()
  await press('Northern Light')
  expect(onItemSelected).toHaveBeenCalledWith({ name: 'Northern Light' })
  expect(SelectionListStore.ob.searchingText).toBe('')
  await screen.unmount()
  expect(onRightPress).not.toHaveBeenCalled()
})

test.each([
  ['confirmed', () => press('Confirm'), 'Aurora'],
  ['left by the back key', () => screen.unmount(), undefined],
])('a typed text that is %s', async (_, leave, answer) => {
  const onRightPress = jest.fn()
  await openList('MySelectionList', { onRightPress, type: 'Select Port' })
  expect(screen.getByText('Gdansk')).toBeTruthy()
  await fireEvent.changeText(screen.getByLabelText('Search'), 'Aurora')
  await leave()
  // An inner empty array is one call without arguments, not a missing call: leaving by the back
  // key answers too, but with nothing.
  expect(onRightPress.mock.calls).toEqual(answer ? [[answer]] : [[]])
  expect(SelectionListStore.ob.searchingText).toBe('')
})

test('the rows are those of the last search, and of none that was still under way at the end', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation()
  const answers: Record<string, () => void> = {}
  // A search stays open until the test answers it by name, so the answers can come in any order.
  const find = (name: string) =>
    new Promise<{ name: string }[]>((resolve) => {
      answers[name] = () => resolve([{ name }])
    })
  const chosen = openSelection({ title: '', textTag: 'name', find })
  const list = navigate.mock.lastCall?.[1] as unknown as SelectionListParams
  const come = (name: string) => act(async () => answers[name]?.())
  // Both searches are under way. The answer to sea comes first, and the late one to se must not
  // replace its rows.
  for (const text of ['se', 'sea']) list.searchFunc?.(text)
  await come('sea')
  await come('se')
  expect(SelectionListStore.ob.dataSource).toEqual([{ name: 'sea' }])
  list.searchFunc?.('seal')
  // Closing settles the choice with undefined and cancels the search for seal, whose answer then
  // no longer reaches the store.
  list.onClose?.()
  expect(await chosen).toBeUndefined()
  await come('seal')
  expect(SelectionListStore.ob.dataSource).toEqual([{ name: 'sea' }])
  navigate.mockRestore()
})

test('a chosen country has the id that the server knows', async () => {
  await render(<OverlayHost />)
  // The promise is wrapped in an object because an async function waits for a promise it returns:
  // act would wait for a choice that only the press below can make.
  const chosen = await act(async () => ({ country: openCountryPicker({ selectedId: 'SG' }) }))
  await pressFound('Greece')
  const greece = await chosen.country
  // The table has no id for Greece; withId brings it. Its 18 digits are more than a number holds
  // exactly, so it is a string.
  expect(greece && (await CountryStore.withId(greece))).toMatchObject({
    id: expect.stringMatching(/^\d{18}$/),
    phonecode: '30',
  })
})

test('a phone number is written into the profile part by part', async () => {
  // The input writes into this very object. It holds the country by three letters, GRC, while the
  // callback gets two, GR, because of code2D. The name is not touched.
  const profile = { phoneDialingCode: '65', phoneCountryCode: 'SGP', phoneNumber: '61234567', name: 'Li' }
  const onValueChange = jest.fn()
  await render(
    <OverlayHost>
      <ContactNumberInput profile={profile} code2D onValueChange={onValueChange} />
    </OverlayHost>,
  )
  await fireEvent.changeText(screen.getByDisplayValue('61234567'), '2101')
  await press('+65')
  await pressFound('Greece')
  expect(profile).toEqual({
    phoneDialingCode: '30',
    phoneCountryCode: 'GRC',
    phoneNumber: '2101',
    name: 'Li',
  })
  expect(onValueChange).toHaveBeenLastCalledWith({
    countryCode: 'GR',
    phoneDialingCode: '30',
    phoneNumber: '2101',
  })
})

// A leading + or 00 starts a dialling code, which picks the country and is cut off, along with a
// (0) after it. Several countries share 1, and it goes to the US as their main one. 999 belongs to
// none, so Norway stays and the number keeps it as +999. Without a prefix the country stays as
// well, and digits of another script become 0 to 9.
test.each([
  ['+65 9123 4567', 'SG', '91234567'],
  ['0049 (0)40 123456', 'DE', '40123456'],
  ['+1 (340) 555-0100', 'US', '3405550100'],
  ['9123 4567', 'NO', '91234567'],
  ['00 999 123', 'NO', '+999123'],
  ['९१२३ ４５６７', 'NO', '91234567'],
])('the number "%s" goes to %s', async (written, countryCode, phoneNumber) => {
  const onValueChange = jest.fn()
  await render(
    <ContactNumberInput
      profile={{ phoneCountryCode: 'NOR', phoneNumber: '1' }}
      code2D
      onValueChange={onValueChange}
    />,
  )
  await fireEvent.changeText(screen.getByDisplayValue('1'), written)
  expect(onValueChange).toHaveBeenLastCalledWith(expect.objectContaining({ countryCode, phoneNumber }))
  expect(screen.getByDisplayValue(phoneNumber)).toBeTruthy()
})

test.each([
  [{ contactCountry: 'Norway', contactNoCountry: '47' }, 'Norway (+47)'],
  [{ contactCountry: 'Norway', contactNoCountry: '47', contactNoCode2d: 'NO' }, '+47'],
  [{ contactNoCountry: 47 }, '+47'],
])('the dialling code of %j', async (parts, shown) => {
  await render(<ContactNoField {...parts} contactNo={12} />)
  expect(screen.getByText(shown)).toBeTruthy()
  // The field takes contactNo when it is first drawn and keeps its own text after that, so 34 does
  // not replace 12.
  await screen.rerender(<ContactNoField {...parts} contactNo={34} />)
  expect(screen.getByDisplayValue('12')).toBeTruthy()
})

test('the ports of one country are searched, and a list that did not come is no empty one', async () => {
  const singapore = countryOfCode('SG')?.id
  const store = new SearchablePortListStore(singapore)
  await store.pages.refresh()
  expect(store.portList.map(({ display }) => display)).toContain('Singapore, Singapore')
  // Rotterdam is no port of Singapore: an empty answer ends the list, which is not the same as
  // failing.
  store.onSearch(' rotterdam')
  await waitFor(() => expect(store.portList).toEqual([]))
  expect(store.pages.status).toBe('end')
  // The response has status 200; the errorCode in its body is what makes it a failure.
  jest.spyOn(services, 'request').mockResolvedValueOnce(Response.json({ errorCode: 1001 }))
  store.onSearch('sing')
  await waitFor(() => expect(store.pages.status).toBe('failed'))
})
