import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { UserStore } from '@/account'
import { BottomButton } from '@/components/buttons/BottomButton'
import { TextBox } from '@/components/inputs/TextBox'
import { send as call } from '@/core/api/calls'
import { NavigationService } from '@/core/navigation/NavigationService'
import { noteBackPress } from '@/core/navigation/wayBack'
import * as calls from '@/core/request/serverApi'
import { paths } from '@/core/settings/ApiEndpoints'
import { useWritten } from '@/core/user/useWritten'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { sendWritten } from './sent'

class Note {
  text = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setText(text: string) {
    this.text = text
  }
}

const post = jest.spyOn(calls, 'serverApi')

const Form = observer(function Form() {
  const note = useWritten(() => new Note())
  // The call itself says nothing of sessions.
  const write = () =>
    call(
      paths.sendTimeline,
      { content: note.text, attachments: [] },
      { parameters: { id: '1', roleType: '0' } },
    )
  const send = () => sendWritten(write, { answers: 'nothing' })
  return (
    <>
      <TextBox accessibilityLabel="Note" value={note.text} onChangeText={note.setText} />
      <BottomButton title="Send" onPress={send} />
    </>
  )
})

/** By the arrow. */
const leave = () =>
  act(async () => {
    noteBackPress()
    NavigationService.goBack()
  })
const written = () => screen.getByLabelText('Note').props.value
const texts = () =>
  post.mock.calls.flatMap(([to, body]) =>
    to === paths.sendTimeline ? (body as { content: string }).content : [],
  )

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  post.mockClear()
  await UserStore.logout()
  await signInAs('buyer')
  await renderScreens({ Home: undefined, Form, login: undefined })
  await open('Form')
  await type('Note', 'My price is 500')
  makeTrouble(paths.sendTimeline, { status: 401, times: 1 })
  await press('Send')
  await waitFor(() => expect(route()).toBe('login'))
})

test('a form stays over an expired session, whatever its call says, and goes out after the sign-in', async () => {
  await act(() => signInAs('buyer'))
  await leave()
  await waitFor(() => expect(texts()).toEqual(['My price is 500', 'My price is 500']))
  expect([route(), written()]).toEqual(['Form', 'My price is 500'])
})

test('who signs in there instead neither reads nor sends what another has written', async () => {
  await act(() => signInAs('supplier'))
  await leave()
  await waitFor(() => expect(route()).toBe('Home'))
  await open('Form')
  expect([written(), texts()]).toEqual(['', ['My price is 500']])
})

test.each([
  ['supplier', ''],
  ['buyer', 'My price is 500'],
] as const)(
  'whoever leaves the sign-in leaves the form too: then the %s finds "%s"',
  async (account, found) => {
    await leave()
    await waitFor(() => expect(route()).toBe('Home'))
    await act(() => signInAs(account))
    await open('Form')
    expect([written(), texts()]).toEqual([found, ['My price is 500']])
  },
)
