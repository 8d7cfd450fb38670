/*
 * Takes the feedback pages through reading, answering and a lost connection, and checks that users
 * see only their own. Most steps go through the rendered screens; the lost answer is tested on the
 * store directly, where the draft and the replies can be compared. Records and user are reset
 * before each test, and the screens rendered anew.
 */
import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { launchImageLibraryAsync } from 'expo-image-picker'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { media } from '@/platform/media'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import { MyBusinessRouters } from '../routes'
import { samples } from '../routes.samples'
import { FurtherFeedback } from './FurtherFeedback'

jest.mock('expo-image-picker')

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({ Home: undefined, ...(MyBusinessRouters as Record<string, ComponentType<never>>) })
})

async function pickPicture() {
  const asset = { uri: 'file:///deck.jpg', fileName: 'deck.jpg', mimeType: 'image/jpeg' }
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] } as never)
  jest.spyOn(media, 'toJpeg').mockImplementation(async () => {
    const file = new File(Paths.cache, 'small.jpg')
    file.write('a photo')
    return { uri: file.uri, width: 0, height: 0 }
  })
  await press('Upload Pictures')
  await press('Choose from Library')
  await screen.findByRole('button', { name: 'Delete Upload Pictures 1' })
  await waitFor(() => expect(screen.queryByText(/^\d+%$/)).toBeNull())
}

test('the user reads the answer to a feedback, and adds to it', async () => {
  await signInAs('buyer')
  await open('FeedbackListScreen')
  await screen.findByText('Answered')
  await press(/sort quotations/)
  await screen.findByText(/^Thank you\. The next version/)
  expect(screen.getAllByRole('button', { name: 'Pictures 1' })).toHaveLength(1)
  await press('Send Further Feedback')
  await type('Please tell us how we can do better', 'By delivery time too')
  await pickPicture()
  await press('Submit')
  await screen.findByText('By delivery time too')
  // Pictures are numbered within their own entry, so a second button of this name shows that the
  // new reply came with its picture.
  expect(screen.getAllByRole('button', { name: 'Pictures 1' })).toHaveLength(2)
  // The button goes away with the sheet, which closes only after a successful send.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull())
  await act(async () => NavigationService.goBack())
  await screen.findByText('Answered')
})

test('what was added shows whether it has arrived, where its answer got lost', async () => {
  await signInAs('both')
  const further = new FurtherFeedback(samples.FeedbackDetailScreen.feedbackId)
  await further.load()
  const { length = 0 } = further.feedback.data?.replies ?? []
  further.setContent('By port too')
  // The message reaches the server but its answer is lost, once. Asking what became of it fails
  // with 404, so the first send cannot confirm the arrival.
  makeTrouble(paths.addToFeedback, { lost: true, times: 1 })
  makeTrouble(shared.whatBecameOf, { status: 404 })
  await further.send()
  // An unconfirmed send has to keep the draft.
  expect(further.content).not.toBe('')
  await further.send()
  clearTrouble()
  expect(further.content).toBe('')
  // Two sends have left exactly one more reply, so the second did not add the message again.
  expect(further.feedback.data?.replies).toHaveLength(length + 1)
})

test('nobody reads what another user has written', async () => {
  await signInAs('supplier')
  await open('FeedbackListScreen')
  await screen.findByText('You have not sent any feedback yet')
  // Opening the page by the id of another user's feedback must show no record either, not just
  // leave it out of the list.
  await open('FeedbackDetailScreen', samples.FeedbackDetailScreen)
  await screen.findByText('There is no such record')
})
