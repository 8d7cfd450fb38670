import { makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { AppState, TextInput } from 'react-native'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { URLRouter } from '@/core/navigation/URLRouter'
import { ErrorCode } from '@/core/request/ErrorCode'
import { sendingNow } from '@/core/request/quietly'
import { sumOf } from '@/core/request/sendKey'
import { paths } from '@/core/settings/ApiEndpoints'
import { keyValueStore } from '@/platform/keyValueStore'
import { updates } from '@/platform/updates'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { open, route, type } from '../../../tests/steps'
import { currentUser } from './currentUser'
import { askForLast, forgetSend, isBeingSent, isUnanswered, thingInFront } from './sends'
import { discardWritten, forgetUserData, hideUserData } from './userData'
import {
  isAnythingUnsent,
  isUnsent,
  type Lasting,
  noteEntered,
  noteSent,
  sendEntered,
  useEntered,
  useNothingLeft,
  useWritten,
} from './useWritten'

class Note {
  text = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setText(text: string) {
    this.text = text
  }
}

const NoteBox = observer(function NoteBox({ note }: { note: Note }) {
  const enter = useEntered()
  const change = (text: string) => {
    enter()
    note.setText(text)
  }
  return <TextInput accessibilityLabel="Note" value={note.text} onChangeText={change} />
})

const request = observable({ isOver: false })

const Form = observer(function Form() {
  const note = useWritten(() => new Note())
  useNothingLeft(request.isOver)
  return <NoteBox note={note} />
})

/** The application closes them, half written or not. */
const closeForms = () => act(async () => NavigationService.closeAllBut(() => false))

const expire = async () => {
  await act(async () => {
    hideUserData()
    currentUser.signOut()
  })
  await closeForms()
}

const written = async (id: string) => {
  await open('Form', { id })
  const { value } = (await screen.findByLabelText('Note')).props
  await closeForms()
  return value
}

afterEach(discardWritten)

test('a form waits over an expired session, for its owner and its own order', async () => {
  await renderScreens({ Home: undefined, Form })
  currentUser.signIn({ userId: 'mara' })
  await open('Form', { id: 'order 1' })
  await type('Note', 'Two pilots')
  await expire()
  expect(await written('order 1')).toBe('')
  currentUser.signIn({ userId: 'mara' })
  expect([await written('order 2'), await written('order 1'), await written('order 1')]).toEqual([
    '',
    'Two pilots',
    '',
  ])

  await open('Form', { id: 'order 1' })
  await type('Note', 'One pilot')
  await expire()
  discardWritten()
  currentUser.signIn({ userId: 'joost' })
  expect(await written('order 1')).toBe('')
})

test('a form that comes back is asked about as it was before', async () => {
  const comeBack = async () => {
    await expire()
    currentUser.signIn({ userId: 'mara' })
    await open('Form')
    return isUnsent(NavigationService.getCurrentRoute()?.key ?? '')
  }
  await renderScreens({ Home: undefined, Form })
  currentUser.signIn({ userId: 'mara' })
  await open('Form')
  expect(await comeBack()).toBe(false)
  await act(async () => noteEntered(NavigationService.getCurrentRoute()?.key))
  expect(await comeBack()).toBe(true)
})

test('what cannot be sent keeps nobody on its screen until it can be sent again', async () => {
  await renderScreens({ Home: undefined, Form })
  await open('Form')
  const { key = '' } = NavigationService.getCurrentRoute() ?? {}
  const turn = async (isOver: boolean) => {
    await act(async () => runInAction(() => Object.assign(request, { isOver })))
    return isUnsent(key)
  }
  noteEntered(key)
  expect([await turn(true), await turn(false)]).toEqual([false, true])
  noteSent(key)
  expect([await turn(true), await turn(false)]).toEqual([false, false])

  // It has arrived, and the next step is its user's again.
  noteEntered(key)
  const lose = async () => {
    await sendingNow()?.admit(1)
    return { errorCode: 500, from: 'nobody' } as const
  }
  await sendEntered(lose)
  expect([await turn(true), await turn(false)]).toEqual([false, false])
  await forgetSend(thingInFront())
})

/** What the user's side has own so far, and for what. */
let own: string[] = []
let wanted = 'Two pilots'

class LongNote implements Lasting {
  note = new Note()
  readonly read = {
    says: () => ({ all: sumOf([wanted, own]), own: own.length ? sumOf(own) : undefined }),
  }

  get written() {
    return { text: this.note.text }
  }

  takeBack({ text }: LongNote['written']) {
    this.note.setText(text)
  }
}

const LongForm = observer(function LongForm() {
  const { note } = useWritten(() => new LongNote())
  useNothingLeft(request.isOver)
  return <NoteBox note={note} />
})

/** Types into a long form, until the phone has it. */
async function writeLong(screens: Parameters<typeof restart>[0]) {
  await renderScreens(screens)
  currentUser.signIn({ userId: 'mara' })
  await open('Form', { id: 'order 1' })
  await type('Note', 'Two pilots')
  await waitFor(async () => expect(await keyValueStore.get('HalfWritten')).toMatch('Two pilots'))
}

test.each<[string, () => void, string]>([
  ['waits over the end of the application', () => {}, 'Two pilots'],
  ['is gone when it was sent or given up', () => noteSent(), ''],
  ['is gone when its owner signs out', forgetUserData, ''],
])('what takes long to write %s', async (_, happens, left) => {
  const screens = { Home: undefined, Form: LongForm }
  await writeLong(screens)
  await act(async () => happens())
  await restart(screens)
  currentUser.signIn({ userId: 'joost' })
  const byAnother = await written('order 1')
  currentUser.signIn({ userId: 'mara' })
  expect([byAnother, await written('order 2')]).toEqual(['', ''])
  // An update that is ready does not restart the application over it.
  expect(isAnythingUnsent()).toBe(Boolean(left))
  // The session may have run out meanwhile.
  currentUser.signOut()
  await open('Form', { id: 'order 1' })
  await act(async () => currentUser.signIn({ userId: 'mara' }))
  expect((await screen.findByLabelText('Note')).props.value).toBe(left)
})

test.each([
  ['stays where it was refused', [], 'Two pilots'],
  ['gives way to a newer one', ['40'], ''],
])('what was typed for an offer %s meanwhile', async (_, now, left) => {
  const screens = { Home: undefined, Form: LongForm }
  own = ['38.50']
  await writeLong(screens)
  own = now
  await restart(screens)
  expect(await written('order 1')).toBe(left)
  expect(Toast.current?.message).toMatch(/has changed meanwhile/)
  own = []
})

test('what was typed just before its screen closed comes back', async () => {
  await renderScreens({ Home: undefined, Form: LongForm })
  currentUser.signIn({ userId: 'mara' })
  await open('Form', { id: 'order 1' })
  await type('Note', 'Two pilots')
  await closeForms()
  expect(await written('order 1')).toBe('Two pilots')
})

test.each([false, true])(
  'what was typed for something else comes back, and its user hears of that once (nothing left to send: %s)',
  async (isOver) => {
    const screens = { Home: undefined, Form: LongForm }
    await writeLong(screens)
    wanted = 'Four pilots'
    Object.assign(request, { isOver })
    for (const told of [/has changed meanwhile/, /^$/]) {
      await restart(screens)
      Toast.clear()
      expect(await written('order 1')).toBe('Two pilots')
      expect(Toast.current?.message ?? '').toMatch(told)
    }
    wanted = 'Two pilots'
    Object.assign(request, { isOver: false })
  },
)

test.each([
  ['comes back with the question', undefined, undefined, 'Two pilots'],
  ['is gone once it has turned out to have arrived', true, undefined, ''],
  ['comes back even then, where it was changed since', true, 'Three pilots', 'Three pilots'],
])('what was sent without an answer %s', async (_, hasArrived, change, left) => {
  const screens = { Home: undefined, Form: LongForm }
  await writeLong(screens)
  const lose = async () => {
    await sendingNow()?.admit(1)
    return { errorCode: 500, from: 'nobody' } as const
  }
  await act(async () => void (await sendEntered(lose)))
  const thing = thingInFront()
  if (change) await type('Note', change)
  await restart(screens)
  makeTrouble(paths.whatBecameOf, { status: 404, times: 1 })
  if (hasArrived) await askForLast({ thing, find: async () => true })
  expect([isUnanswered(thing), await written('order 1')]).toEqual([!hasArrived, left])
  await forgetSend(thing)
})

test('what is half written stays when another of its kind arrives', async () => {
  const screens = { Home: undefined, Form: LongForm }
  await writeLong(screens)
  await restart(screens)
  await open('Form', { id: 'order 2' })
  const arrive = async () => {
    await sendingNow()?.admit(1)
    return { errorCode: 0 } as const
  }
  await act(async () => void (await sendEntered(arrive)))
  await restart(screens)
  expect(await written('order 1')).toBe('Two pilots')
})

test('what the next version may read in another way is gone, and its user hears of it', async () => {
  const screens = { Home: undefined, Form: LongForm }
  await writeLong(screens)
  await restart(screens)
  const running = jest.spyOn(updates, 'runningPackage').mockReturnValue({ label: 'v8' })
  expect(isAnythingUnsent()).toBe(false)
  expect(await written('order 1')).toBe('')
  expect(Toast.current?.message).toMatch(/cannot be continued/)
  running.mockRestore()
})

test('what waits for a new sign-in to be sent outlives the application, for its owner alone', async () => {
  const screens = { Home: undefined, Form: LongForm }
  await writeLong(screens)
  const expire = async () => {
    await sendingNow()?.admit(1)
    await act(async () => currentUser.signOut())
    return { errorCode: ErrorCode.LOGIN_EXPIRED }
  }
  let leave = (_: boolean) => {}
  const signIn = () => new Promise<boolean>((resolve) => (leave = resolve))
  const sending = sendEntered(expire, undefined, { signIn })
  await waitFor(() => expect(currentUser.isLogin).toBe(false))
  await restart(screens)
  currentUser.signIn({ userId: 'joost' })
  const byAnother = await written('order 1')
  currentUser.signIn({ userId: 'mara' })
  expect([byAnother, await written('order 1')]).toEqual(['', 'Two pilots'])
  leave(false)
  await sending
})

test.each([
  ['both come back', false, ['Three pilots', 'Two pilots']],
  ['neither outlives the session of its owner', true, ['', '']],
])('a second form above a half-written one begins anew, and %s', async (_, signsOut, left) => {
  const screens = { Home: undefined, Form: LongForm }
  const openAbove = async () => {
    await act(async () => NavigationService.openAbove(['Form', { id: 'order 1' }] as never))
    return screen.getByLabelText('Note').props.value
  }
  await writeLong(screens)
  expect(await openAbove()).toBe('')
  await type('Note', 'Three pilots')
  if (signsOut) {
    await act(async () => forgetUserData())
    await act(async () => currentUser.signOut())
    await closeForms()
    expect(await keyValueStore.get('HalfWritten')).not.toMatch('pilots')
    currentUser.signIn({ userId: 'mara' })
  }
  await restart(screens)
  expect([await openAbove(), await openAbove()]).toEqual(left)
})

test.each([
  ['stays away once it has arrived', { errorCode: 0 }, ''],
  ['comes back without an answer', { errorCode: 500, from: 'nobody' } as const, 'Two pilots'],
])('what is still being sent when its form opens again %s', async (_, answer, left) => {
  await writeLong({ Home: undefined, Form: LongForm })
  const thing = thingInFront()
  let end = () => {}
  const sending = sendEntered(async () => {
    await sendingNow()?.admit(1)
    await new Promise<void>((resolve) => (end = resolve))
    return answer
  })
  await waitFor(() => expect(isBeingSent(thing)).toBe(true))
  await closeForms()
  await open('Form', { id: 'order 1' })
  expect(screen.getByLabelText('Note').props.value).toBe('')
  await act(async () => {
    end()
    await sending
  })
  expect(screen.getByLabelText('Note').props.value).toBe(left)
  await forgetSend(thing)
})

test('of what cannot be taken back whole, nothing stands in the form', async () => {
  const screens = { Home: undefined, Form: LongForm }
  await writeLong(screens)
  await restart(screens)
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {})
  jest.spyOn(LongNote.prototype, 'takeBack').mockImplementationOnce(function (this: LongNote) {
    this.note.setText('Two')
    throw new Error('no pilots')
  })
  await open('Form', { id: 'order 1' })
  expect([route(), (await screen.findByLabelText('Note')).props.value]).toEqual(['Form', ''])
})

