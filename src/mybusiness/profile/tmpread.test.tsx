/*
 * Drives the company's screens as a signed-in supplier while requests fail or records vanish, and
 * logs the texts left on the screen. Before each test the records are reset, the user signs in
 * again and the screens are rendered anew, so one test's deletions do not reach the next. Nothing
 * is asserted: a test fails only when a step or a query throws.
 */
import '../../../tests/measuredLists'
import { profileOf } from '@services/company/profiles'
import { resetRecords } from '@services/records/lists'
import { accounts, companyOf, findUser, type User } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, type } from '../../../tests/steps'
import { MyBusinessRouters } from '../routes'
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await signInAs('supplier')
  await renderScreens({ Home: undefined, ...(MyBusinessRouters as Record<string, ComponentType<never>>) })
})
afterEach(clearTrouble)
/**
 * Looked up at each call and not kept, since the records are reset before every test.
 */
const own = () => companyOf(findUser(accounts.supplier) as User) as never
/**
 * The pause runs inside act, so state updates that arrive within the 1200 ms are applied before
 * the texts are read.
 */
const wait = () => act(async () => void (await new Promise((r) => setTimeout(r, 1200))))
const seen = () => JSON.stringify(screen.queryAllByText(/.+/).map((n) => n.props.children))
test('offline intro', async () => {
  await open('BannerAndIntroductionScreen')
  await screen.findByDisplayValue(/^We began in 1994/)
  await type('Introduction', 'We began in 1993.')
  makeTrouble('minisite/company/2', { cut: true } as never)
  await press('Update'); await wait()
  console.log('INTRO', seen())
})
test('offline details', async () => {
  await open('EditBasicInformation')
  await type('Postal Code', '1')
  makeTrouble('minisite/company/2', { cut: true } as never)
  await press('Update'); await wait()
  console.log('DETAILS', seen())
})
test('news deleted meanwhile', async () => {
  const id = profileOf(own()).news[0]?.id
  await open('AddNewsScreen', { newsId: id })
  await type('News Title', 'X')
  // The item goes after the form has opened with its id, so Confirm saves news that the records no
  // longer hold.
  profileOf(own()).news.shift()
  await press('Confirm'); await wait()
  console.log('NEWS', seen())
  await press('Confirm'); await wait()
  console.log('NEWS2', seen())
})
test('message lost', async () => {
  UserStore.resetData()
  const companyId = (own() as { id: string }).id
  await open('ContactUsScreen', { companyId })
  await type('Name', 'Ana'); await type('Email', 'ana@x.example '); await type('Message', 'Hello')
  makeTrouble('essage', { lost: true, times: 1 })
  await press('Send'); await wait()
  console.log('MSG', seen().slice(-400))
  await press('Send'); await wait()
  console.log('MSG2', seen().slice(-400))
})
