/*
 * Walks through a company's pages in rendered screens, as a guest or signed in, and turns to the
 * stores and API objects themselves where timing or the shape of an answer matters. Sample
 * companies are looked up by the beginning of their names, and some tests read or change the
 * service's records directly, past the screens. Records and user data are reset before each test
 * and before its screens are rendered, so that these start from fresh ones.
 */
import '../../../tests/measuredLists'
import { services } from '@services/app'
import { profileOf } from '@services/company/profiles'
import { companies } from '@services/records/companies'
import { resetRecords } from '@services/records/lists'
import { notifications } from '@services/records/notifications'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { fallbackCompanyId } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { CatalogueApi } from '../CatalogueApi'
import { paths } from '../endpoints'
import { MiniSiteApi } from '../MiniSiteApi'
import { MyBusinessRouters } from '../routes'
import { CompanySite } from './CompanySite'
import { ServiceRating } from './ServiceRating'

/**
 * The first match counts. An unknown name gives an empty id instead of an error, so a misspelt one
 * shows only in later steps. `test.each` calls this while the file loads, before the hooks have
 * run.
 */
const idOf = (name: string) => companies.find((company) => company.name.startsWith(name))?.id ?? ''

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({
    Home: undefined,
    ...(MyBusinessRouters as Record<string, ComponentType<never>>),
    newsDetail: undefined,
    ShoppingCartScreen: undefined,
  })
})

async function goTo(page: string) {
  await press('Pages of This Company')
  await fireEvent.press(await screen.findByRole('radio', { name: page }))
}

test('a guest looks around, and what he writes to the company reaches its people', async () => {
  const companyId = idOf('Tide')
  await open('CompanyDetailsNew', { companyId })
  for (const text of ['Malaysia', 'A second launch for the eastern anchorage', '5 reviews'])
    await screen.findByText(text)
  await press('Contact Us')
  await type('Name', 'Ana Duarte')
  await type('Email', 'ana at duarte')
  await type('Message', 'Do you deliver to Batam?')
  await press('Send')
  await screen.findAllByText('Please enter a valid email address')

  // What is half written is still there after a look at another page.
  await goTo('About Us')
  await waitFor(() => expect(route()).toBe('AboutUsScreen'))
  await goTo('Contact Us')
  await waitFor(() => expect(route()).toBe('ContactUsScreen'))
  await type('Email', 'ana@duarte.example')
  await press('Send')
  // Name and message were typed before the change of pages and only the address was typed again,
  // so this text proves that the draft was kept. Until the notice is there, the optional access
  // gives undefined and the wait goes on.
  await waitFor(() =>
    expect(notifications[0]?.content).toBe('Ana Duarte (ana@duarte.example): Do you deliver to Batam?'),
  )
})

// The second row passes Amber's id along with `isSelf` and still expects Seven, the company of the
// account that signs in: `isSelf` outweighs the id.
test.each([
  ['a company', { companyId: idOf('Amber') }, 'Amber'],
  ['the own company', { companyId: idOf('Amber'), isSelf: true }, 'Seven'],
  ['no company', undefined, 'Tide'],
])('a link to the pages of %s opens them', async (_, params, name) => {
  // Without parameters the page takes the fallback company. The third row can expect Tide only as
  // long as that id is Tide's.
  expect(idOf('Tide')).toBe(fallbackCompanyId)
  await open('CompanyDetailsNew', params)
  if (params && 'isSelf' in params) {
    await screen.findByRole('button', { name: 'Sign In' })
    await signInAs('manning')
  }
  await screen.findByRole('header', { name: new RegExp(`^${name}`) })
})

test('what the first page shows of a company comes together, also where some of it fails', async () => {
  // The news fails only after a second, which leaves time to see products while `hasAnswers` is
  // still false. That it turns true afterwards shows that a failed part does not hold it back.
  makeTrouble(paths.supplierXNews, { status: 500, delay: 1000, times: 1 })
  const site = new CompanySite(idOf('Tide'))
  void site.loadHome()
  await waitFor(() => expect(site.products).not.toHaveLength(0))
  expect(site.hasAnswers).toBe(false)
  await waitFor(() => expect(site.hasAnswers).toBe(true))
})

