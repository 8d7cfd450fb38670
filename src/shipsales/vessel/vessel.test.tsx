import '../../../tests/measuredLists'
import { dealsOf } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import { type Posted, shipOf } from '@services/shipsales/market/records'
import { act, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { FileUtils } from '@/common/files/FileUtils'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import * as clipboard from '@/platform/clipboard'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { pictureGroups } from '../market/pictureGroups'
import SNPSellDetailScreen from '../own/SNPSellDetailScreen'
import type { VesselPhoto } from '../records'
import { SNPApi } from '../SNPApi'
import AllPicturesScreen from './AllPicturesScreen'
import { groupsOf } from './particularRows'
import VesselPage from './VesselPage'
import '../routes'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(async () => {
  startSignOn()
  await loadDeviceId()
})
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
})

const show = () =>
  renderScreens({
    Home: undefined,
    login: undefined,
    EditVesselSaleForm: undefined,
    SNPSellDetailScreen: SNPSellDetailScreen as ComponentType<never>,
    SNPVessselDetailScreenNew: VesselPage,
    AllPictures: AllPicturesScreen as ComponentType<never>,
  })

const postingOf = (imo: string) => {
  const posting = dealsOf<Posted>('shipsales.posting').find(({ details }) => details.imo === imo)
  if (!posting) throw new Error(`No posting of ${imo}`)
  return posting
}

test.each([
  ['3012468', 'SP_vessel_dimension, SP_cargo_capacity, SP_machinery_information'],
  ['3023936', 'SP_vessel_dimension, SP_cargo_capacity, SP_machinery_information, SP_Cargo_Tanks'],
  [
    '3025415',
    'SP_vessel_dimension, SP_cargo_capacity, SP_machinery_information, SP_Cargo_Tank_Capacities, SP_Cargo_Handling, SP_Reliquefaction_Plant',
  ],
  ['3033187', ''],
])('vessel %s is described as her type asks for', async (imo, titles) => {
  const { data } = await SNPApi.getVesselDetail(postingOf(imo).id)
  const groups = data ? groupsOf(data) : []
  expect(groups.map(({ title }) => title).join(', ')).toBe(titles)
})

test('a guest reads, marks and shares a vessel, and signs in for her papers and her seller', async () => {
  const posting = postingOf('3018759')
  const copied = jest.spyOn(clipboard, 'copyText').mockResolvedValue(true)
  const preview = jest.spyOn(FileUtils, 'previewFile').mockResolvedValue(undefined)
  const { views } = posting.details
  await show()
  await open('SNPVessselDetailScreenNew', { id: posting.id })
  expect(await screen.findByText(`${views + 1} views`)).toBeTruthy()
  await press('Favourites')
  await waitFor(async () => expect((await SNPApi.getVesselDetail(posting.id)).data?.isFavourite).toBe(true))

  await press('Share')
  await waitFor(() => expect(Toast.text).toMatch(/^Copied/))
  expect(copied.mock.lastCall?.[0].split('\n')).toEqual([
    expect.stringMatching(`\\?vesselFormId=${posting.id}$`),
    expect.stringContaining('DWT'),
    expect.stringMatching(/^USD /),
  ])

  for (const button of ['Chat', `${shipOf(posting).name}.pdf`]) {
    await press(button)
    await waitFor(() => expect(route()).toBe('login'))
    await act(async () => NavigationService.goBack())
  }
  expect(preview).not.toHaveBeenCalled()
})

test('the photos stand under what they show', async () => {
  await show()
  await open('AllPictures', { id: postingOf('3012468').id })
  expect(await screen.findByText('Ship from outside (2)')).toBeTruthy()
})

test('photos that nobody has labelled stand together', () => {
  const photo = { imagePath: 'bow.jpg' } as VesselPhoto
  expect(pictureGroups([photo, photo])).toHaveLength(1)
})

test('only her seller sees a vessel before the platform has checked her', async () => {
  const seller = userNamed('buyer').id
  const pending = dealsOf<Posted>('shipsales.posting').find(
    (posting) => posting.status === 'P' && posting.seller?.userId === seller,
  )
  const id = pending?.id ?? ''
  await signInAs('supplier')
  expect((await SNPApi.getVesselDetail(id)).errorMessage).toBe('This vessel is not available')
  await signInAs('buyer')
  await show()
  await open('SNPVessselDetailScreenNew', { id, preview: true })
  expect(await screen.findByText(pending?.no ?? '')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Send Enquiry' })).toBeNull()
})

test('from what buyers will read, her seller goes back to the record of the sale', async () => {
  await signInAs('buyer')
  const seller = userNamed('buyer').id
  const posting = dealsOf<Posted>('shipsales.posting').find(
    ({ status, details, seller: party }) => status === 'O' && details.saleId && party?.userId === seller,
  )
  await show()
  await open('SNPVessselDetailScreenNew', { id: posting?.id })
  await press('Manage This Sale')
  await press('Preview')
  await waitFor(() => expect(route()).toBe('SNPVessselDetailScreenNew'))
  await act(async () => NavigationService.goBack())
  expect(route()).toBe('SNPSellDetailScreen')
})
