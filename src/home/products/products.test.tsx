import { render, screen } from '@testing-library/react-native'
import { setCurrency } from '@/core/currency/currency'
import { startSignOn } from '../../../tests/signOn'
import RecommendedProducts from './RecommendedProducts'

test('products name the currency that their prices are in', async () => {
  startSignOn()
  setCurrency('CNY')
  await render(<RecommendedProducts />)
  expect(await screen.findByText(/^CNY 17\.28/)).toBeVisible()
})
