import '../../../tests/measuredLists'
import { fleet } from '@services/chartering/fleet'
import { resetRecords } from '@services/records/lists'
import { portAt } from '@services/records/ports'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { dateToSend } from '@/common/dates'
import * as ports from '@/components/select/PortPickerModal'
import { fillPort } from '@/core/api/ports'
import { setLanguage } from '@/core/language/language'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { MyBusinessRouters } from '../routes'
import { OpenPositionStore } from './OpenPositionStore'
import { type OpenPosition, PositionApi } from './PositionApi'

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await signInAs('buyer')
  await renderScreens({ Home: undefined, ...(MyBusinessRouters as Record<string, ComponentType<never>>) })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await act(async () => setLanguage('en'))
})

const firstShip = () =>
  fleet.find(({ owner }) => owner.companyId === UserStore.userInformation.companyId) as (typeof fleet)[number]

test('a company changes where a ship is free and hides it, in any language, and the list shows both', async () => {
  const ship = firstShip()
  Object.assign(ship, { isOnMarket: true, openDate: Date.UTC(2036, 2, 5, 10, 30) })
  const sent = jest.spyOn(PositionApi, 'updateOpenPosition')
  jest.spyOn(ports, 'openPortPicker').mockResolvedValue(fillPort(portAt('NLRTM')))
  await act(async () => setLanguage('zh'))
  await open('OpenPositionListScreen')
  await fireEvent.press((await screen.findAllByRole('button', { name: '编辑' }))[0] as never)
  await press(/^空船港/)
  await press('保存')
  await waitFor(() => expect(route()).toBe('OpenPositionListScreen'))
  expect(sent.mock.lastCall?.[0]).toMatchObject({ openDate: '05 Mar 2036', openPortId: portAt('NLRTM').id })
  await screen.findByText('鹿特丹')

  await fireEvent.press((await screen.findAllByRole('button', { name: '隐藏' }))[0] as never)
  await waitFor(() => expect(ship.isOnMarket).toBe(false))
  expect(ship).toMatchObject({ openPort: portAt('NLRTM'), openDate: Date.UTC(2036, 2, 5, 10, 30) })
  expect(sent.mock.lastCall?.[0]).toMatchObject({ status: '1', isSearchable: '0' })
})

test.each<[Partial<OpenPosition>, object]>([
  [
    { status: 'Open', isSearchable: 0 },
    { status: '1', isSearchable: '0' },
  ],
  [
    { status: '1', isSearchable: '1' },
    { status: '1', isSearchable: '1' },
  ],
  [{ status: 1 }, { status: '1' }],
  [{ status: 'Lost' }, { status: '0', isSearchable: '1' }],
  [{ openPort: 'Valletta' }, { openPort: 'Valletta', openPortId: undefined }],
  [{ openDate: undefined }, { openDate: dateToSend(Date.now()) }],
  // Midnight in Singapore, which is a day earlier on phones in the west.
  [{ openDate: Date.UTC(2036, 2, 4, 16) }, { openDate: '05 Mar 2036' }],
])('an edit of %j begins with %j', async (written, form) => {
  const position = { id: '7', nameOfShip: 'Northern Light', ...written }
  jest.spyOn(PositionApi, 'getOpenPositionList').mockResolvedValue({ errorCode: 0, data: [position] })
  const store = new OpenPositionStore('7')
  await store.record.load()
  expect(store.position).toMatchObject(form)
})
