import type { Deployment } from '../../../settings/Deployment'
import { faultsOf } from '../../../settings/faults'
import { deployment as local } from '../../../settings/local'

/** The sample as an operator would fill it in. */
const complete: Deployment = JSON.parse(
  JSON.stringify(local)
    .replaceAll(/http:..localhost:\d+/g, 'https://port.sg')
    .replaceAll('example', 'sg')
    .replaceAll('+65', '+86')
    .replaceAll('003-914427-0', '1')
    .replaceAll('""', '"key"')
    .replace('"dev"', '"pro"'),
)
const { addresses, outside, store } = complete
const operations = { getStoreInfo: { path: 'store/info/{storeId}' }, getOrders: { path: 'orders' } }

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
  ['payee.accountNumber is left from the sample: 003-914427-0', { payee: local.payee }],
  ['fallbackCompanyId is missing', { fallbackCompanyId: null }],
  ['updates.asksOnAndroid is missing', { updates: { server: 'https://port.sg/updates' } }],
  ['ENV must be "pro", as the file is named', { ENV: 'proch' }],
  ['paths.getStores: there is no such operation', { paths: { getStores: 'stores' } }],
  ['paths.getStoreInfo lacks the place {storeId}: store/', { paths: { getStoreInfo: 'store/' } }],
])('a stage is not built when %s', (fault, change) => {
  expect(faultsOf('pro', { ...complete, ...change }, operations)).toEqual([fault])
})

test('a stage may lack what it need not have, and moves operations', () => {
  const paths = { getStoreInfo: 'shops?id={storeId}', getOrders: null }
  expect(faultsOf('pro', { ...complete, payee: null, updates: null, paths }, operations)).toEqual([])
})

test('the session goes to the operator alone, also where a stage lies on many hosts', () => {
  jest.doMock('../../../settings', () => ({
    deployment: {
      ...complete,
      ENV: 'proch',
      addresses: { ...addresses, MALL_URL: 'https://mall.sg:8443/v2/' },
      outside: { ...outside, IP_LOOKUP_URL: 'https://others.net/ip' },
    },
  }))
  jest.isolateModules(() => {
    const { OPERATOR_HOSTS, isChineseEdition } = require('./deployment')
    expect(OPERATOR_HOSTS).toEqual(['port.sg', 'mall.sg:8443', 'app.harborly.sg'])
    expect(isChineseEdition).toBe(true)
  })
})
