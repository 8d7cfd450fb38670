import { refused } from '@services/contract'
import { clearTrouble } from '@services/trouble'
import { configure } from '@testing-library/react-native'
import axios from 'axios'
import 'react-native-gesture-handler/jestSetup'
import '@/i18n/tables/en/later'
import { noneIsLost } from './carriedOn'
import { inProcess } from './inProcess'

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
)
// No push service reaches a test.
jest.mock('@/platform/push', () => ({
  push: {
    isGranted: async () => false,
    register: async () => undefined,
    onReceived: () => () => {},
    onOpened: () => () => {},
    clear: async () => {},
  },
}))
jest.mock('@/components/page/Loaded', () =>
  require('./frozenLoaded').frozenLoaded(jest.requireActual('@/components/page/Loaded')),
)
jest.mock('@/core/request/quietly', () =>
  require('./carriedOn').watchOrigin(jest.requireActual('@/core/request/quietly')),
)
jest.mock('@/core/request/serverApi', () =>
  require('./carriedOn').watchRequests(jest.requireActual('@/core/request/serverApi')),
)
jest.mock('@/components/lists/Pages', () =>
  require('./carriedOn').watchPages(jest.requireActual('@/components/lists/Pages')),
)
// A test loads the screens that it opens.
jest.mock('@/core/navigation/fetchAhead', () => ({ useFetchAhead() {} }))
jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'))
// Animations are at their end at once.
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'))
// The stand-in above asks the real one for a few names that nothing here uses, and that takes long.
jest.mock('react-native-reanimated/src/index', () => ({}))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

jest.mock('@testing-library/react-native/dist/helpers/format-element', () => ({
  ...jest.requireActual('@testing-library/react-native/dist/helpers/format-element'),
  formatJson: require('./screenTexts').screenTexts,
}))

axios.defaults.adapter = inProcess

// A busy machine may need more than the usual second.
configure({ asyncUtilTimeout: 30_000 })

/** The application's timers must not keep a finished test run alive. */
const loosely =
  <Call extends unknown[]>(start: (...call: Call) => unknown) =>
  (...call: Call) => {
    const timer = start(...call) as { unref?: () => void }
    timer.unref?.()
    return timer
  }
Object.assign(global, { setInterval: loosely(setInterval), setTimeout: loosely(setTimeout) })

afterEach(clearTrouble)
afterEach(noneIsLost)

/** A message stays for seconds: the next test would take it for its own. */
afterEach(() => (require('@/core/feedback/Toast') as typeof import('@/core/feedback/Toast')).Toast.clear())

/** Whatever the screen made of it: no real server would have understood these calls. */
afterEach(() => {
  const calls = [...refused]
  refused.clear()
  expect(calls).toEqual([])
})
