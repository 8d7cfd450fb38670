import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { BackHandler, Text } from 'react-native'
import { nearestIndex } from './BottomSheet'
import { openDialog } from './Dialog'
import { openChoice } from './openChoice'
import { OverlayHost, OverlayManager, overlays } from './overlays'
import { Sheet } from './Sheet'

// The phone asks the newest listener first.
const backListeners: (() => boolean | null | undefined)[] = []
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
  backListeners.push(listener)
  return { remove: () => void backListeners.splice(backListeners.indexOf(listener), 1) }
})
const pressBack = () => act(async () => backListeners.at(-1)?.())
const press = (text: string) => fireEvent.press(screen.getByText(text))
const open = <Opened,>(call: () => Opened) => act(async () => call())

function PortsScreen() {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <Sheet visible={isOpen} title="Ports" onClose={() => setIsOpen(false)}>
      <Text>Singapore</Text>
    </Sheet>
  )
}

test('an overlay closes itself, not the newer one above it', async () => {
  await render(<OverlayHost />)
  const onClose = jest.fn()
  const lower = await open(() => overlays.open(<Text>lower</Text>, { onClose }))
  await open(() => OverlayManager.show(<Text>upper</Text>))
  await act(async () => {
    lower.close()
    lower.close()
  })
  expect(onClose).toHaveBeenCalledTimes(1)
  expect(screen.getByText('upper')).toBeTruthy()
  await act(OverlayManager.hide)
  expect(screen.toJSON()).toBeNull()
  expect(OverlayManager.isShowing()).toBe(false)
})

test('the back key reaches only the top overlay, and a screen decides about its own', async () => {
  await render(
    <OverlayHost>
      <PortsScreen />
    </OverlayHost>,
  )
  await open(() => overlays.open(<Text>stays</Text>, { back: 'ignore' }))
  await pressBack()
  expect(screen.getByText('stays')).toBeTruthy()
  // It never takes what a screen holds.
  await act(OverlayManager.hide)
  await act(OverlayManager.hide)
  expect(screen.getByText('Singapore')).toBeTruthy()
  await pressBack()
  expect(screen.queryByText('Singapore')).toBeNull()
  expect(backListeners).toEqual([])
})

test('a dialog that a button opens stays open', async () => {
  await render(<OverlayHost />)
  const onPress = () => void openDialog({ title: 'Sure?', buttons: [{ text: 'Yes' }] })
  await open(() => openDialog({ title: 'Delete?', buttons: [{ text: 'Delete', onPress }] }))
  await press('Delete')
  expect(screen.queryByText('Delete?')).toBeNull()
  expect(screen.getByText('Sure?')).toBeTruthy()
  await press('Yes')
  expect(screen.toJSON()).toBeNull()
})

test('a choice answers the position pressed, and nothing when it is closed', async () => {
  await render(<OverlayHost />)
  const offer = () => open(() => ({ answer: openChoice({ options: ['Cancel', 'Extend'], cancel: 0 }) }))
  const first = await offer()
  await press('Extend')
  expect(await first.answer).toBe(1)
  const second = await offer()
  await pressBack()
  expect(await second.answer).toBeUndefined()
})

test.each([
  ['the nearest', [80, 300, 500], 410, 2],
  ['the higher one half-way', [80, 300, 500], 400, 1],
  ['the earlier of two equal ones', [80, 300, 300], 460, 1],
])('a released panel goes to %s', (_, snapPoints, position, index) => {
  expect(nearestIndex(snapPoints, position)).toBe(index)
})
