/*
 * Checks the overlays from outside, by what is on the screen after a press, a call, a change of
 * route or the end of a session. The back key is replaced by a list of listeners that the tests
 * call themselves. The tests about routes use a small real navigator, so that keys and going back
 * come from the navigation library. The last cases check the choice of a snap point with plain
 * numbers.
 */
import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { useState } from 'react'
import { BackHandler, type HardwareBackPressEvent, Text } from 'react-native'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { forgetUserData } from '@/core/user/userData'
import { OverlayManager } from '../named/OverlayManager'
import { nearestIndex } from './BottomSheet'
import { ask, openDialog } from './Dialog'
import { FirstTimeOverlay } from './FirstTimeOverlay'
import { openChoice } from './openChoice'
import { OverlayHost, overlays } from './overlays'
import { Sheet } from './Sheet'

// The phone asks the newest listener first.
const backListeners: Parameters<typeof BackHandler.addEventListener>[1][] = []
// Stands in before anything is rendered, so each listener added later lands in the list. `remove`
// takes it out again, which lets a test check that none is left over.
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
  backListeners.push(listener)
  return { remove: () => void backListeners.splice(backListeners.indexOf(listener), 1) }
})
/**
 * Asks just the newest listener and does nothing when there is none. What the listener returns is
 * not looked at.
 */
const pressBack = () => act(async () => backListeners.at(-1)?.({} as HardwareBackPressEvent))
/**
 * `getByText` throws when the text is missing or there twice, so a press also checks that exactly
 * one is there.
 */
const press = (text: string) => fireEvent.press(screen.getByText(text))
/**
 * Runs the call within `act`, so its updates are drawn before the test goes on, and passes its
 * result on. The comma in `<Opened,>` keeps the parser from reading it as a JSX tag.
 */
const open = <Opened,>(call: () => Opened) => act(async () => call())

/**
 * A screen that holds its sheet by its own state. It is open from the first render, so opening the
 * screen is enough to show it.
 */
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
  // Closed twice on purpose: `onClose` may be called once only, and the second call must not reach
  // the overlay above.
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
  // The first `hide` took the overlay that ignores the back key, as `ignore` is about that key
  // alone. This one finds nothing but the sheet of the screen, and must leave it.
  await act(OverlayManager.hide)
  expect(screen.getByText('Singapore')).toBeTruthy()
  await pressBack()
  expect(screen.queryByText('Singapore')).toBeNull()
  // With nothing open, the back key belongs to the navigation again.
  expect(backListeners).toEqual([])
})

test('what explains a screen shows until the back key has closed it once', async () => {
  const guide = (
    <OverlayHost>
      <FirstTimeOverlay name="guide">{() => <Text>Begin here</Text>}</FirstTimeOverlay>
    </OverlayHost>
  )
  const first = await render(guide)
  await screen.findByText('Begin here')
  await pressBack()
  expect(screen.queryByText('Begin here')).toBeNull()
  await first.unmount()
  await render(guide)
  // The overlay starts closed and opens only after storage has answered. Without this turn of the
  // event loop the check below would pass before the answer could come.
  await act(async () => new Promise(setImmediate))
  expect(screen.queryByText('Begin here')).toBeNull()
})

/**
 * Draws all routes of the state, not just the top one. Lower screens therefore stay mounted with
 * their sheets, and nothing but the overlays themselves can hide these.
 */
function Screens({ children }: { children: React.ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children })
  return <NavigationContent>{state.routes.map(({ key }) => descriptors[key]?.render())}</NavigationContent>
}
const { Navigator, Screen } = createNavigatorFactory(Screens)()

/**
 * The host lies around the navigator, so its layers are drawn outside the screens and need the key
 * of their route to be covered with it.
 */
const application = (
  <OverlayHost>
    <NavigationContainer ref={(root) => NavigationService.setNavigator(root)}>
      <Navigator>
        <Screen name="Home">{() => null}</Screen>
        <Screen name="Ports" component={PortsScreen} />
        <Screen name="Order">{() => null}</Screen>
      </Navigator>
    </NavigationContainer>
  </OverlayHost>
)

test('what stands above a screen is covered with it, and goes with it', async () => {
  await render(application)
  await open(() => NavigationService.openByName('Ports'))
  const onClose = jest.fn()
  await open(() => overlays.open(<Text>Which fuel?</Text>, { onClose }))
  await open(() => NavigationService.openByName('Order'))
  // Both still exist but are covered, and the query passes over what is hidden. That the fuel
  // question is found again after going back shows that it was never closed.
  expect(screen.queryByText(/Singapore|Which fuel/)).toBeNull()
  // It belongs to the screen that the same press has opened.
  await open(() => overlays.open(<Text>Which berth?</Text>))
  expect(screen.getByText('Which berth?')).toBeTruthy()

  // Going back removes the route of Order, and with it the question about the berth that was
  // opened there.
  await open(NavigationService.goBack)
  expect(screen.queryByText('Which berth?')).toBeNull()
  expect(screen.getByText('Which fuel?')).toBeTruthy()
  // Now the route of Ports goes too, so its question is closed rather than covered, and reports it
  // once.
  await open(NavigationService.popToTop)
  expect(onClose).toHaveBeenCalledTimes(1)
  expect(screen.queryByText(/Singapore|Which fuel/)).toBeNull()
})

