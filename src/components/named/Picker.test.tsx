/*
 * Tests Picker and DatePicker through what a user does: pressing the row "Open", turning wheels by
 * scroll events, then pressing OK or Cancel. The helpers at the top find wheels by their position
 * on the screen and rows by their text. Each test then checks what onOk received, or that it was
 * not called.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { OverlayHost } from '@/components/overlay/overlays'
import { FormRow } from '../named/FormRow'
import { DatePicker, type DatePickerProps, Picker } from './Picker'

/** Turns a wheel to the row with this text, and leaves it turning. */
async function turn(wheel: number, label: string) {
  const column = screen.getAllByRole('adjustable')[wheel]
  if (!column) throw new Error(`no wheel ${wheel}`)
  const row = within(column).getByText(label).parent
  let scroll = row
  // The text sits inside its row, and the scroll event has to reach the scroll view around it, so
  // this climbs the parents until it meets one.
  while (scroll && scroll.type !== 'RCTScrollView') scroll = scroll.parent
  // The row's own top is the offset that brings it under the mark, so no row height is repeated
  // here.
  const { top } = StyleSheet.flatten(row?.props.style)
  // Just a scroll is sent, without an end of drag or momentum.
  if (scroll) await fireEvent.scroll(scroll, { nativeEvent: { contentOffset: { y: top } } })
}

const show = (picker: ReactElement) => render(<OverlayHost>{picker}</OverlayHost>)
const open = () => fireEvent.press(screen.getByText('Open'))
const press = (text: string) => fireEvent.press(screen.getByText(text))

/**
 * The index becomes the id: VLSFO is 0, LSMGO 1 and HSFO 2. The value 9 given to the second column
 * below matches none of them.
 */
const grades = [{ label: 'VLSFO' }, { label: 'LSMGO' }, { label: 'HSFO' }].map(({ label }, id) => ({
  label,
  id,
}))

test('the row under the mark counts, also while the wheel still turns', async () => {
  const onOk = jest.fn()
  await show(
    <Picker data={[grades, grades]} daValKey="id" value={[1, 9]} onOk={onOk}>
      <FormRow text="Open" />
    </Picker>,
  )
  await open()
  await turn(0, 'HSFO')
  await press('Cancel')
  expect(onOk).not.toHaveBeenCalled()
  // The wheels open anew after Cancel, and both columns are turned before OK: VLSFO gives 0 and
  // HSFO gives 2.
  await open()
  await turn(0, 'VLSFO')
  await turn(1, 'HSFO')
  await press('OK')
  expect(onOk).toHaveBeenCalledWith([0, 2])
})

test('nothing is chosen from a column without rows', async () => {
  const onOk = jest.fn()
  await show(
    <Picker data={[]} onOk={onOk}>
      <FormRow text="Open" />
    </Picker>,
  )
  await open()
  await press('OK')
  expect(onOk).not.toHaveBeenCalled()
})

/**
 * A date and time without an offset is read as local time, so the expectations hold in whatever
 * time zone the tests run.
 */
const at = (text: string) => new Date(text)

// Each case holds a name, the settings, the start, the turns as wheel and row text, and the
// expected date. In the third, turning the year to 2025 would give 5 March 2025, before the
// minimum, so the minimum itself comes out. In the last, PM and 3 make 15 o'clock while the
// minutes stay at 10.
test.each<[string, Partial<DatePickerProps>, string, [number, string][], string]>([
  ['a short month takes its last day', {}, '2025-01-31T09:00', [[1, 'Feb']], '2025-02-28T09:00'],
  [
    'a short month on the way keeps the 31st',
    {},
    '2025-01-31T09:00',
    [
      [1, 'Feb'],
      [1, 'Mar'],
    ],
    '2025-03-31T09:00',
  ],
  [
    'no wheel leaves the limits',
    { minDate: at('2025-08-20T14:35') },
    '2026-03-05T09:00',
    [[2, '2025']],
    '2025-08-20T14:35',
  ],
  [
    'a day, and a time in halves of twelve hours',
    { mode: 'datetime', use12Hours: true, minDate: at('2035-12-30T00:10') },
    '2025-01-01T00:10',
    [
      [0, '1 Jan 2036'],
      [3, 'PM'],
      [1, '3'],
    ],
    '2036-01-01T15:10',
  ],
])('dates: %s', async (_, settings, start, turns, expected) => {
  const onOk = jest.fn()
  await show(
    <DatePicker {...settings} defDate={at(start)} onOk={onOk}>
      <FormRow text="Open" />
    </DatePicker>,
  )
  await open()
  // The turns run one after another, since a later one starts from the date that the earlier one
  // left.
  for (const [wheel, label] of turns) await turn(wheel, label)
  await press('OK')
  expect(onOk).toHaveBeenCalledWith(at(expected))
})
