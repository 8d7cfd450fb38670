import { services } from '@services/app'
import { vesselsApi } from './vessels'

const answering = (data: unknown) =>
  jest.spyOn(services, 'request').mockImplementation(() => Response.json({ errorCode: 0, data }))
afterEach(() => void jest.restoreAllMocks())

const page = { pageNo: 1, pageSize: 10 }
const ship = { vesselId: '7', vesselName: 'JADE HERON', availability: 1 }

test.each<[string, object]>([
  [
    'at the top',
    { vesselId: '7', nameOfShip: 'JADE HERON', shipType: 'Tanker', flagCode: '563', imo: 9123456 },
  ],
  [
    'in properties',
    {
      properties: {
        vessel_id: '7',
        name: 'JADE HERON',
        ship_type: 'Tanker',
        flag_code: 'SG',
        imo: '9123456',
      },
    },
  ],
  [
    'in old words',
    { vessel_id: '7', name_of_ship: 'JADE HERON', ship_type: 'Tanker', country_code: 'SG', imo: '9123456' },
  ],
])('a vessel of the register, %s', async (_, written) => {
  answering([written])
  const { data } = await vesselsApi.vesselSearchGql('jade')
  expect(data).toEqual([
    expect.objectContaining({
      vesselId: '7',
      vessel_id: '7',
      otherId: '7',
      imo: '9123456',
      name: 'JADE HERON',
      nameOfShip: 'JADE HERON',
      name_of_ship: 'JADE HERON',
      shipType: 'Tanker',
      ship_type: 'Tanker',
      country_code: 'SG',
    }),
  ])
})

test.each<[string, object]>([
  ['alone', { content: [ship], total: 1 }],
  ['as a list', { fleet: [ship], total: 1 }],
  ['as a page', { fleet: { content: [{ ...ship, availability: '1' }], total: 1 } }],
])('a fleet that comes %s', async (_, data) => {
  answering(data)
  expect((await vesselsApi.getFleetNew(page)).data).toEqual({ content: [ship], total: 1 })
})
