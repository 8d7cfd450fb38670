import type { Deployment } from '../../../settings/Deployment'
import { faultsOf } from '../../../settings/faults'
import { deployment as local } from '../../../settings/local'
import { get, optional, withIds } from './operations'

/** The sample as an operator would fill it in. */
const filledIn: Deployment = JSON.parse(
  JSON.stringify(local)
    .replaceAll(/http:..localhost:\d+/g, 'https://port.sg')
    .replaceAll('example', 'sg')
    .replaceAll('+65', '+86')
    .replaceAll('""', '"key"')
    .replace('"dev"', '"pro"'),
)
const { addresses, outside, store } = filledIn
const bank = {
  companyName: 'Port',
  companyAddress: 'Quay 1',
  bankName: 'Bank',
  bankAddress: 'Quay 2',
  bankCode: '1',
}
const complete: Deployment = {
  ...filledIn,
  payee: { ...local.payee, ...bank, swift: 'PORT', accountNumber: '1' },
  endorsement: { ...filledIn.endorsement, processingFee: 25 },
  fallbackCompanyId: '7',
  paths: {},
}
const operations = {
  getStoreInfo: get('mall', 'store/info/{storeId}'),
  getOrders: optional(get('mall', 'orders')),
}

test.each<[fault: string, change: object]>([
  ['addresses.MALL_URL is missing', { addresses: { ...addresses, MALL_URL: undefined } }],
  ['keys is missing', { keys: undefined }],
  [
    'addresses.BASE_URL must end in "/": https://port.sg/api',
    { addresses: { ...addresses, BASE_URL: 'https://port.sg/api' } },
  ],
  [
    'outside.PAYPAL_URL must begin with "https:": http://pay.sg/',
    { outside: { ...outside, PAYPAL_URL: 'http://pay.sg/' } },
  ],
  ['outside.PAYPAL_URL is no address: pay.sg/', { outside: { ...outside, PAYPAL_URL: 'pay.sg/' } }],
  [
    'store.package is left from the sample: example.harborly.app',
    { store: { ...store, package: 'example.harborly.app' } },
  ],
  [
    'payee.accountNumber is left from the sample: 003-914427-0',
    { payee: { ...complete.payee, accountNumber: '003-914427-0' } },
  ],
  ['endorsement is left from the sample', { endorsement: local.endorsement }],
  ['fallbackCompanyId is missing', { fallbackCompanyId: null }],
  [
    'updates.asksOnAndroid is missing',
    { updates: { server: 'https://port.sg/updates', certificate: 'own.pem' } },
  ],
  ['ENV must be "pro", as the file is named', { ENV: 'proch' }],
  ['paths.getStores: there is no such operation', { paths: { getStores: 'stores' } }],
  ['paths.getStoreInfo lacks the place {storeId}: store/', { paths: { getStoreInfo: 'store/' } }],
  [
    'paths.getOrders has a place {id} that the operation lacks: orders/{id}',
    { paths: { getOrders: 'orders/{id}' } },
  ],
  ['paths.getStoreInfo is null, and the application cannot do without it', { paths: { getStoreInfo: null } }],
])('a stage is not built when %s', (fault, change) => {
  expect(faultsOf('pro', { ...complete, ...change }, operations)).toEqual([fault])
})

test('a stage may lack what it need not have, and moves operations', () => {
  const paths = { getStoreInfo: 'shops?id={storeId}', getOrders: null }
  const paying = { ...outside, PAYPAL_URL: 'https://pay.sg/checkout?order=' }
  const own = { ...complete, payee: null, updates: null, paths, outside: paying }
  expect(faultsOf('pro', own, operations)).toEqual([])
})

test('values find their places by name, and one that may be missing goes with its slash', () => {
  const order = { ...get('general', 'payment/{id}/{userId}'), path: 'pay?user={userId}&order={id}' }
  expect(withIds(order, '7', 'a b').path).toBe('pay?user=a%20b&order=7')
  expect(withIds(get('mall', 'reviews/{line?}'), '').path).toBe('reviews')
})

test('the session goes to the operator alone, also where a stage lies on many hosts', () => {
  jest.doMock('../../../settings', () => ({
    deployment: {
      ...complete,
      ENV: 'proch',
      addresses: { ...addresses, MALL_URL: 'https://mall.sg:8443/v2/' },
      outside: { ...outside, IP_LOOKUP_URL: 'https://others.net/ip' },
      pictureHosts: ['cdn.net'],
    },
  }))
  jest.isolateModules(() => {
    const { isOfOperator, isKnownPicture, isChineseEdition, ...names } = require('./deployment')
    const own = ['https://port.sg/a', 'https://mall.sg:8443/v2/a', 'https://app.harborly.sg/a']
    const others = [
      'https://mall.sg/a',
      'https://port.sg@others.net/a',
      'https://others.net/https://port.sg/a',
    ]
    expect([...own, ...others].filter(isOfOperator)).toEqual(own)
    expect(['https://cdn.net/a.jpg', 'file:///a.jpg', ...others].filter(isKnownPicture)).toHaveLength(2)
    expect(isChineseEdition).toBe(true)
    // Its maps have data of their own, its files lie with those of the other edition.
    expect([names.environmentName, names.uploadEnvironment]).toEqual(['proch', 'prod'])
  })
})
