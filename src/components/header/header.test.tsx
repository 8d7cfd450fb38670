import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { AppDimens } from '../look/AppDimens'
import { HeaderBar, type HeaderBarProps } from './HeaderBar'
import { SearchBar } from './SearchBar'

const SIDE = AppDimens.padding

test.each<[string, HeaderBarProps, { left: number; right: number }]>([
  ['centred, as far in as the wider side', {}, { left: 90, right: 90 }],
  ['not centred', { alignCenter: false }, { left: 44, right: 90 }],
  ['without its right part', { alignCenter: false, hideRight: true }, { left: 44, right: 20 }],
  ['without its left part', { alignCenter: false, hideLeft: true }, { left: 20, right: 90 }],
  ['with neither', { hideLeft: true, hideRight: true }, { left: SIDE, right: SIDE }],
])('a title %s', async (_, props, insets) => {
  await render(<HeaderBar title="Offer" rightText="Withdraw" {...props} />)
  const layOut = async (side: string, width: number) => {
    for (const part of screen.queryAllByTestId(side))
      await fireEvent(part, 'layout', { nativeEvent: { layout: { width } } })
  }
  await layOut('header-left', 44)
  await layOut('header-right', 90)
  expect(StyleSheet.flatten(screen.getByTestId('header-title').props.style)).toMatchObject(insets)
})

test('a search is reported once typing pauses, unless another text has taken its place or was submitted', async () => {
  jest.useFakeTimers()
  const [report, submit] = [jest.fn(), jest.fn()]
  const field = (value: string) => (
    <SearchBar hint="Port" value={value} searchDelay={600} onValueChange={report} onSubmitEditing={submit} />
  )
  await render(field(''))
  const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Port'), text)
  const pause = (time: number) => act(async () => jest.advanceTimersByTime(time))

  await type('Si')
  await pause(500)
  await type('Sin')
  await pause(599)
  expect(report).not.toHaveBeenCalled()
  await pause(1)
  expect(report.mock.calls).toEqual([['Sin']])

  await type('Sin ')
  await fireEvent(screen.getByPlaceholderText('Port'), 'submitEditing', { nativeEvent: { text: 'Sin ' } })
  expect(submit).toHaveBeenCalled()
  await pause(600)
  expect(report).toHaveBeenCalledTimes(1)

  await type('Sing')
  await screen.rerender(field('Rotterdam'))
  await pause(600)
  expect(report).toHaveBeenCalledTimes(1)
  await fireEvent.press(screen.getByLabelText('Clear'))
  expect(report).toHaveBeenLastCalledWith('')
  expect(screen.getByPlaceholderText('Port').props.value).toBe('')
  jest.useRealTimers()
})
