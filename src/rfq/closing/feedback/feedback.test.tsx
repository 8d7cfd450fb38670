/*
 * Tests the panel and the list entry on the screen, against the app's test services. The first
 * test fails a call on purpose and then lets it through; the second counts the requests that two
 * entries cause.
 */
import { services } from '@services/app'
import { feedback } from '@services/feedback'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Toast } from '@/core/feedback/Toast'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { FeedbackEntry } from './FeedbackEntry'
import { invitations } from './invitations'
import { TargetedFeedbackPanel } from './TargetedFeedbackPanel'

test('a remark waits over a failed call, and the panel goes once it was sent', async () => {
  await render(<TargetedFeedbackPanel bizNo="BU000041" bizType="crewing" />)
  expect(screen.queryByText('Submit')).toBeNull()
  await fireEvent.press(screen.getByText('Dissatisfied'))
  const remark = screen.getByLabelText('Please tell us how we can do better')
  await fireEvent.changeText(remark, 'Too many fields')

  // The call fails first, to show that the panel stays and nothing typed is lost.
  makeTrouble(paths.targetedFeedback, { status: 500 })
  await fireEvent.press(screen.getByText('Submit'))
  // The message tells that the failed call is over; looking at the remark earlier would prove
  // nothing.
  await waitFor(() => expect(Toast.text).not.toBe(''))
  expect(remark.props.value).toBe('Too many fields')

  clearTrouble()
  await fireEvent.press(screen.getByText('Submit'))
  await waitFor(() => expect(screen.queryByText('Submit')).toBeNull())
  expect(feedback[0]).toMatchObject({
    bizNo: 'BU000041',
    feedbackComment: 'Dissatisfied',
    feedbackContent: 'Too many fields',
  })
})

test('the rows of a list ask once how the operator invites to give feedback', async () => {
  // Set before the first render, so that the first request is counted too.
  const request = jest.spyOn(services, 'request')
  // The `key` differs from row to row, so `rerender` takes the first entry away and mounts a new
  // one, whose effect runs again.
  const after = (row: number) => (
    <FeedbackEntry key={row} bizType="crewing" index={row} total={9} screenNum={9} />
  )
  const { rerender } = await render(after(1))
  await waitFor(() => expect(invitations.data).toBeDefined())
  await rerender(after(2))
  const asked = request.mock.calls.filter(([to]) =>
    String(to).startsWith(addressOf(paths.feedbackInvitations)),
  )
  expect(asked).toHaveLength(1)
})
