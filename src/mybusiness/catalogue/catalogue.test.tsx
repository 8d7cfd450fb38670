import { after } from '@/core/request/quietly'
import '../../../tests/measuredLists'
import { services } from '@services/app'
import { ledTo } from '@services/ledTo'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { accounts, companyOf, findUser, type User } from '@services/records/users'
import { goods, inLanguage } from '@services/shipsupply/catalogue/goods'
import { companyProduct } from '@services/shipsupply/companyProducts'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { autorun, runInAction } from 'mobx'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { asDocument } from '@/common/files/attachments'
import * as selection from '@/components/select/openSelection'
import { Toast } from '@/core/feedback/Toast'
import { parseReply } from '@/core/request/parseReply'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation } from '@/core/settings/operations'
import { translate } from '@/i18n/translate'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { CatalogueApi } from '../CatalogueApi'
import { paths as mybusinessPaths } from '../endpoints'
import { MiniSiteApi } from '../MiniSiteApi'
import { NewsEdit } from '../profile/news/NewsEdit'
import { MyBusinessRouters } from '../routes'
import { ProductEdit } from './ProductEdit'
import { ProductLanguages } from './ProductLanguages'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const companyId = companyOf(findUser(accounts.supplier) as User)?.id ?? ''
const own = () => goods.filter(({ store }) => store.id === companyId)

const screens = { Home: undefined, ...(MyBusinessRouters as Record<string, ComponentType<never>>) }

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await signInAs('supplier')
  await renderScreens(screens)
})
afterEach(() => {
  clearTrouble()
  jest.restoreAllMocks()
})

/** What a server says in place of the local one. */
function answerOtherwise<Data>(operation: Operation, say: (data: Data) => unknown) {
  const request = services.request.bind(services)
  jest.spyOn(services, 'request').mockImplementation(async (address, ...rest) => {
    const reply = await request(address, ...rest)
    if (String(address).split('?')[0] !== addressOf(operation)) return reply
    const { data, ...answer } = parseReply(await reply.text()) as { data: Data }
    return Response.json({ ...answer, data: say(data) })
  })
}

test('one language is saved, and the shop and the other language keep what was not changed', async () => {
  const [good] = own()
  if (!good) throw new Error('The sample supplier sells something')
  const { nameZh, textZh } = good
  await open('EditServiceScreen', { productId: good.id, acceptLanguage: ['en', 'zh'] })
  await type('Product Name', '锚链 Chain')
  await press('Update')
  await screen.findByText('Product Name cannot contain Chinese characters')
  await type('Product Name', 'Anchor Chain')
  await type('Description', 'Grade 3')
  makeTrouble(paths.uploadImage, { status: 500, times: 1 })
  await press('Update')
  await waitFor(() => expect(Toast.text).toBe(translate('Supplier_EditProductService_Un_LoadFile')))
  expect([route(), good.name]).toEqual(['EditServiceScreen', expect.not.stringMatching('Anchor Chain')])
  await press('Update')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(good).toMatchObject({ name: 'Anchor Chain', text: 'Grade 3', nameZh, textZh })
})

test('what was written in two languages before the application ended is there in both', async () => {
  const [good] = own()
  const params = { productId: good?.id, acceptLanguage: ['en', 'zh'] }
  await open('EditServiceScreen', params)
  await type('Description', 'Grade 3')
  await type('Price (USD)', '99.5')
  await fireEvent.press(screen.getByRole('tab', { name: 'Chinese' }))
  await screen.findByDisplayValue(good?.nameZh ?? '')
  await type('Product Name', '锚链')
  await restart(screens)
  await open('EditServiceScreen', params)
  await screen.findByDisplayValue('锚链')
  await fireEvent.press(screen.getByRole('tab', { name: 'English' }))
  await screen.findByDisplayValue('Grade 3')
  await press('Update')
  // Each is saved by itself.
  await screen.findByDisplayValue('锚链')
  await type('Price (USD)', '101')
  await press(/^UOM/)
  await fireEvent.press(await screen.findByRole('radio', { name: '套' }))
  await restart(screens)
  const colleague = new ProductEdit('en', good?.id)
  await colleague.page.load()
  colleague.type({ price: '120' })
  await act(() => colleague.save())
  await open('EditServiceScreen', params)
  await screen.findByDisplayValue('锚链')
  await press('Update')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(companyProduct(good?.id)).toMatchObject({
    nameZh: '锚链',
    text: { name: 'Grade 3' },
    price: 120,
    uom: 'KG',
  })
})

test('a colleague’s newer text in the second language is not replaced unread after the end of the application', async () => {
  const [good] = own()
  const params = { productId: good?.id, acceptLanguage: ['en', 'zh'] }
  await open('EditServiceScreen', params)
  await fireEvent.press(screen.getByRole('tab', { name: 'Chinese' }))
  await screen.findByDisplayValue(good?.nameZh ?? '')
  await type('Description', '三级')
  await restart(screens)
  if (good) good.nameZh = '锚链'
  await open('EditServiceScreen', params)
  await screen.findByDisplayValue('三级')
  await screen.findByText(/has changed meanwhile/)
})

