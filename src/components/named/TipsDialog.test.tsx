/*
 * Checks how dialogs answer presses when drawn by a real overlay host. One test chains a notice
 * onto a choice; the other counts which callback of a notice runs for which tap.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { OverlayHost } from '../overlay/overlays'
import { InfoDialog } from './InfoDialog'
import { ChoiceDialog, TipsDialog } from './TipsDialog'

test('a button may open the next dialog, which stays', async () => {
  await render(<OverlayHost />)
  const answered = jest.fn()
  await act(async () =>
    ChoiceDialog.showDialog({
      message: 'Forward the messages?',
      data: ['IM_forward_all', 'IM_do_not_forward'],
      // Opens the notice from inside the press that answers the choice, so closing the first
      // dialog must not take the second with it.
      callBack: (index) =>
        TipsDialog.showDialog(`Choice ${index}`, undefined, answered, { cancelBtnText: 'No' }),
    }),
  )
  await fireEvent.press(await screen.findByText('Do Not Forward'))
  expect(await screen.findByText('Choice 1')).toBeTruthy()
  // No title was passed, so the default one appears.
  expect(screen.getByText('Tips')).toBeTruthy()
  await fireEvent.press(screen.getByText('OK'))
  // The cancel text takes position 0, which moves OK to 1.
  expect(answered).toHaveBeenCalledWith(1)
})

test('the button of a notice does its own work, and a tap anywhere else closes it', async () => {
  const [okDialog, closeDialog] = [jest.fn(), jest.fn()]
  await render(
    <OverlayHost>
      <InfoDialog
        show
        message="Under review"
        btnText="See the profile"
        okDialog={okDialog}
        closeDialog={closeDialog}
      />
    </OverlayHost>,
  )
  await fireEvent.press(await screen.findByText('See the profile'))
  expect([okDialog, closeDialog].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
  // The message is no control, so a tap on it counts as a tap elsewhere.
  await fireEvent.press(screen.getByText('Under review'))
  expect([okDialog, closeDialog].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
})
