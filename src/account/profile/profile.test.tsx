import '../../../tests/phoneDownloads'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser } from '@services/records/users'
import { makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { paths } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { press, route, type } from '../../../tests/steps'
import { USER_STATUS } from '../constants'
import { UserStore } from '../UserStore'
import EditingProfileScreen from './EditingProfileScreen'
import MyProfileScreen from './MyProfileScreen'
import { ProfileEdit } from './ProfileEdit'
import { uploadPhoto } from './uploadPhoto'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(startSignOn)

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  resetRecords()
  UserStore.resetData()
  await signInAs('buyer')
  await renderScreens({ MyProfileScreen, EditingProfileScreen })
})

test('a name under review stays, and one that is refused can be mended', async () => {
  await act(async () => UserStore._updateUserInfo({ nicknameStatus: USER_STATUS.VERIFICATION_IN_PROGRESS }))
  expect(screen.getByText('Verification in progress')).toBeTruthy()
  expect(screen.queryByRole('button', { name: /Mara Lindqvist/ })).toBeNull()

  await act(async () => UserStore._updateUserInfo({ nicknameStatus: USER_STATUS.APPROVED }))
  await press(/Mara Lindqvist/)
  await type('Name', '')
  await press('Done')
  expect(await screen.findByText('Please enter your name and mobile number')).toBeTruthy()
  await press('OK')
  await type('Name', 'Casino Royal')
  await press('Done')
  expect(await screen.findByText('This name was not accepted. Please choose another one.')).toBeTruthy()
  expect(screen.getByDisplayValue('Casino Royal')).toBeTruthy()
  await type('Name', 'Mara Holm')
  await press('Done')
  await waitFor(() => expect(route()).toBe('MyProfileScreen'))
  expect(screen.getByText('Mara Holm')).toBeTruthy()
  expect(findUser(accounts.buyer)?.name).toBe('Mara Holm')
})

test('a photo counts once it is stored', async () => {
  const before = UserStore.userInformation.userAvatar
  const file = new File(Paths.cache, 'me.gif')
  file.write('a face')
  makeTrouble('oss/file', { status: 500, times: 1 })
  await act(async () => void (await uploadPhoto({ path: file.uri })))
  expect(screen.getByText('The image could not be uploaded. Please try again.')).toBeTruthy()
  expect(UserStore.userInformation.userAvatar).toBe(before)

  await act(async () => void (await uploadPhoto({ path: file.uri })))
  const { userAvatar } = UserStore.userInformation
  expect(userAvatar).toMatch(/\.gif$/)
  expect(findUser(accounts.buyer)?.avatar).toBe(userAvatar)
  makeTrouble('oss/file', { delay: 300, times: 1 })
  const late = uploadPhoto({ path: file.uri })
  await act(async () => signInAs('supplier'))
  const { userAvatar: ownPhoto } = UserStore.userInformation
  await act(async () => void (await late))
  expect(UserStore.userInformation.userAvatar).toBe(ownPhoto)
})

test.each([
  ['name', (edit: ProfileEdit) => edit.setName('Mara Holm'), ['Mara Holm', '47', '92345678']],
  ['number', (edit: ProfileEdit) => edit.setPhoneNumber('81230009'), ['Mara Lindqvist', '65', '81230009']],
])('a changed %s leaves what another phone has changed', async (_, change, saved) => {
  const edit = new ProfileEdit()
  change(edit)
  const user = findUser(accounts.buyer)
  Object.assign(user ?? {}, { phoneDialingCode: '47', phoneNumber: '92345678' })
  await act(async () => expect(await edit.save()).toBe(true))
  expect([user?.name, user?.phoneDialingCode, user?.phoneNumber]).toEqual(saved)
})

test('nothing is saved over a profile that cannot be read, nor over that of the next user', async () => {
  const edit = new ProfileEdit()
  edit.setName('Mara Holm')
  makeTrouble(paths.userInformation, { status: 500, times: 1 })
  await act(async () => expect(await edit.save()).toBe(false))
  expect([Toast.current?.message, UserStore.isRequest]).toEqual([expect.any(String), false])

  jest.spyOn(REVIZERodirad, 'userInformation').mockImplementationOnce(async () => {
    await UserStore.logout()
    // As the sign-in page does when it opens.
    await UserStore.logout()
    await signInAs('supplier')
    return { errorCode: 0 }
  })
  await act(async () => expect(await edit.save()).toBe(false))
  const names = [accounts.buyer, accounts.supplier].map((account) => findUser(account)?.name)
  expect([names.includes('Mara Holm'), UserStore.isRequest]).toEqual([false, false])
})

test.each([
  [{ name: '  ', number: '81230001' }, 'Please enter your name and mobile number'],
  [{ name: 'Mara', number: '12' }, 'Contact number must be 7 to 13 digits'],
])('%p is not sent', async ({ name, number }, message) => {
  const edit = new ProfileEdit()
  edit.setName(name)
  edit.setPhoneNumber(number)
  await act(async () => expect(await edit.save()).toBe(false))
  expect(await screen.findByText(message)).toBeTruthy()
})