test('a description stays that a phone has stored at the address where it reaches the services', async () => {
  const [good] = own()
  const edit = new ProductEdit('en', good?.id)
  await edit.page.load()
  edit.type({ details: 'Grade 3' })
  const send = CatalogueApi.editProduct
  jest
    .spyOn(CatalogueApi, 'editProduct')
    .mockImplementationOnce((product) =>
      send({ ...product, descLink: ledTo('http://10.0.2.2:4104', product.descLink) }),
    )
  expect(await edit.save()).toBe(true)
  expect(good?.text).toBe('Grade 3')
})

test.each([
  ['in other letters', { priceType: 'Fixed' }],
  ['beside an older one', { price: 9 }],
  ['beside none', { price: 0 }],
])('a new name leaves the price that came %s', async (_, written) => {
  const ends = { priceMin: 12.5, priceMax: 12.5 }
  answerOtherwise(mybusinessPaths.supplierXGetProductContentForLanguage, (product: object) => ({
    ...product,
    priceType: 'FIXED',
    ...ends,
    ...written,
  }))
  const edit = new ProductEdit('en', own()[0]?.id)
  await edit.page.load()
  edit.type({ name: 'Anchor Chain' })
  const sent = jest.spyOn(CatalogueApi, 'editProduct')
  expect(await edit.save()).toBe(true)
  expect(sent.mock.lastCall?.[0]).toMatchObject({ priceType: 'FIXED', priceMin: '12.5', priceMax: '12.5' })
})

test.each([[['English', 'Chinese']], [['zh_CN', 'EN']]])(
  'a product opens for editing whose languages are called %j',
  async (acceptLanguage) => {
    answerOtherwise(mybusinessPaths.supplierXProducts, ({ content }: { content: object[] }) => ({
      content: content.map((product) => ({ ...product, acceptLanguage })),
    }))
    await open('ProductServiceManagementScreen')
    await screen.findAllByText(/English.*Chinese|Chinese.*English/)
    const [edit] = screen.getAllByRole('button', { name: 'Edit' })
    if (edit) await fireEvent.press(edit)
    await screen.findByLabelText(/^Product Name/)
  },
)

test('what is specified of a product is on its page, and each of its sizes keeps its price', async () => {
  const sheet = own().find(({ name }) => name.startsWith('Bed sheet'))
  const sizes = () => sheet?.prices.map(({ specs, price }) => [specs[0]?.itemName, price])
  const before = sizes()
  await open('EditServiceScreen', { productId: sheet?.id, acceptLanguage: ['en', 'zh'] })
  await press(/^Colour/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'Blue' }))
  expect(screen.queryByRole('button', { name: /^Size/ })).toBeNull()
  await press('Update')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(sizes()).toEqual(before)
  const items = companyProduct(sheet?.id)?.specs?.map(({ itemName }) => inLanguage(false, itemName))
  expect(items).toEqual(['Single', 'Double', 'Blue'])
})

test('two people specify one product at once, and what both have chosen stays', async () => {
  const id = own().find(({ name }) => name.startsWith('Blanket'))?.id
  const edits = [new ProductEdit('en', id), new ProductEdit('en', id)]
  for (const [index, edit] of edits.entries()) {
    await edit.page.load()
    const specification = edit.specifications[index]
    edit.specify(specification?.id ?? '', specification?.items[0]?.id)
  }
  const [mine, yours] = edits
  expect(await yours?.save()).toBe(true)
  expect(await mine?.save()).toBe(false)
  expect(Toast.text).toBe('This has changed meanwhile. Please read it again.')
  expect(await mine?.save()).toBe(true)
  expect(companyProduct(id)?.specs).toHaveLength(2)
})

test('whoever changes what a colleague deletes meanwhile is told so', async () => {
  const [good] = own()
  const edit = new ProductEdit('en', good?.id)
  await edit.page.load()
  edit.type({ name: 'Anchor Chain' })
  const send = CatalogueApi.editProduct
  jest.spyOn(CatalogueApi, 'editProduct').mockImplementationOnce((product) =>
    after(
      () => CatalogueApi.deleteProduct({ productId: good?.id ?? '' }),
      () => send(product),
    ),
  )
  expect(await edit.save()).toBe(false)
  expect(Toast.text).toBe('Your company no longer sells this')
})

test('a hidden product is neither in the shop nor on the pages of its company, and comes back', async () => {
  const [good] = own()
  await CatalogueApi.setProductVisible({ productId: good?.id ?? '', visible: 0 })
  expect(own()).not.toContain(good)
  const { data } = await CatalogueApi.getSupplierXProducts(companyId, 100, 1)
  expect(data?.content?.find(({ id }) => id === good?.id)?.visible).toBe(false)
  await CatalogueApi.setProductVisible({ productId: good?.id ?? '', visible: 1 })
  expect(own()[0]).toBe(good)
})

