/*
 * Checks the filter's store and the fields of its screens. The store is driven directly through a
 * small fixture, while the components are rendered, pressed and reset through their refs as a
 * screen would do it. The component tests compare whole lists of calls, so an extra or missing
 * report fails them too.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { ITEM_TYPE } from '@/core/settings/codes'
import EnquiryTypePickerScreen from './EnquiryTypePickerScreen'
import { FilterCheckList } from './FilterCheckList'
import { FilterSelectionGroup } from './FilterSelectionGroup'
import { FilterStore } from './FilterStore'
import { FilterTextInputs } from './FilterTextInputs'
import type { ResetHandle } from './ResettablePicker'

const press = (text: string) => fireEvent.press(screen.getByText(text))

function filter() {
  const store = new FilterStore()
  const dynamicFetch = jest.fn()
  store.setFilterFieldsArray([
    { fieldTag: 'category', buttonOptions: [{ id: 1 }, { id: 2 }], needDynamicFetch: true, dynamicFetch },
    { fieldTag: 'brand', buttonOptions: [{ id: 3, checked: true }], dependent: true },
  ])
  // Read back from the store, since MobX keeps its own observable copies of the plain objects
  // handed in; a change to the literals would not reach them.
  const [category] = store.filterFieldsArray
  // Only one option is handed over, so the first is replaced and the one with id 2 stays unticked.
  const tick = (checked: boolean) => category && store.selectFlowItem(category, 0, [{ id: 1, checked }])
  return { store, dynamicFetch, tick, tags: () => store.filterFieldsArray.map(({ fieldTag }) => fieldTag) }
}

test('fields that hang on a category go when none is ticked', () => {
  const { store, dynamicFetch, tick, tags } = filter()
  tick(true)
  expect(dynamicFetch).toHaveBeenCalledWith({ id: 1, checked: true }, 'category')
  const { refreshKey } = store
  store.setFilterObj({ port: { id: 'SGSIN' } })
  // Option 3 of the brand is in the list too, because ticked options are gathered from every
  // field, not from the category field alone.
  expect(store.filterObj).toMatchObject({
    location: {},
    port: { id: 'SGSIN' },
    category: [{ id: 1 }, { id: 3 }],
  })
  tick(false)
  expect(tags()).toEqual(['category'])
  // Unticking the last category drops the dependent fields and returns before the key is counted
  // up.
  expect(store.refreshKey).toBe(refreshKey)
})

test.each([
  [ITEM_TYPE.vesselPort, ['category', 'brand']],
  [undefined, ['category']],
])('a reset for the kind %s keeps the fields %j', (kind, kept) => {
  const { store, tags } = filter()
  store.resetCondition(kind)
  expect(tags()).toEqual(kept)
  expect(
    store.filterFieldsArray.flatMap(({ buttonOptions }) => buttonOptions).some(({ checked }) => checked),
  ).toBe(false)
})

test('of single titles one stays ticked, and a reset ticks the first choice again', async () => {
  const onCheck = jest.fn()
  const ref = createRef<ResetHandle>()
  await render(<FilterCheckList ref={ref} titles={['All', 'Mine']} onCheck={onCheck} />)
  await press('Mine')
  // A second press on the ticked title must not report again: only [1] and the reset's [0] arrive.
  await press('Mine')
  await act(async () => ref.current?.onReset())
  expect(onCheck.mock.calls).toEqual([[[1]], [[0]]])
})

test('a reset reports the texts that the inputs began with', async () => {
  const onEdit = jest.fn()
  const ref = createRef<ResetHandle>()
  await render(
    <FilterTextInputs ref={ref} placeholders={['From', 'To']} defaultValues={['1']} onEdit={onEdit} />,
  )
  await fireEvent.changeText(screen.getByLabelText('To'), '5')
  await act(async () => ref.current?.onReset())
  // Each call is the text, then the index. The reset reports both inputs in order, the second as
  // an empty text because it has no default.
  expect(onEdit.mock.calls).toEqual([
    ['5', 1],
    ['1', 0],
    ['', 1],
  ])
  expect(screen.getByDisplayValue('1')).toBeTruthy()
})

test('a chosen record shows in its row until the reset', async () => {
  const navigate = jest.fn()
  const onItemSelected = jest.fn()
  const ref = createRef<ResetHandle>()
  await render(
    <FilterSelectionGroup
      ref={ref as never}
      navigation={{ navigate }}
      placeholders={['Flag', 'Port']}
      textTags={['name', 'display']}
      defaultDataSources={[[], []]}
      onItemSelected={onItemSelected}
    />,
  )
  await press('Port')
  await act(async () => navigate.mock.lastCall?.[1].onItemSelected({ display: 'Singapore' }))
  expect(screen.getByText('Singapore')).toBeTruthy()
  await act(async () => ref.current?.onReset())
  expect(screen.getByText('Port')).toBeTruthy()
  // The first call came from the choice itself and is left out; the reset then reports null for
  // both rows.
  expect(onItemSelected.mock.calls.slice(1)).toEqual([
    [null, 0],
    [null, 1],
  ])
})

test('enquiry types are reported by "Confirm" only, in the order of the list', async () => {
  const onResult = jest.fn()
  const data = ['BU', 'CH', 'SS'].map((value) => ({ name: value, value, checked: value === 'SS' }))
  const navigation = { goBack: jest.fn() } as never
  await render(<EnquiryTypePickerScreen navigation={navigation} route={{ params: { data, onResult } }} />)
  await press('BU')
  // The press must not write into the caller's own entries; the tick reaches the caller through
  // `onResult`.
  expect(data[0]?.checked).toBe(false)
  await press('Confirm')
  await press('Clear All')
  expect(onResult.mock.calls).toEqual([[['BU', 'SS']]])
})