test('what has come of a company shows while a part of it takes long', async () => {
  // This promise never settles, so `hasAnswers` must turn true without the news. The spy is taken
  // back at the end, since a later test calls the real method.
  const news = jest.spyOn(MiniSiteApi, 'getSupplierNewList').mockReturnValue(new Promise(() => {}))
  const site = new CompanySite(idOf('Tide'))
  void site.loadHome()
  await waitFor(() => expect(site.hasAnswers).toBe(true), { timeout: 4000 })
  news.mockRestore()
})

test('a course says how long it takes before its page is opened', async () => {
  await open('SupplierProductScreen', { companyId: idOf('Seven') })
  await screen.findByText('Duration: 8 days')
})

test.each([
  ['the list itself', (news: object) => [news]],
  ['a record with the list as its data', (news: object) => ({ data: [news] })],
])('news show where the answer is %s', async (_, wrap) => {
  const news = { id: '1', subject: 'A third launch' }
  const reply = Response.json({ errorCode: 0, data: wrap(news) })
  jest.spyOn(services, 'request').mockResolvedValueOnce(reply)
  expect((await MiniSiteApi.getSupplierNewList('1', 0, 2)).data).toEqual([news])
})

test('what a company is rated stays above its reviews when more of them come without it', async () => {
  // Ids count up from `from`: the first reply has 0 to 9, the second 10 and 11, which makes the
  // twelve different reviews expected below.
  const reviews = (count: number, from = 0) =>
    Array.from({ length: count }, (_, index) => ({ id: String(from + index), rating: 5, review: 'On time' }))
  const reply = (data: object) => Response.json({ errorCode: 0, data })
  jest
    .spyOn(services, 'request')
    .mockResolvedValueOnce(reply({ rating: 4.5, total: 12, reviews: reviews(10) }))
    .mockResolvedValueOnce(reply({ reviews: reviews(2, 10) }))
  const store = new ServiceRating('1')
  // Replies are handed out in order, so the refresh must come first: it takes the one with rating
  // 4.5, and `more` the one without.
  await store.pages.refresh()
  await store.pages.more()
  expect([store.pages.list.length, store.figures?.rating]).toEqual([12, 4.5])
})

test('whom a company does not show, no visitor sees', async () => {
  const tide = companies.find(({ name }) => name.startsWith('Tide'))
  if (!tide) throw new Error('There is no sample company')
  await open('ContactUsScreen', { companyId: tide.id })
  await screen.findByText('Siti Rahmah')
  profileOf(tide).hidesContacts = true
  await open('CompanyDetailsNew', { companyId: tide.id })
  await open('ContactUsScreen', { companyId: tide.id })
  await waitFor(() => expect(screen.queryByText('Siti Rahmah')).toBeNull())
})

test('a product goes into the cart from the page of its company, unless it cannot be read', async () => {
  await open('CompanyDetailsNew', { companyId: idOf('Tide') })
  makeTrouble('shop/product', { status: 500, times: 1 })
  // The order of the texts matters: the trouble lasts for one request, so the first press fails
  // and the second fills the cart.
  for (const text of [/error|failed|try again/i, /added to cart/i]) {
    await press(/^Add to Cart: Bananas/)
    await screen.findByText(text)
  }
  await press('Shopping Cart')
  await waitFor(() => expect(route()).toBe('ShoppingCartScreen'))
})

test('hidden products do not stand before the others', async () => {
  await signInAs('supplier')
  const companyId = idOf('Tide')
  const newest = async (page: number) =>
    (await CatalogueApi.getSupplierXProducts(companyId, 10, page)).data?.content ?? []
  // Read before anything is hidden: with the ten products of page 1 gone, the first of page 2 is
  // the one that should lead.
  const [shown] = await newest(2)
  for (const { id } of await newest(1)) await CatalogueApi.setProductVisible({ productId: id, visible: 0 })
  for (const page of ['CompanyDetailsNew', 'SupplierProductScreen']) {
    await open(page, { companyId })
    await screen.findByText(shown?.name ?? '')
    // Nobody buys from the own company.
    expect(screen.queryByRole('button', { name: /^Add to Cart/ })).toBeNull()
  }
})

test('pages without content say so', async () => {
  const companyId = idOf('Saltgrass')
  const empty = {
    SupplierProductScreen: 'No products or services yet',
    LicensesScreen: 'No licences yet',
    CompanyNewsScreen: 'No news yet',
  }
  for (const [page, text] of Object.entries(empty)) {
    await open(page, { companyId })
    await screen.findByText(text)
  }
})