test.each(['PagePop', 'PagePopToTop'])('a link to %s closes no form without a question', async (name) => {
  await renderScreens({ Home: undefined, Form })
  await open('Form')
  await act(async () => noteEntered(NavigationService.getCurrentRoute()?.key))
  await act(async () => URLRouter.followFromOutside(`rozuve://appredirect/${name}`))
  expect(route()).toBe('Form')
})

test('what takes long to write is written down in a pause, and not between two letters', async () => {
  jest.useFakeTimers({ advanceTimers: true })
  const listen = jest.spyOn(AppState, 'addEventListener')
  await renderScreens({ Home: undefined, Form: LongForm })
  currentUser.signIn({ userId: 'mara' })
  await open('Form', { id: 'order 1' })
  const writtenDown = jest.spyOn(LongNote.prototype, 'written', 'get')
  const pause = (time: number) => act(() => jest.advanceTimersByTime(time))
  for (const _ of 'Two pilots') {
    act(() => noteEntered(NavigationService.getCurrentRoute()?.key))
    pause(300)
  }
  expect(writtenDown).not.toHaveBeenCalled()
  pause(1000)
  expect(writtenDown).toHaveBeenCalled()

  // Out of sight, the application may end before the pause comes.
  writtenDown.mockClear()
  await type('Note', 'Two pilots')
  listen.mock.lastCall?.[1]('background')
  expect(writtenDown).toHaveBeenCalled()
  jest.useRealTimers()
})
