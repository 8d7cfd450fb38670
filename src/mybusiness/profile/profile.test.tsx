import '../../../tests/measuredLists'
import { profileOf } from '@services/company/profiles'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { accounts, companyOf, findUser, type User } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { runInAction, when } from 'mobx'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { asDocument } from '@/common/files/attachments'
import { alerts } from '@/core/feedback/alerts'
import type { Operation } from '@/core/settings/operations'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { unsigned } from '../../../tests/unsigned'
import { BusinessCoverageEdit } from '../coverage/BusinessCoverageEdit'
import { paths } from '../endpoints'
import { MiniSiteApi } from '../MiniSiteApi'
import { MyBusinessRouters } from '../routes'
import { Banners } from './banner/Banners'
import { Introduction } from './banner/Introduction'
import { BasicInfoEdit } from './details/BasicInfoEdit'
import { ContactEdit } from './details/ContactEdit'
import { NewsEdit } from './news/NewsEdit'
import { NewsList } from './news/NewsList'
import { LICENCES, TERMS } from './papers/kinds'
import { NewPaper, Papers } from './papers/Papers'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const screens = { Home: undefined, ...(MyBusinessRouters as Record<string, ComponentType<never>>) }

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await signInAs('supplier')
  await renderScreens(screens)
})
afterEach(clearTrouble)

function own() {
  const found = companyOf(findUser(accounts.supplier) as User)
  if (!found) throw new Error('The sample supplier has a company')
  return found
}

/** What the next visitor reads. */
const company = () => ({ ...own(), ...profileOf(own()) })

const file = (name: string) => asDocument({ name, url: `https://files/${name}`, type: 'image/jpeg' })

async function newPaper(kind: typeof LICENCES, name: string) {
  const paper = new NewPaper(kind)
  await paper.page.load()
  runInAction(() => {
    paper.name = name
    paper.files.documents = [file(`${name}.jpg`)]
  })
  return paper
}

test('details: what is not changed here stays as a colleague has saved it meanwhile', async () => {
  await open('EditBasicInformation')
  await type('Company Name', 'Tide and Hammer')
  await type('Postal Code', '')
  Object.assign(own(), { address: '7 New Quay' })
  await press('Update')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(company()).toMatchObject({
    name: 'Tide and Hammer',
    postcode: '',
    address: '7 New Quay',
    countryCode: 'SG',
    countryCode3d: 'SGP',
    phoneDialingCode: '65',
  })
})

test('contacts: others stay, and one that has changed meanwhile is read again first', async () => {
  await open('EditContactInfoScreen')
  await press('Edit Siti Rahmah')
  await type('Department', 'Night Shift')
  const [first, second, third] = company().contacts
  Object.assign(first ?? {}, { name: 'Teo Junior' })
  Object.assign(second ?? {}, { designation: 'Director' })
  await press('Update')
  await screen.findByText('This has changed meanwhile. Please read it again.')
  expect(second?.department).toBe('Ship Supply')
  await screen.findByDisplayValue('Director')
  await press('Update')
  await waitFor(() => expect(route()).toBe('EditContactInfoScreen'))
  expect(company().contacts).toEqual([
    first,
    { ...second, designation: 'Director', department: 'Night Shift' },
    third,
  ])
})

test('what was typed for a contact is not for whoever stands in his place after the end of the application', async () => {
  await open('EditSingleContactScreen', { index: 1 })
  await type('Department', 'Night Shift')
  await restart(screens)
  company().contacts.shift()
  await open('EditSingleContactScreen', { index: 1 })
  await screen.findByText(/has changed meanwhile/)
  expect(screen.getByDisplayValue('Marcus Oon')).toBeTruthy()
  expect(screen.queryByDisplayValue('Night Shift')).toBeNull()
})

test.each([
  ['another field', { postcode: '10900' }, false],
  ['the same field', { address: '9 Old Quay' }, true],
])(
  'details come back, and their user hears of a change in what was typed over alone: %s',
  async (_, change, isTold) => {
    await open('EditBasicInformation')
    await type('Address', '7 New Quay')
    await restart(screens)
    Object.assign(own(), change)
    await open('EditBasicInformation')
    await screen.findByDisplayValue('7 New Quay')
    expect(screen.queryByText(/has changed meanwhile/) !== null).toBe(isTold)
  },
)

