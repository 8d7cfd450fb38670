import { act, screen } from '@testing-library/react-native'
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { TextInput } from 'react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { URLRouter } from '@/core/navigation/URLRouter'
import { sendingNow } from '@/core/request/quietly'
import { renderScreens } from '../../../tests/renderScreens'
import { open, route, type } from '../../../tests/steps'
import { currentUser } from './currentUser'
import { discardWritten, hideUserData } from './userData'
import { isUnsent, noteEntered, noteSent, sendEntered, useNothingLeft, useWritten } from './useWritten'

class Note {
  text = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setText(text: string) {
    this.text = text
  }
}

const request = observable({ isOver: false })

const Form = observer(function Form() {
  const note = useWritten(() => new Note())
  useNothingLeft(request.isOver)
  return <TextInput accessibilityLabel="Note" value={note.text} onChangeText={note.setText} />
})

const written = async (id: string) => {
  await open('Form', { id })
  const { value } = (await screen.findByLabelText('Note')).props
  await act(async () => NavigationService.popToTop())
  return value
}

test('a form waits over an expired session, for its owner and its own order', async () => {
  await renderScreens({ Home: undefined, Form })
  currentUser.signIn({ userId: 'mara' })
  const expire = () =>
    act(async () => {
      hideUserData()
      currentUser.signOut()
      NavigationService.popToTop()
    })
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
    await act(async () => {
      hideUserData()
      currentUser.signOut()
      NavigationService.popToTop()
    })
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
})

test.each(['PagePop', 'PagePopToTop'])('a link to %s closes no form without a question', async (name) => {
  await renderScreens({ Home: undefined, Form })
  await open('Form')
  await act(async () => noteEntered(NavigationService.getCurrentRoute()?.key))
  await act(async () => URLRouter.followFromOutside(`rozuve://appredirect/${name}`))
  expect(route()).toBe('Form')
})
