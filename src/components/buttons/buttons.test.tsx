import { fireEvent, render, screen } from '@testing-library/react-native'
import { AlertConfirmStatus } from '@/common/access'
import { analytics } from '@/platform/analytics'
import { images } from '../look/images'
import { ButtonBar } from '../named/ButtonBar'
import { Button } from './Button'
import { ImageButton } from './ImageButton'

test('a press is counted, then acted on; a disabled button does neither', async () => {
  jest.spyOn(console, 'log').mockImplementation()
  const done: string[] = []
  AlertConfirmStatus.setPolicy(true)
  const stop = analytics.collect(({ name }) => done.push(name))
  const send = () => done.push('sent')
  await render(<Button title="Send" buttonName="Send" onPress={send} />)
  await fireEvent.press(screen.getByText('Send'))
  await screen.rerender(<Button title="Send" buttonName="Send" onPress={send} disabled />)
  await fireEvent.press(screen.getByText('Send'))
  stop()
  expect(done).toEqual(['tap_button', 'sent'])
})

test('a bar can disable its active button only', async () => {
  const onPress = jest.fn()
  const titles = ['Clear', 'Confirm']
  await render(
    <ButtonBar titles={titles} activateIndex={1} disable disableActiveButtonOnly onPress={onPress} />,
  )
  for (const title of titles) await fireEvent.press(screen.getByText(title))
  expect(onPress.mock.calls).toEqual([[{ title: 'Clear', index: 0 }]])
})

test('a disabled picture button is dimmed, and still works unless told otherwise', async () => {
  const onPress = jest.fn()
  const button = (disabledTouch?: boolean) => (
    <ImageButton
      icon={images.icon.edit}
      accessibilityLabel="Edit"
      disabled
      disabledTouch={disabledTouch}
      onPress={onPress}
    />
  )
  await render(button())
  await fireEvent.press(screen.getByLabelText('Edit'))
  await screen.rerender(button(false))
  await fireEvent.press(screen.getByLabelText('Edit'))
  expect(onPress).toHaveBeenCalledTimes(1)
})