/** Saves another address of the company, and another department of a contact. */
async function changeBoth() {
  await open('EditBasicInformation')
  await type('Address', '7 New Quay')
  await press('Update')
  await waitFor(() => expect(route()).toBe('Home'))
  await open('EditContactInfoScreen')
  await press('Edit Siti Rahmah')
  await type('Department', 'Night Shift')
  await press('Update')
  await waitFor(() => expect(route()).toBe('EditContactInfoScreen'))
}

test('details and contacts are saved where the server has codes and phone numbers as numbers', async () => {
  const numbers = { phoneDialingCode: 65, phoneNumber: 61234567, mobile: 91234567, postcode: 10732 }
  Object.assign(own(), numbers)
  for (const contact of profileOf(own()).contacts) Object.assign(contact, numbers)
  await changeBoth()
  expect(company()).toMatchObject({ address: '7 New Quay', phoneNumber: '61234567', postcode: '10732' })
  expect(company().contacts[1]).toMatchObject({ department: 'Night Shift', mobile: '91234567' })
})

test('phones of a new company, of which the server knows the country alone, get its code', async () => {
  Object.assign(own(), { phoneDialingCode: '' })
  for (const contact of profileOf(own()).contacts) contact.phoneDialingCode = ''
  await changeBoth()
  expect(company()).toMatchObject({ phoneDialingCode: '65' })
  expect(company().contacts[1]).toMatchObject({ phoneDialingCode: '65' })
})

async function loaded<Edit extends { page: { load(): Promise<unknown> } }>(edit: Edit) {
  await edit.page.load()
  return edit
}

test.each<[string, Operation, () => Promise<{ save(): Promise<boolean | undefined> }>]>([
  [
    'details',
    paths.modifyCompanyInfo,
    async () => {
      const edit = await loaded(new BasicInfoEdit())
      edit.change({ city: 'Jurong', logoUrl: 'https://files/new-logo' })
      return edit
    },
  ],
  [
    'a contact',
    paths.modifyCompanyInfo,
    async () => {
      const edit = await loaded(new ContactEdit(1))
      edit.change({ department: 'Night Shift' })
      return edit
    },
  ],
  [
    'the introduction',
    paths.modifyCompanyInfo,
    async () => {
      const edit = await loaded(new Introduction())
      edit.text.type('We began in 1993.')
      return edit
    },
  ],
  [
    'the coverage',
    paths.supplierXEditBusinessCoverage,
    async () => {
      const edit = await loaded(new BusinessCoverageEdit('nationalities'))
      edit.ticks.toggle('PHL')
      return edit
    },
  ],
])(
  '%s: what was saved before the answer got lost is found, where servers know no keys',
  async (_, path, begin) => {
    memory.isThere = false
    const edit = await begin()
    makeTrouble(path, { lost: true, times: 1 })
    await act(async () => expect(await edit.save()).toBe(false))
    const asked = when(() => alerts.open.length > 0).then(() => 'its user is asked')
    await act(async () => expect(await Promise.race([edit.save(), asked])).toBe(true))
  },
)

describe.each([
  ['licences', LICENCES, () => company().licences, 'minisite/company/2', paths.modifyCompanyInfo],
  ['terms', TERMS, () => company().gtcDocuments, paths.getGtcDocuments, paths.addGTC],
] as const)('%s', (_, kind, saved, source, target) => {
  const names = () => saved().map(({ name }) => name)

  test('two people add one at once, and one more is deleted', async () => {
    const before = names()
    const [one, other] = [await newPaper(kind, 'Mine'), await newPaper(kind, 'Yours')]
    const list = new Papers(kind)
    await act(async () => expect(await one.save()).toBe(true))
    await list.page.load()
    await act(async () => expect(await other.save()).toBe(true))
    expect(names()).toEqual([...before, 'Mine', 'Yours'])
    const mine = list.page.data?.at(-1)
    await act(async () => void (mine && (await list.remove(mine))))
    expect(names()).toEqual([...before, 'Yours'])
    expect(saved().every(({ path }) => path)).toBe(true)
  })

  test('of two that are deleted at once, both go', async () => {
    const before = names()
    for (const name of ['Mine', 'Yours']) {
      const paper = await newPaper(kind, name)
      await act(async () => expect(await paper.save()).toBe(true))
    }
    const list = new Papers(kind)
    await list.page.load()
    await act(async () => void (await Promise.all((list.page.data ?? []).slice(-2).map(list.remove))))
    expect(names()).toEqual(before)
  })

  test('nothing is written over what cannot be read, and a lost answer adds no second one', async () => {
    const before = names()
    const paper = await newPaper(kind, 'Mine')
    makeTrouble(source, { status: 500, times: 1 })
    await act(async () => expect(await paper.save()).toBe(false))
    expect(names()).toEqual(before)
    makeTrouble(target, { lost: true, times: 1 })
    await act(async () => expect(await paper.save()).toBe(false))
    await act(async () => expect(await paper.save()).toBe(true))
    expect(names()).toEqual([...before, 'Mine'])
  })
})

