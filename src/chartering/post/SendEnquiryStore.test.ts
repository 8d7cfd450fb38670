import { Toast } from '@/core/feedback/Toast'
import { PostCargoFormStore } from './PostCargoFormStore'
import { SendEnquiryStore } from './SendEnquiryStore'

const owners = (count: number, tag: string) =>
  Array.from({ length: count }, (_, index) => ({ shipOwnerId: `${tag} ${index}`, source: 'Open', tag }))

const storeOf = () => new SendEnquiryStore(new PostCargoFormStore('DRY BULK'))

test('a charterer ticks up to ten, however many are ticked from the start', () => {
  const store = storeOf()
  const { found } = store
  found.take({ shipCompanyList: [...owners(11, 'DEFAULT'), ...owners(1, 'OTHER')] })
  store.toggleShowingMore()
  const [first, second, ...rest] = store.showingShipCompanyList
  const last = rest.at(-1)
  if (!first || !second || !last) throw new Error('no rows')
  found.onIsCheckedChanged(last)
  expect([found.checkedCount, Toast.text]).toEqual([11, 'You can select up to 10 vessels'])
  for (const row of [first, second, last]) found.onIsCheckedChanged(row)
  expect([found.checkedCount, found.isChecked(last)]).toEqual([10, true])
})

test('the type of ship that is wanted counts, and three rows show, vessels first', () => {
  const store = storeOf()
  expect(store.getParams().drybulkInfo).toMatchObject({ shipType: 'Any' })
  store.postCargoStore.set({ shipType: 'Bulk Carrier' })
  expect(store.getParams().drybulkInfo).toMatchObject({ shipType: 'Bulk Carrier' })

  const vessel = { vesselId: '7', source: 'Open' }
  const vesselList = ['1', '2'].map((shipOwnerId) => ({ ...vessel, shipOwnerId }))
  store.found.take({ vesselList, shipCompanyList: owners(5, 'DEFAULT') })
  expect([store.showingVesselList.length, store.showingShipCompanyList.length]).toEqual([2, 1])
})
