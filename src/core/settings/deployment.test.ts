import type { Deployment } from '../../../settings/Deployment'
import { faultsOf } from '../../../settings/faults'
import { deployment as local } from '../../../settings/local'
import { get, optional, withIds } from './operations'
import { withPlaces } from './places'

/** The sample as an operator would fill it in. */
const filledIn: Deployment = JSON.parse(
  JSON.stringify(local)
    .replaceAll(/http:..localhost:\d+/g, 'https://port.sg')
    .replaceAll('example', 'sg')
    .replaceAll('+65', '+86')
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
  payee: {
    ...local.payee,
    ...bank,
    branchCode: '2',
    document: 'bank.pdf',
    swift: 'PORT',
    accountNumber: '1',
  },
  endorsement: {
    ...filledIn.endorsement,
    ranks: { ...filledIn.endorsement.ranks, master: { id: '11', fees: local.endorsement.ranks.master.fees } },
  },
  fallbackCompanyId: '7',
  paths: {},
}
const operations = {
  getStoreInfo: get('mall', 'store/info/{storeId}'),
  getOrders: optional(get('mall', 'orders')),
  applyTransfer: get('general', 'transfer'),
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
  ['payee.branchCode is left from the sample: 003', { payee: { ...complete.payee, branchCode: '003' } }],
  [
    'paths.applyTransfer is left from the sample: cash/transfer',
    { paths: { applyTransfer: 'cash/transfer' } },
  ],
  ['endorsement.ranks is left from the sample', { endorsement: { ...local.endorsement, processingFee: 25 } }],
  ['fallbackCompanyId is missing', { fallbackCompanyId: null }],
  [
    'updates.asksOnAndroid is missing',
    { updates: { server: 'https://port.sg/updates', certificate: 'own.pem' } },
  ],
  ['ENV must be "pro", as the file is named', { ENV: 'proch' }],
  ['paths.getStores: there is no such operation', { paths: { getStores: 'stores' } }],
  ['paths.getStoreInfo lacks the place {storeId}: store?id=', { paths: { getStoreInfo: 'store?id=' } }],
  [
    'paths.getOrders has a place {id} that the operation lacks: orders/{id}',
    { paths: { getOrders: 'orders/{id}' } },
  ],
  ['paths.getStoreInfo is null, and the application cannot do without it', { paths: { getStoreInfo: null } }],
])('a stage is not built when %s', (fault, change) => {
  expect(faultsOf('pro', { ...complete, ...change }, operations)).toEqual([fault])
})