test('of three licences without an address, the one that is deleted goes', async () => {
  const paper = (name: string) => ({ name, path: '' })
  Object.assign(profileOf(own()), { licences: ['Class', 'Stores', 'Safety'].map(paper) })
  await open('EditLicensesScreen')
  await press('Delete Stores')
  await waitFor(() => expect(company().licences.map(({ name }) => name)).toEqual(['Class', 'Safety']))
})

test('after a lost answer, the next bin takes out its own licence, where servers know no keys', async () => {
  memory.isThere = false
  const paper = (name: string) => ({ name, path: `https://files/${name}` })
  Object.assign(profileOf(own()), { licences: ['Class', 'Stores', 'Safety'].map(paper) })
  await open('EditLicensesScreen')
  makeTrouble(paths.modifyCompanyInfo, { lost: true, times: 1 })
  await press('Delete Stores')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Delete Stores' })).toBeNull())
  await press('Delete Safety')
  await waitFor(() => expect(company().licences.map(({ name }) => name)).toEqual(['Class']))
})

test('news whose deletion got no answer leave the list, where servers know no keys', async () => {
  memory.isThere = false
  const list = new NewsList()
  await list.pages.refresh()
  const [first, ...others] = list.pages.rows
  makeTrouble(paths.supplierXDeleteNews, { lost: true, times: 1 })
  await act(async () => void (first && (await list.remove(first))))
  expect(unsigned(list.pages.rows)).toEqual(unsigned(others))
})

test('terms that are stored go back as they came when one is added', async () => {
  const stored = { uid: '1', name: 'Terms of sale', path: 'https://files/1', uri: 'https://files/old/1' }
  profileOf(own()).gtcDocuments = [stored]
  const paper = await newPaper(TERMS, 'Mine')
  await act(async () => expect(await paper.save()).toBe(true))
  expect(unsigned(company().gtcDocuments[0])).toEqual(stored)
})

test.each([
  ['Republic of Singapore', 'Republic of Singapore'],
  ['新加坡', 'Singapore'],
])('details: %s goes out as %s, whatever the country of the phone', async (countryName, written) => {
  const read = MiniSiteApi.getSupplierXCompanyInfoDetail
  const reading = jest.spyOn(MiniSiteApi, 'getSupplierXCompanyInfoDetail').mockImplementation(async (id) => {
    const { data, ...answer } = await read(id)
    const other = { countryName, generalContactCountryCode: 'MYS' }
    return { ...answer, data: data && { ...data, ...other } }
  })
  const saving = jest.spyOn(MiniSiteApi, 'doModifyCompanyInfo')
  const edit = new BasicInfoEdit()
  await edit.page.load()
  edit.change({ postcode: '10732' })
  await act(async () => expect(await edit.save()).toBe(true))
  expect(JSON.parse(saving.mock.lastCall?.[0][0]?.json ?? '')).toMatchObject({ countryName: written })
  saving.mockRestore()
  reading.mockRestore()
  expect(company()).toMatchObject({ postcode: '10732', countryCode: 'SG' })
})

test('banners: one that is added and taken back leaves the one that is shown', async () => {
  const before = [...company().banners]
  const banners = new Banners()
  await banners.page.load()
  banners.add('https://files/mistaken')
  banners.remove('https://files/mistaken')
  await act(async () => expect(await banners.save()).toBe(true))
  expect(unsigned(company().banners)).toEqual(before)
})

test('banners: with the one in use gone, visitors see the first that is left', async () => {
  const banners = new Banners()
  await banners.page.load()
  const [first, second] = company().banners.map(({ path }) => path)
  banners.remove(first ?? '')
  await act(async () => expect(await banners.save()).toBe(true))
  expect(unsigned(company().banners)).toEqual([{ path: second, selected: 'true' }])
})

