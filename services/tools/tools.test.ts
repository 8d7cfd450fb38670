import { portAt } from '../records/ports'
import { seaRoute } from '../records/seaRoutes'
import { voyageReport } from './voyage'

// As the tables of distances have them, in nautical miles.
test.each([
  ['through the Suez Canal', 'SGSIN', 'NLRTM', 8288],
  ['across the Pacific, where the map ends', 'JPTYO', 'USLAX', 4839],
  ['the same port', 'SGSIN', 'SGSIN', 0],
])('a way by sea: %s', async (_, from, to, miles) => {
  const { distance } = await seaRoute(portAt(from), portAt(to))
  expect(Math.abs(distance - miles)).toBeLessThanOrEqual(0.03 * miles)
})

test('what a voyage earns, reckoned by hand', () => {
  const report = voyageReport({
    Ballast: 20,
    Laden: 25,
    fWork: 4,
    fIdle: 2,
    FOUnitPrice: 500,
    AtSea: 1,
    dWork: 2,
    dIdle: 1,
    DOUnitPrice: 800,
    DailyHireRate: 10_000,
    CargoQty: 50_000,
    PerUnit: 20,
    OtherCost: 60_000,
    TotalCommissionPer: 2.5,
    PortDtls: [
      { LegType: 'Ballast', VoyageDays: 5, PortDaysWork: 0, PortDaysIdle: 0 },
      { LegType: 'Laden', VoyageDays: 10, PortDaysWork: 3, PortDaysIdle: 1 },
      { LegType: 'Laden', VoyageDays: 99, PortDaysWork: 2, PortDaysIdle: 0 },
    ],
  })
  // Bunkers: (100 + 250 + 20 + 2) t × 500 + (15 + 10 + 1) t × 800.
  expect(report).toMatchObject({
    TotalVoyageDays: 21,
    TotalFreight: 1_000_000,
    BunkerCost: 206_800,
    CharterHireCost: 210_000,
    VoyageRelatedCost: 85_000,
    TotalVoyageCost: 501_800,
    TotalProfitLoss: 498_200,
    // (1,000,000 − 206,800 − 85,000) ÷ 21 days.
    NetEarningPerDay: 33_723.81,
  })
})