test('the Chinese edition is built with the Android channel alone by which it gets its new releases', () => {
  const chinese: Deployment = { ...complete, ENV: 'proch' }
  const channels = { ...complete.channels, android: 'HRB-ANDROID-CHINA' }
  expect(faultsOf('proch', chinese, operations)).toEqual([
    'channels.android must be "HRB-ANDROID-CHINA" in the Chinese edition',
  ])
  expect(faultsOf('proch', { ...chinese, channels }, operations)).toEqual([])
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

/** The settings as a stage with these addresses has them. */
function settingsOf(change: object) {
  jest.resetModules()
  jest.doMock('../../../settings', () => ({ deployment: { ...complete, ...change } }))
  return require('./deployment') as typeof import('./deployment')
}

test.each([
  ['his/stores', 'store/{id}/{line?}', 'his/stores/{id}/{line?}'],
  ['his/stores/', 'store?deviceId={deviceId}', 'his/stores?deviceId={deviceId}'],
  ['his/stores?id={id}', 'store/{id}', 'his/stores?id={id}'],
  ['his/offers', 'store/{id}/offers', 'his/offers'],
  ['/v2/offers', 'store/{id}', 'v2/offers/{id}'],
])('the path "%s" has the places at the end of "%s"', (path, builtIn, whole) => {
  expect(withPlaces(path, builtIn)).toBe(whole)
})

test('a stage that moves the timeline of orders moves its writing along, unless that has a path of its own', () => {
  const pathOf = (paths: object) => {
    settingsOf({ paths })
    return (require('./endpoints/rfq') as typeof import('./endpoints/rfq')).rfq.sendTimeline.path
  }
  expect([
    pathOf({}),
    pathOf({ timeline: 'log' }),
    pathOf({ timeline: 'log', sendTimeline: 'log/add' }),
  ]).toEqual(['order/timeline', 'log', 'log/add'])
})

test('a stage that moves the sign-out has its sessions end there', () => {
  settingsOf({ paths: { logout: 'sso/out' } })
  const { apiConfig } = require('../session/apiConfig') as typeof import('../session/apiConfig')
  expect(apiConfig.logout.uri).toBe('/sso/out')
})

test('the session goes to the operator alone, also where a stage lies on many hosts', () => {
  const { isOfOperator, isKnownPicture, isChineseEdition, ...names } = settingsOf({
    ENV: 'proch',
    addresses: { ...addresses, MALL_URL: 'https://mall.sg:8443/v2/' },
    outside: { ...outside, IP_LOOKUP_URL: 'https://others.net/ip' },
    pictureHosts: ['cdn.net'],
  })
  const own = ['https://port.sg/a', 'https://mall.sg:8443/v2/a', 'https://app.harborly.sg/a']
  const others = ['https://mall.sg/a', 'https://port.sg@others.net/a', 'https://others.net/https://port.sg/a']
  expect([...own, ...others].filter(isOfOperator)).toEqual(own)
  expect(['https://cdn.net/a.jpg', 'file:///a.jpg', ...others].filter(isKnownPicture)).toHaveLength(2)
  expect(isChineseEdition).toBe(true)
  // Its maps have data of their own, its files lie with those of the other edition.
  expect([names.environmentName, names.uploadEnvironment]).toEqual(['proch', 'prod'])
})

test("a page that a user has put into the file bucket is a stranger's, however its address is written", () => {
  const { isPageOfOperator, isOfOperator } = settingsOf({})
  const own = ['https://port.sg', 'https://port.sg/terms?from=/files/', 'https://port.sg/files/../terms']
  const others = [
    '/api/common/r/oss?path=/im/a.html',
    '/preview?url=https://port.sg/files/a.html',
    '/bucket/im/a.html',
    '/news-site/a',
  ]
  const uploaded = [
    '/files/im/a.html',
    '//files/im/a.html',
    '/terms/../files/a.html',
    '/files//../a.html',
    '/terms/%2E%2e/%66iles%2Fa.html',
    '/terms/..%2ffiles/a.html',
    '/terms\\..\\fi\tles\\a.html',
    '/files/a.html?\u2028/../../terms',
    '/files/%zz.html',
    '/%46ILES/im/a.html',
    '/files;v=1/im/a.html',
    '/terms/..;/files/a.html',
    ...others,
  ].map((path) => `https://port.sg${path}`)
  expect([...own, ...uploaded].filter(isPageOfOperator)).toEqual(own)
  expect(uploaded.every(isOfOperator)).toBe(true)

  const apart = settingsOf({ addresses: { ...addresses, FILE_BUCKET_URL: 'https://bucket.sg/hrb/' } })
  expect(['https://bucket.sg/a.html', ...own].filter(apart.isPageOfOperator)).toEqual(own)
})

test('on a host that has more than pages, only what lies below a page is one', () => {
  const VERIFICATION_URL = 'https://sso.sg/check/'
  const { isPageOfOperator } = settingsOf({
    addresses: {
      ...addresses,
      VERIFICATION_URL,
      BASE_URL: 'https://sso.sg/',
      MALL_URL: 'https://sso.sg/check/mall/',
    },
  })
  const page = `${VERIFICATION_URL}nc.html?lang=en`
  const served = ['https://sso.sg', 'https://sso.sg/checks/a', 'https://sso.sg/check/mall/a']
  expect([page, ...served].filter(isPageOfOperator)).toEqual([page])
})