test('banners: the new one is shown, and one that a colleague has added stays', async () => {
  const banners = new Banners()
  await banners.page.load()
  const [first, second] = company().banners.map(({ path }) => path)
  company().banners.push({ path: 'https://files/colleague', selected: 'false' })
  banners.add('https://files/new')
  banners.remove(first ?? '')
  await act(async () => expect(await banners.save()).toBe(true))
  expect(unsigned(company().banners)).toEqual([
    { path: second, selected: 'false' },
    { path: 'https://files/colleague', selected: 'false' },
    { path: 'https://files/new', selected: 'true' },
  ])
})

test('the introduction is saved only where it was changed, and not over one that was never read', async () => {
  await open('BannerAndIntroductionScreen')
  await screen.findByDisplayValue(/^We began in 1994/)
  await press('Update')
  await screen.findByText('There is nothing to update')
  await type('Introduction', 'We began in 1993.')
  company().introduction.name = 'We began early.'
  await press('Update')
  await screen.findByText('We began early.')
  await press('Update')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(company().introduction).toEqual({ name: 'We began in 1993.' })
})

test('news: what is written stays, beside what a colleague has saved meanwhile, and when they are refused', async () => {
  const [news] = company().news
  await open('AddNewsScreen', { newsId: news?.id })
  await screen.findByDisplayValue(news?.subject.name ?? '')
  await type('News Title', 'A third launch')
  Object.assign(news ?? {}, { subject: { name: 'Two launches' }, featurePic: 'https://files/colleague' })
  await press('Confirm')
  await screen.findByText('Two launches')
  await screen.findByDisplayValue('A third launch')
  makeTrouble('news/save', { status: 400, times: 1 })
  await press('Confirm')
  await screen.findByText('Something went wrong. Please try again later.')
  // The message is there a moment before the button takes a press again.
  await waitFor(async () => {
    for (const button of screen.queryAllByRole('button', { name: 'Confirm' })) await fireEvent.press(button)
    expect(route()).toBe('Home')
  })
  expect(company().news[0]).toMatchObject({
    subject: { name: 'A third launch' },
    featurePic: 'https://files/colleague',
  })
})

test('news that the end of the application has cut short stay beside what a colleague has saved since', async () => {
  const [news] = company().news
  await open('AddNewsScreen', { newsId: news?.id })
  await type('News Title', 'A third launch')
  Object.assign(news ?? {}, { subject: { name: 'Two launches' }, featurePic: 'https://files/colleague' })
  await restart(screens)
  await open('AddNewsScreen', { newsId: news?.id })
  await screen.findByText('Two launches')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(company().news[0]).toMatchObject({
    subject: { name: 'A third launch' },
    featurePic: 'https://files/colleague',
  })
})

test('news whose text is no JSON keep it when only their title is changed', async () => {
  const [news] = company().news
  const content = { name: 'First line\nSecond line' }
  Object.assign(news ?? {}, { content })
  const read = MiniSiteApi.findEditNewsList
  const reading = jest.spyOn(MiniSiteApi, 'findEditNewsList').mockImplementation(async (query) => {
    const { data, ...answer } = await read(query)
    return { ...answer, data: data && { data: data.data.map((row) => ({ ...row, data: 'First line' })) } }
  })
  const edit = new NewsEdit(news?.id)
  await edit.page.load(news?.id ?? '')
  expect(edit.content.text).toBe('First line\n\nSecond line')
  edit.subject.type('A third launch')
  await act(async () => expect(await edit.save()).toBe(true))
  expect(company().news[0]).toMatchObject({ subject: { name: 'A third launch' }, content })
  // What is typed into it does not grow either.
  edit.content.type(`${edit.content.text}.`)
  await act(async () => expect(await edit.save()).toBe(false))
  await act(async () => expect(await edit.save()).toBe(true))
  await edit.page.reload()
  expect(edit.page.data?.shown).toBe('First line\n\nSecond line.')
  reading.mockRestore()
})

test('news are found, changed and deleted', async () => {
  const [first, second] = company().news
  await open('EditCompanyNewsScreen')
  await screen.findByText(second?.subject.name ?? '')
  fireEvent.press((await screen.findAllByRole('button', { name: 'Edit' }))[0] as never)
  await screen.findByDisplayValue(first?.subject.name ?? '')
  await type('News Title', 'A third launch')
  await press('Confirm')
  await screen.findByText('A third launch')
  expect(company().news[0]).toMatchObject({ id: first?.id, content: { name: first?.content.name } })
  fireEvent.press((await screen.findAllByRole('button', { name: 'Delete' }))[0] as never)
  await waitFor(() => expect(screen.queryByText('A third launch')).toBeNull())
  expect(company().news[0]).toEqual(second)
})
