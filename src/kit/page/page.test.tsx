import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onReturn, useRefresh } from './useRefresh'

test('while one action runs, the bar takes no other', async () => {
  let end = () => {}
  const accept = jest.fn(
    () =>
      new Promise<void>((done) => {
        end = done
      }),
  )
  const decline = jest.fn()
  await render(
    <ActionBar
      actions={[
        { title: 'Decline', onPress: decline },
        { title: 'Accept', onPress: accept },
      ]}
    />,
  )
  for (const title of ['Accept', 'Accept', 'Decline']) await fireEvent.press(screen.getByText(title))
  expect([accept.mock.calls.length, decline.mock.calls.length]).toEqual([1, 0])
  await act(async () => end())
  await fireEvent.press(screen.getByText('Decline'))
  expect(decline).toHaveBeenCalledTimes(1)
})

const listeners: Record<string, () => void> = {}
const navigation = {
  addListener(event: string, listener: () => void) {
    listeners[event] = listener
    return () => delete listeners[event]
  },
} as unknown as ScreenNavigation

const load = jest.fn()

function Page({ id }: { id: string }) {
  useRefresh(() => load(id), onReturn(navigation))
  return null
}

test('a screen loads again when the user comes back to it, not when it is first shown', async () => {
  await render(<Page id="1" />)
  listeners.focus?.()
  expect(load).not.toHaveBeenCalled()
  await screen.rerender(<Page id="2" />)
  listeners.blur?.()
  listeners.focus?.()
  expect(load.mock.calls).toEqual([['2']])
  await screen.unmount()
  expect(listeners).toEqual({})
})
