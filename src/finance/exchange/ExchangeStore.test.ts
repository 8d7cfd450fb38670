import { waitFor } from '@testing-library/react-native'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { ExchangeStore } from './ExchangeStore'

test('an amount says how much more it brings than at banks', async () => {
  startSignOn()
  await signInAs('buyer')
  const store = new ExchangeStore()
  store.chooseFrom('USD')
  store.chooseTo('SGD')
  await waitFor(() => expect(store.rate).toBe(1.35))
  expect(store.reference).toBeUndefined()
  store.setAmount('100')
  expect(store.reference).toEqual({ price: '1 USD = 1.3297 SGD', gain: 'SGD 2.03' })
})
