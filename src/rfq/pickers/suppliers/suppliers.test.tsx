/*
 * Runs both supplier screens from a real form: a test opens one by its button, ticks companies,
 * confirms, and reads what the form store then holds. Server trouble is set up before the screen
 * opens, because opening it starts the request.
 */
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { FormFields } from '@/components/forms/FormWidgets'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../../tests/renderScreens'
import { press, route } from '../../../../tests/steps'
import SupplierSearchingScreen from './SupplierSearchingScreen'
import SupplierSelectingScreen from './SupplierSelectingScreen'

beforeAll(() => void jest.spyOn(console, 'log').mockImplementation(() => {}))

const fields: FieldConfig[] = [
  {
    component: 'MatchedButton',
    items: [
      { title: 'Review', naviTitle: 'Matched', naviName: 'SupplierSearching', observe: true },
      { title: 'More', naviTitle: 'Select', naviName: 'SupplierSelecting' },
    ],
    obsKeys: [{ src: 'portId', des: 'portId' }],
  },
]

/**
 * Shared by the tests of this file, hence cleared before each of them.
 */
const store = new FormStore()
const Form = ({ navigation }: ScreenProps) => (
  <FormFields fields={fields} store={store} navi={navigation} role="BU" subRole="BUBUS" />
)
/**
 * A key that holds nothing gives an empty list, so a cleared field compares equal to [].
 */
const namesOf = (key: string) => (store.get<{ name: string }[]>(key) ?? []).map(({ name }) => name)
const tick = async (name: RegExp) => fireEvent.press(await screen.findByRole('checkbox', { name }))

beforeEach(async () => {
  store.clear()
  await renderScreens({
    Form,
    SupplierSearching: SupplierSearchingScreen,
    SupplierSelecting: SupplierSelectingScreen,
  })
})

async function confirm(count: number) {
  // The button's name carries the count, so this checks the number of chosen companies too.
  await press(`Confirm (${count})`)
  await waitFor(() => expect(route()).toBe('Form'))
}

test('whoever matches is chosen, until the user takes some out', async () => {
  // Only the first request fails, so Refresh gets the list.
  makeTrouble('rfq/suppliers', { status: 500, times: 1 })
  await press(/^Review/)
  await press('Refresh')
  await tick(/Deepwell/)
  // Counts the boxes, ticked or not. One was just taken out, hence all - 1 below.
  const all = screen.getAllByRole('checkbox').length
  await confirm(all - 1)
  expect(store.get('matchedSuppliers')).toEqual(
    Array(all - 1).fill(expect.objectContaining({ isChosen: 'Y' })),
  )

  await press(/^Review/)
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(all))
  // Going back without confirming must leave the form's earlier choice as it was.
  await press('Unselect All')
  await press('Back')
  expect(namesOf('matchedSuppliers')).toHaveLength(all - 1)

  // They matched another port.
  await act(async () => store.set('portId', '8'))
  // A new port empties the field, and the next visit starts with everyone chosen again, also the
  // one taken out before.
  expect(namesOf('matchedSuppliers')).toEqual([])
  await press(/^Review/)
  await screen.findByRole('button', { name: `Confirm (${all})` })
})

test.each([
  ['are still loading', { delay: 5000 }, /still loading/i],
  ['have not come', { status: 500 }, /loading failed/i],
])('nobody is handed back while those that match %s', async (_, trouble, told) => {
  makeTrouble('rfq/suppliers', trouble)
  await press(/^Review/)
  // A failure must have arrived before the press; in the delayed case the press has to come while
  // the request still runs.
  if ('status' in trouble) await screen.findByRole('button', { name: 'Refresh' })
  await press('Confirm (0)')
  expect([Toast.text, route()]).toEqual([expect.stringMatching(told), 'SupplierSearching'])
})

test('others are invited, and can be taken back when the trade no longer lists them', async () => {
  // Chosen earlier, but not in the trade's list: it must show all the same, or nobody could untick
  // it. Ticking Cormorant makes two, unticking this one leaves the 1 that is confirmed.
  store.set('invitedSuppliers', [{ id: '7', name: 'Old Friends Bunkers', logoUrl: '', isChosen: 'Y' }])
  await press(/^More/)
  await tick(/Cormorant/)
  await tick(/Old Friends/)
  await confirm(1)
  expect(namesOf('invitedSuppliers')).toEqual([expect.stringContaining('Cormorant')])
})
