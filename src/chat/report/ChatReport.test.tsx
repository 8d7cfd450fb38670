import { reports } from '@services/chat/broker'
import { clearTrouble, makeTrouble, type Trouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { media } from '@/platform/media'
import { signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { myChatId } from '../chatAccount'
import { paths } from '../endpoints'
import ChatReportScreen from './ChatReportScreen'

beforeAll(startSignOn)
beforeEach(async () => {
  reports.length = 0
  await renderScreens({ Home: undefined, ChatReportScreen, SendingEnquirySuccessScreen, login: undefined })
  await signInAs('buyer')
  await signInToChat('buyer')
})

async function write() {
  const proof = new File(Paths.cache, 'proof.pdf')
  proof.write('proof')
  const picked = { uri: proof.uri, name: 'proof.pdf', type: 'application/pdf', size: 5 }
  jest.spyOn(media, 'chooseDocuments').mockResolvedValue([picked])
  await open('ChatReportScreen', { accusedAccount: 'im7', isGroup: false })
  await type('Report Content', 'Asks for money before the contract.')
  makeTrouble('oss/image', { delay: 500, times: 1 })
  await press('Upload')
  await press('Files')
  await screen.findByText('proof.pdf')
  await press('Submit Report')
  await waitFor(() => expect(Toast.text).toMatch(/wait/i))
  expect(reports).toEqual([])
  await screen.findByText(/Uploaded/)
}

test.each<[string, Trouble, () => Promise<unknown>]>([
  [
    'the session has ended',
    { status: 401, times: 1 },
    async () => {
      await waitFor(() => expect(route()).toBe('login'))
      await act(() => signInAs('buyer'))
      await act(async () => NavigationService.goBack())
    },
  ],
  [
    'its answer gets lost',
    { lost: true },
    async () => {
      await waitFor(() => expect(Toast.text).toMatch(/may have arrived/))
      clearTrouble()
      await press('Submit Report')
    },
  ],
])('a report goes out once and whole, also where %s', async (_, trouble, goOn) => {
  const accuserImUser = myChatId()
  await write()
  makeTrouble(paths.report, trouble)
  await press('Submit Report')
  await goOn()
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(reports.map(({ report }) => report)).toEqual([
    {
      docs: [{ fileName: 'proof.pdf', docUrl: expect.any(String), fileType: 'PDF', description: '' }],
      reportContent: 'Asks for money before the contract.',
      groupChat: false,
      accusedAccount: 'im7',
      accuserImUser,
    },
  ])
})
