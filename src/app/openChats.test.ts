import {
  CommonActions,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
} from '@react-navigation/native'
import { createGetStateForAction, type StateFunction } from '@/core/navigation/router'
import { routeIds } from './routes'

const router = StackRouter({})
const next = createGetStateForAction(router.getStateForAction as StateFunction)
const options = { routeNames: ['Home', 'ChatScreen'], routeParamList: {}, routeGetIdList: routeIds }

test('a chat that is open gets its new parameters, another one a screen of its own', () => {
  let state = router.getInitialState(options) as StackNavigationState<ParamListBase>
  const open = (conversationId: string, title: string) => {
    state = next(
      state,
      CommonActions.navigate('ChatScreen', { conversationId, title }),
      options,
    ) as typeof state
    return state.routes.map(({ params }) => Object.values(params ?? {}).join(' '))
  }
  expect(open('teo', 'first')).toEqual(['', 'teo first'])
  expect(open('teo', 'again')).toEqual(['', 'teo again'])
  expect(open('joost', 'other')).toEqual(['', 'teo again', 'joost other'])
})
