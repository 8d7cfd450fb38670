/*
 * Renders the form fields and checks both what a user or a screen reader finds on the screen and
 * what the callers' handlers receive. Elements are looked up by visible text, role or
 * accessibility label, so a change to any of these can fail a test even if the behaviour stays the
 * same. Where a test rerenders, it gives new props to what is already mounted, and the mocks keep
 * their earlier calls. The steps inside a test therefore build on each other and cannot be
 * reordered.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { CheckBox } from '../named/CheckBox'
import { FormRow } from '../named/FormRow'
import { getBooleanData, RadioGroup, RadioValue } from '../named/RadioGroup'
import { SelectRow } from '../named/SelectRow'
import { FieldRow } from './FieldRow'
import { LanguageRadioList } from './LanguageRadioList'
import { RemarksBox } from './RemarksBox'

test.each([
  ['FormRow', FormRow],
  ['SelectRow', SelectRow],
])('%s shows its hint while it is empty, and takes no press while it is disabled', async (_, Row) => {
  const onPress = jest.fn()
  const row = { label: 'Port', placeholder: 'Select a port', onPress }
  const { rerender } = await render(<Row {...row} text="" />)
  await fireEvent.press(screen.getByText('Select a port'))
  expect(onPress).toHaveBeenCalledTimes(1)
  await rerender(<Row {...row} text="Singapore" disabled />)
  await fireEvent.press(screen.getByText('Singapore'))
  // The mock is never cleared, so a count that stays at 1 shows that the disabled row passed no
  // press on.
  expect(onPress).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Select a port')).toBeNull()
})

test('the caller of a check box has the last word', async () => {
  const onChange = jest.fn()
  const { rerender } = await render(<CheckBox checked={false} onChange={onChange} />)
  await fireEvent.press(screen.getByRole('checkbox'))
  // The prop is still false here: the box has turned its own tick without waiting for the caller.
  expect(screen.getByRole('checkbox', { checked: true })).toBeTruthy()
  // Now the tick falls back to the prop. A press still reports `true`, but the box stays unticked,
  // hence two equal calls below.
  await rerender(<CheckBox checked={false} onChange={onChange} canTogglerChecked={false} />)
  await fireEvent.press(screen.getByRole('checkbox', { checked: false }))
  expect(screen.getByRole('checkbox', { checked: false })).toBeTruthy()
  expect(onChange.mock.calls).toEqual([[true], [true]])
})

test('a radio choice is the one with the very same value', async () => {
  const onCheck = jest.fn()
  const { rerender } = await render(
    <RadioGroup<unknown> data={getBooleanData()} value={RadioValue.YES} onCheck={onCheck} />,
  )
  expect(screen.getByRole('radio', { checked: true, name: 'Yes' })).toBeTruthy()
  await fireEvent.press(screen.getByText('No'))
  expect(onCheck).toHaveBeenCalledWith('NO')
  // The boolean `true` is not the string behind "Yes", so neither radio may be checked.
  await rerender(<RadioGroup<unknown> data={getBooleanData()} value={true} />)
  expect(screen.queryByRole('radio', { checked: true })).toBeNull()
})

test('the language list starts at the current language and reports each press', async () => {
  const onSelected = jest.fn()
  const data = [
    { dicKey: 'en', countryCode: 'GB', display: 'English' },
    { dicKey: 'zh', countryCode: 'CN', display: '中文' },
  ]
  await render(<LanguageRadioList data={data} onSelected={onSelected} />)
  // The entry that is already checked reports its press too, which is why `en` comes first in the
  // calls.
  await fireEvent.press(screen.getByRole('radio', { checked: true, name: 'English' }))
  await fireEvent.press(screen.getByText('中文'))
  expect(onSelected.mock.calls).toEqual([['en'], ['zh']])
  expect(screen.getByRole('radio', { checked: true, name: '中文' })).toBeTruthy()
})

/**
 * Starts with no value at all, which the counter must show as 0.
 */
function Remarks() {
  const [text, setText] = useState<string>()
  return <RemarksBox value={text} onChangeText={setText} />
}

test('remarks are counted when they can be changed', async () => {
  await render(<Remarks />)
  expect(screen.getByText('0/500')).toBeTruthy()
  await fireEvent.changeText(screen.getByLabelText('Remarks'), 'Alongside at noon')
  // 9 + 1 + 2 + 1 + 4 characters: spaces count as well.
  expect(screen.getByText('17/500')).toBeTruthy()
  await screen.rerender(<RemarksBox value="Read only" />)
  expect(screen.queryByText(/500/)).toBeNull()
})

test('the field itself says that it is required and what is wrong; its label is not read apart', async () => {
  await render(<FieldRow label="Email" required error="No address" input={{ value: 'mara' }} />)
  const input = screen.getByLabelText('Email')
  expect(input.props).toMatchObject({
    'aria-required': true,
    'aria-invalid': true,
    accessibilityHint: 'No address',
  })
  // Text queries skip what is hidden from accessibility by default, so a match here would mean
  // that the label is read a second time.
  expect(screen.queryByText(/Email/)).toBeNull()
})
