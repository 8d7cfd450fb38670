import { routeOf } from '@/core/navigation/secondNames'
import './routes'

const wish = [{ value: 'TANKER' }, { value: '2' }, null, { value: 'JP' }]

test.each([
  ['AddSaleScreen', { item: { id: '7' } }, { id: '7' }],
  ['AddPurchaseScreen', { item: { id: '7' } }, { id: '7' }],
  ['MyEnquriyDetailScreen', { item: { id: '7' } }, { id: '7' }],
  ['VesselSaleForm', { isEditing: true, snpId: '7' }, { id: '7' }],
  ['AddEnquriyScreen', { item: { id: '7' }, collection: 'home' }, { id: '7', collection: 'home' }],
  ['AddEnquriyScreen', { item: {}, titleData: wish }, { vesselType: 'TANKER', dwt: '2', builtCountry: 'JP' }],
  ['AddEnquriyScreen', { id: '7' }, { id: '7' }],
])('%s takes %j', (name, given, params) => {
  expect(routeOf(name, given)).toEqual([name, expect.objectContaining(params)])
})
