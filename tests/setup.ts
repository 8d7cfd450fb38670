import { clearTrouble } from '@services/trouble'
import axios from 'axios'
import 'react-native-gesture-handler/jestSetup'
import { inProcess } from './inProcess'

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
)
jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'))
// Animations are at their end at once.
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('@gorhom/bottom-sheet', () => require('@gorhom/bottom-sheet/mock'))

axios.defaults.adapter = inProcess

afterEach(clearTrouble)