test.each([
  [{ priceType: 'RANGE', priceMin: '10', priceMax: '9.5' }, 'priceMax'],
  [{ priceType: 'RANGE', priceMin: '10', priceMax: '10' }, undefined],
  [{ priceType: 'FIXED', price: '' }, 'price'],
  [{ priceType: 'QUOTE', price: '' }, undefined],
  [{ name: ' ' }, 'name'],
  [{ name: 'Marine Paint by the Maker 海' }, undefined],
])('%j: the fault is at %s', async (typed, at) => {
  const edit = new ProductEdit('en', own()[0]?.id)
  await edit.page.load()
  edit.type(typed)
  edit.check.passes()
  expect(edit.check.told?.at).toBe(at)
})

const photo = () => asDocument({ name: 'a.jpg', url: 'https://files/a.jpg', type: 'image/jpeg' })

test('a new product is there once, whatever gets lost and whichever tab it was begun on', async () => {
  const product = new ProductLanguages()
  await product.edit.page.load()
  const [shelf] = (await CatalogueApi.getCategoryFirstLevel({ id: '' })).data ?? []
  const { data } = await CatalogueApi.getCategorySecondLevel({ id: shelf?.id ?? '', userId: '' })
  runInAction(() => {
    product.edit.category = data?.[0]
    product.edit.pictures.documents = [photo()]
  })
  product.edit.type({ name: '缆绳', details: '八股', price: '12.5', uom: 'COIL' })
  product.show('zh')
  await product.edit.page.load()
  let written = product.written
  const stop = autorun(() => {
    written = product.written
  })
  makeTrouble(mybusinessPaths.addProduct, { lost: true, times: 1 })
  expect(await product.save()).toBe(false)
  stop()
  const after = new ProductLanguages()
  await after.edit.page.load()
  after.takeBack(written)
  expect(await after.save()).toBe(true)
  const list = await CatalogueApi.getSupplierXProducts(companyId, 100, 1, '缆绳')
  expect(list.data?.content?.filter(({ name }) => name === '缆绳')).toHaveLength(1)
})

test('changes whose answer got lost are known by what the company has, and not sent again', async () => {
  memory.isThere = false
  const product = new ProductEdit('en', own()[0]?.id)
  await product.page.load()
  product.type({ name: 'Anchor Chain', price: '12.50' })
  makeTrouble(mybusinessPaths.editProduct, { lost: true, times: 1 })
  expect([await product.save(), await product.save()]).toEqual([false, true])

  await signInAs('both')
  const { data } = await MiniSiteApi.findEditNewsList()
  const news = new NewsEdit(data?.data?.[0]?.id)
  await news.page.load(news.newsId ?? '')
  news.subject.type('Dry dock in May')
  makeTrouble(mybusinessPaths.supplierXAddNews, { lost: true, times: 1 })
  expect([await news.save(), await news.save()]).toEqual([false, true])
  memory.isThere = true
})

test.each([
  ['the third', ['Ropes', 'Mooring Ropes'], 'Mooring Ropes'],
  ['the second, where it is the last', ['Ropes'], 'Ropes'],
])('a category is chosen down to %s level', async (_, below, chosen) => {
  const levels = below.map((name) => [{ id: name, name }])
  const next = async () => ({ errorCode: 0, data: levels.shift() ?? [] })
  jest.spyOn(CatalogueApi, 'getCategorySecondLevel').mockImplementation(next)
  const choices = jest.spyOn(selection, 'openSelection')
  choices.mockImplementation(async ({ rows }) => rows?.[0])
  const edit = new ProductEdit('en')
  await edit.chooseCategory()
  expect(edit.category?.name).toBe(chosen)
})

/** What servers know of a language in which nobody has said anything. */
const UNSAID = [null, { name: null, images: null }]

test.each(UNSAID)('a new entry begins in one language, and the other is offered: %j', async (unsaid) => {
  answerOtherwise(mybusinessPaths.supplierXGetProductContentForLanguage, (product) => product ?? unsaid)
  const edit = new ProductEdit('zh')
  await edit.page.load()
  const [shelf] = (await CatalogueApi.getCategoryFirstLevel({ id: '' })).data ?? []
  const { data } = await CatalogueApi.getCategorySecondLevel({ id: shelf?.id ?? '', userId: '' })
  runInAction(() => {
    edit.category = data?.[0]
    edit.pictures.documents = [photo()]
  })
  edit.type({ name: '缆绳', price: '12.5', uom: 'COIL' })
  expect(await edit.save()).toBe(true)
  const list = await CatalogueApi.getSupplierXProducts(companyId, 10, 1)
  const [added] = list.data?.content ?? []
  expect(added).toMatchObject({ name: '缆绳', price: 12.5, acceptLanguage: ['zh'] })

  await open('EditServiceScreen', { productId: added?.id, acceptLanguage: added?.acceptLanguage })
  await screen.findByDisplayValue('缆绳')
  await press('Update')
  await press('Add Now')
  await type('Product Name', 'Mooring Rope')
  await press('Update')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(companyProduct(added?.id)).toMatchObject({ name: 'Mooring Rope', nameZh: '缆绳', price: 12.5 })
})