test('a sheet within a dialog is covered too', async () => {
  await render(application)
  // The sheet is opened from inside an overlay, not from a screen. It takes the owner of that
  // overlay, so a new route covers both.
  await open(() => overlays.open(<PortsScreen />))
  expect(screen.getByText('Singapore')).toBeTruthy()
  await open(() => NavigationService.openByName('Order'))
  expect(screen.queryByText('Singapore')).toBeNull()
})

test('what was opened for a user goes when the session ends', async () => {
  await render(application)
  await open(() => overlays.open(<Text>Which fuel?</Text>))
  // Ends what was opened by a call. A layer held by a screen is not closed this way.
  await act(forgetUserData)
  expect(screen.queryByText('Which fuel?')).toBeNull()
})

function Broken(): never {
  throw new Error('broken')
}

test('an error inside closes what failed, and says so', async () => {
  // React logs an error even when a boundary catches it, which would fill the output of the test.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await render(
    <OverlayHost>
      <Text>the screen</Text>
    </OverlayHost>,
  )
  await open(() => overlays.open(<Text>below</Text>))
  await open(() => overlays.open(<Broken />))
  expect(screen.getByText('below')).toBeTruthy()
  expect(Toast.current?.message).toBeTruthy()
  // The back key now has to reach the overlay below, as the failed one is no longer open.
  await pressBack()
  expect(screen.getByText('the screen')).toBeTruthy()
})

test('a dialog that a button opens stays open', async () => {
  await render(<OverlayHost />)
  // Opens the second dialog from the button of the first, so one is closing while the other opens.
  // The closing must not take the new one with it.
  const onPress = () => void openDialog({ title: 'Sure?', buttons: [{ text: 'Yes' }] })
  await open(() => openDialog({ title: 'Delete?', buttons: [{ text: 'Delete', onPress }] }))
  await press('Delete')
  expect(screen.queryByText('Delete?')).toBeNull()
  expect(screen.getByText('Sure?')).toBeTruthy()
  await press('Yes')
  expect(screen.toJSON()).toBeNull()
})

test('a question that is open is not asked twice', async () => {
  await render(<OverlayHost />)
  const ask = () => openDialog({ title: 'Sign out?', buttons: [{ text: 'Yes' }] })
  // Both calls come in one go, before anything is drawn. A single Yes then has to leave the screen
  // empty, and afterwards the same question can be asked again.
  await open(() => [ask(), ask()])
  await press('Yes')
  expect(screen.toJSON()).toBeNull()
  await open(ask)
  expect(screen.getByText('Sign out?')).toBeTruthy()
})

test('a question answers yes only to its button: not when it is asked twice, left, or goes with the session', async () => {
  await render(<OverlayHost />)
  const answers: boolean[] = []
  const question = () => void ask({ title: 'Delete?' }).then((answer) => answers.push(answer))
  // Ends a question in the given way and waits for the answers. `splice(0)` empties the list while
  // reading it, so no step sees the answers of an earlier one.
  const meet = async (end: () => unknown, ...expected: boolean[]) => {
    await end()
    await waitFor(() => expect(answers.splice(0)).toEqual(expected))
  }
  await open(question)
  // Asking again while the question is open brings one `false` at once; the press on Confirm then
  // brings the single `true`.
  await meet(() => act(async () => question()), false)
  await meet(() => press('Confirm'), true)
  await open(question)
  await meet(pressBack, false)
  await open(question)
  await meet(() => act(async () => forgetUserData()), false)
})

test('a choice answers the position pressed, and nothing when it is closed', async () => {
  await render(<OverlayHost />)
  // The promise is wrapped in an object because `open` is async: returned bare, it would be
  // awaited, and `act` would wait for a press that comes only later.
  const offer = () => open(() => ({ answer: openChoice({ options: ['Cancel', 'Extend'], cancel: 0 }) }))
  const first = await offer()
  await press('Extend')
  expect(await first.answer).toBe(1)
  const second = await offer()
  await pressBack()
  expect(await second.answer).toBeUndefined()
})

// From 410 the distances are 330, 110 and 90, so position 2 wins. 400 is 100 away from both 300
// and 500, and 460 is 160 away from both 300s; in a tie the earlier position, 1, is taken.
test.each([
  ['the nearest', [80, 300, 500], 410, 2],
  ['the higher one half-way', [80, 300, 500], 400, 1],
  ['the earlier of two equal ones', [80, 300, 300], 460, 1],
])('a released panel goes to %s', (_, snapPoints, position, index) => {
  expect(nearestIndex(snapPoints, position)).toBe(index)
})
