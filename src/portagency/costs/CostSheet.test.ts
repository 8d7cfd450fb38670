import type { AccountDetails, UsualCosts } from '../records'
import { type Cost, type CostGroup, CostSheet } from './CostSheet'

const line = (expenseItem: string, pdaLocal: number, pdaUsd: number) => ({ expenseItem, pdaLocal, pdaUsd })
const usual: UsualCosts = {
  selectedCurrency: 'CNY',
  exchangeRate: 7.1,
  cargoOperationsJobInfo: { services: [line('Port dues', 1000, 140.85), line('Tugs', 355.5, 50.07)] },
}
const sheetOf = (isFinal = false, details?: AccountDetails) => {
  const sheet = new CostSheet(isFinal)
  sheet.fill(['CARGO_OPERATIONS'], details, isFinal ? undefined : usual)
  const [group] = sheet.groups
  if (!group) throw new Error('There are no costs')
  return { sheet, group, costs: group.costs }
}
const amounts = ({ lines }: CostSheet) =>
  lines.map(({ pdaLocal, pdaUsd, actLocal, actUsd }) => [pdaLocal, pdaUsd, actLocal, actUsd])

test('an estimate is typed in either currency, and stays to the cent when the account changes to dollars and back', () => {
  const { sheet, group, costs } = sheetOf()
  const [dues, tugs] = costs
  if (!dues || !tugs) throw new Error('Lines are missing')
  sheet.setCurrency('USD')
  expect(sheet.details).toMatchObject({ selectedCurrency: 'USD', exchangeRate: 1 })
  expect(sheet.total).toEqual({ local: 190.92, dollars: 190.92 })
  sheet.setCurrency('CNY')
  expect(sheet.total).toEqual({ local: 1355.5, dollars: 190.92 })

  sheet.typeDollars(tugs, '60')
  sheet.setRate('7.2')
  // 1,000 / 7.2 = 138.89, and 60 x 7.2 = 432.
  expect(amounts(sheet).map(([local, dollars]) => [local, dollars])).toEqual([
    [1000, 138.89],
    [432, 60],
  ])
  sheet.typeLocal(dues, '')
  sheet.add(group)
  expect(sheet.lines.map(({ expenseItem }) => expenseItem)).toEqual(['Tugs'])
  expect(sheet.findFault()).toBeUndefined()
})

test('a first estimate has the prices of the port, whatever dollars stand beside them', () => {
  const sheet = new CostSheet(false)
  const services = [line('Port dues', 2060, 1584.62), line('Tugs', 1350, 0)]
  const others = [line('Fresh water', undefined as never, 50), line('Launch', undefined as never, 0)]
  sheet.fill(['CARGO_OPERATIONS'], undefined, {
    selectedCurrency: 'SGD',
    exchangeRate: 1.35,
    cargoOperationsJobInfo: { services: [...services, ...others] },
  })
  expect(amounts(sheet).map(([local, dollars]) => [local, dollars])).toEqual([
    [2060, 1525.93],
    [1350, 1000],
    [67.5, 50],
  ])
})

test('in dollars, what has a local price alone is not free while nobody knows the rate', () => {
  const sheet = new CostSheet(false)
  sheet.fill(['CARGO_OPERATIONS'], undefined, { ...usual, exchangeRate: 0 })
  const [dues, tugs] = sheet.groups[0]?.costs ?? []
  sheet.setCurrency('USD')
  sheet.typeDollars(tugs as Cost, '50')
  expect(sheet.dollarsOf(dues as Cost)).toBe('')
  expect(sheet.lines.map(({ expenseItem, pdaUsd }) => [expenseItem, pdaUsd])).toEqual([['Tugs', 50]])
})

test('a call that has changed brings its new costs, and keeps what was typed', () => {
  const { sheet, group, costs } = sheetOf()
  const [dues] = costs
  if (dues) sheet.typeLocal(dues, '1200')
  sheet.add(group)
  sheet.typeLocal(group.costs[2] as never, '50')
  expect(sheet.findFault()?.at).toBe('CARGO_OPERATIONS')
  sheet.setName(group.costs[2] as never, 'Gangway')
  const husbandryJobInfo = { services: [line('Crew change', 710, 100)] }
  const tugs = { services: [line('Port dues', 1100, 154.93), line('Tugs', 400, 56.34)] }
  sheet.fill(['CARGO_OPERATIONS', 'HUSBANDRY'], undefined, {
    ...usual,
    cargoOperationsJobInfo: tugs,
    husbandryJobInfo,
  })
  expect(sheet.lines.map(({ expenseItem, pdaLocal }) => [expenseItem, pdaLocal])).toEqual([
    ['Port dues', 1200],
    ['Tugs', 400],
    ['Gangway', 50],
    ['Crew change', 710],
  ])
})

test('a cost that moves to another purpose is charged once, as it was typed, and one that the owner has withdrawn is not', () => {
  const dues = line('Port dues', 2060, 290.14)
  const services = [dues, line('Launch', 710, 100)]
  const sheet = new CostSheet(false)
  sheet.fill(['BUNKERING_OPERATIONS'], undefined, { ...usual, bunkeringOperationsJobInfo: { services } })
  const [first, launch] = sheet.groups[0]?.costs ?? []
  sheet.typeLocal(first as Cost, '2100')
  sheet.typeLocal(launch as Cost, '800')
  sheet.fill(['CARGO_OPERATIONS', 'BUNKERING_OPERATIONS'], undefined, {
    ...usual,
    cargoOperationsJobInfo: { services: [dues] },
    bunkeringOperationsJobInfo: { services: [] },
  })
  expect(sheet.lines.map(({ expenseItem, pdaLocal }) => [expenseItem, pdaLocal])).toEqual([
    ['Port dues', 2100],
  ])
})

test('what was offered for a purpose that the owner has withdrawn, or typed there, moves with its cost', () => {
  const cargo = { services: [line('Port dues', 2060, 290.14), line('Tugs', 710, 100)] }
  const watch = line('Bunker watch', 142, 20)
  const account = {
    ...usual,
    cargoOperationsJobInfo: cargo,
    bunkeringOperationsJobInfo: { services: [watch] },
  }
  const sheet = new CostSheet(false)
  sheet.fill(['CARGO_OPERATIONS', 'BUNKERING_OPERATIONS'], account, account)
  sheet.typeLocal(sheet.groups[0]?.costs[1] as Cost, '800')
  const services = [line('Port dues', 2000, 281.69), line('Tugs', 700, 98.59), watch]
  const now = { ...usual, cargoOperationsJobInfo: undefined, bunkeringOperationsJobInfo: { services } }
  sheet.fill(['BUNKERING_OPERATIONS'], account, now)
  const costs = sheet.lines.map(({ expenseItem, pdaLocal }) => [expenseItem, pdaLocal])
  expect(Object.fromEntries(costs)).toEqual({ 'Port dues': 2060, Tugs: 800, 'Bunker watch': 142 })
})

test.each([
  ['leaves out a service that the owner has withdrawn', ['Launch'], ['Launch', 'Gangway']],
  ['leaves out those that the owner has replaced', ['Fresh water'], ['Gangway']],
  [
    'keeps all where one is listed in another language',
    ['船员换班', 'Launch'],
    ['Crew change', 'Launch', 'Gangway'],
  ],
  ['keeps all where none is listed', [], ['Crew change', 'Launch', 'Gangway']],
])('a revised estimate %s', (_, asked, kept) => {
  const gangway = { ...line('Gangway', 71, 10), addType: 'ADDED' }
  const offered = { services: [line('Crew change', 710, 100), line('Launch', 355, 50), gangway] }
  const port = { selectedCurrency: 'CNY', exchangeRate: 7.1 }
  const now = { ...port, husbandryJobInfo: { services: asked.map((expenseItem) => ({ expenseItem })) } }
  const sheet = new CostSheet(false)
  sheet.fill(['HUSBANDRY'], { ...port, husbandryJobInfo: offered }, now)
  expect(sheet.lines.map(({ expenseItem }) => expenseItem)).toEqual(kept)
})

test('a list of usual costs that comes empty takes no price away', () => {
  const { sheet, costs } = sheetOf()
  sheet.typeLocal(costs[1] as Cost, '999')
  const cargoOperationsJobInfo = { services: [line('Port dues', 1000, 140.85)] }
  sheet.fill(
    ['CARGO_OPERATIONS'],
    { ...usual, cargoOperationsJobInfo },
    { ...usual, cargoOperationsJobInfo: undefined },
  )
  expect(sheet.total.local).toBe(1999)
})

test('in a port that counts in dollars, what a colleague has sent in another currency is read in dollars', () => {
  const sheet = new CostSheet(false)
  const cargoOperationsJobInfo = { services: [line('Port dues', 1000, 1000)] }
  const inDollars = { selectedCurrency: 'USD', exchangeRate: 0, cargoOperationsJobInfo }
  sheet.fill(['CARGO_OPERATIONS'], undefined, inDollars)
  const sent = { services: [line('Port dues', 1620, 1200)] }
  const account = { selectedCurrency: 'SGD', exchangeRate: 1.35, cargoOperationsJobInfo: sent }
  sheet.fill(['CARGO_OPERATIONS'], account, inDollars)
  expect(sheet.findFault()).toBeUndefined()
  expect(sheet.total).toEqual({ local: 1200, dollars: 1200 })
})

test('what the agency has added itself keeps its new amount, also when a colleague has left it out meanwhile', () => {
  const gangway = { ...line('Gangway', 71, 10), addType: 'ADDED' }
  const withGangway = { services: [...(usual.cargoOperationsJobInfo?.services ?? []), gangway] }
  const sheet = new CostSheet(false)
  sheet.fill(['CARGO_OPERATIONS'], { ...usual, cargoOperationsJobInfo: withGangway }, usual)
  sheet.typeLocal(sheet.groups[0]?.costs[2] as Cost, '142')
  sheet.fill(['CARGO_OPERATIONS'], usual, usual)
  expect(sheet.lines.map(({ pdaLocal }) => pdaLocal)).toContain(142)
})

test.each([0, 1.35])(
  'in a port that counts in dollars, a revised estimate begins as it was sent (rate %s)',
  (rate) => {
    const inDollars = {
      selectedCurrency: 'USD',
      exchangeRate: rate,
      cargoOperationsJobInfo: { services: [line('Port dues', 1000, 1000)] },
    }
    const sheet = new CostSheet(false)
    sheet.fill(['CARGO_OPERATIONS'], { ...inDollars, exchangeRate: 1 }, inDollars)
    expect(sheet.total.dollars).toBe(1000)
  },
)

test('an account that has come meanwhile doubles nothing, and asks for what is new', () => {
  const { sheet, group } = sheetOf()
  for (const amount of ['100', '200']) {
    sheet.add(group)
    const cost = group.costs.at(-1) as Cost
    sheet.setName(cost, 'Gangway')
    sheet.typeLocal(cost, amount)
  }
  const sent: AccountDetails = { ...sheet.details }
  sheet.fill(['CARGO_OPERATIONS'], sent, usual)
  expect(sheet.total.local).toBe(1655.5)

  // Both purposes have a cost of this name.
  const bunkeringOperationsJobInfo = { services: [line('Tugs', 71, 10)] }
  const dues = {
    ...line('Port dues', 1000, 140.85),
    expenseItemFields: [{ fieldName: 'Days', fieldValue: '3' }],
  }
  const revised = new CostSheet(false)
  revised.fill(['CARGO_OPERATIONS'], sent, usual)
  revised.typeLocal(revised.groups[0]?.costs[3] as Cost, '250')
  revised.fill(['CARGO_OPERATIONS', 'BUNKERING_OPERATIONS'], sent, {
    ...usual,
    bunkeringOperationsJobInfo,
    cargoOperationsJobInfo: { services: [dues, line('Tugs', 355.5, 50.07)] },
  })
  expect(revised.lines[0]).toEqual(dues)
  expect(revised.lines.map(({ pdaLocal }) => pdaLocal)).toEqual([1000, 355.5, 100, 250, 71])
})

test('a cost that was added beside one of its name without an amount is there once when the account comes again', () => {
  const services = [line('Port dues', 710, 100), { expenseItem: 'Launch' }]
  const unpriced = { ...usual, cargoOperationsJobInfo: { services } }
  const sheet = new CostSheet(false)
  sheet.fill(['CARGO_OPERATIONS'], undefined, unpriced)
  const [group] = sheet.groups
  sheet.add(group as never)
  const launch = group?.costs.at(-1) as Cost
  sheet.setName(launch, 'Launch')
  sheet.typeLocal(launch, '1420')
  sheet.fill(['CARGO_OPERATIONS'], { ...sheet.details }, unpriced)
  expect(sheet.total).toEqual({ local: 2130, dollars: 300 })
})

test('an account that comes again as it was changes no sum, whatever was typed and chosen meanwhile', () => {
  const services = [{ expenseItem: 'Tugs' }, ...(usual.cargoOperationsJobInfo?.services ?? [])]
  const asked = { ...usual, cargoOperationsJobInfo: { services } }
  const sheet = new CostSheet(false)
  for (const account of [undefined, usual]) {
    const comeAgain = () => sheet.fill(['CARGO_OPERATIONS'], account, asked)
    comeAgain()
    const group = sheet.groups[0] as CostGroup
    const [open] = group.costs.filter(({ name, typed }) => name === 'Tugs' && !typed)
    if (open) sheet.typeLocal(open, '3000')
    sheet.add(group)
    sheet.setName(group.costs.at(-1) as Cost, 'Tugs')
    sheet.setRate('7.81')
    sheet.setCurrency('USD')
    const { total } = sheet
    const costs = [...group.costs]
    comeAgain()
    expect(sheet.total).toEqual(total)
    // The same ones: others would take the cursor away.
    expect(sheet.groups[0]?.costs.every((cost, place) => cost === costs[place])).toBe(true)
  }
})

test('what is typed stays in place while the costs come again, and so does the rate where there is none that day', () => {
  const { sheet, costs } = sheetOf()
  sheet.typeLocal(costs[1] as Cost, '12.')
  for (const [typedRate, exchangeRate] of [
    ['7.1', 0],
    ['7.10', 7.2],
  ] as const) {
    sheet.setRate(typedRate)
    sheet.fill(['CARGO_OPERATIONS'], undefined, { ...usual, exchangeRate })
    expect(sheet.typedRate).toBe(typedRate)
  }
  expect(sheet.groups[0]?.costs[1]).toBe(costs[1])
  expect(costs[1]?.typed).toBe('12.')
})

test('an account that a colleague has sent in dollars meanwhile is worth the same here', () => {
  const { sheet } = sheetOf()
  const inDollars = { selectedCurrency: 'USD', exchangeRate: 1 }
  const job = { services: [line('Port dues', 200, 200), line('Tugs', 60, 60)] }
  sheet.fill(['CARGO_OPERATIONS'], { ...inDollars, cargoOperationsJobInfo: job }, usual)
  expect([sheet.currency, sheet.total.dollars]).toEqual(['USD', 260])
  sheet.setCurrency('CNY')
  expect(sheet.total).toEqual({ local: 1846, dollars: 260 })
})

test('at another rate the estimate keeps its dollars, and what was paid its local amount', () => {
  const account = { ...sheetOf().sheet.details, prefund: '60%' }
  const { sheet, costs } = sheetOf(true, account)
  const [dues, tugs] = costs
  if (!dues || !tugs) throw new Error('Lines are missing')
  // Rounded from dollars it would be 1,000.04, and differ from itself.
  expect([sheet.varianceOf(dues), sheet.total]).toEqual([0, { local: 1355.5, dollars: 190.92 }])
  sheet.typeLocal(tugs, '0')
  sheet.setRate('7.2')
  expect(amounts(sheet)).toEqual([
    // The owner has accepted these, at the rate of then.
    [1000, 140.85, 1000, 138.89],
    [355.5, 50.07, 0, 0],
  ])
  sheet.typeLocal(tugs, '')
  const again = sheetOf(true, { ...account, ...sheet.details }).sheet
  expect(again.total).toEqual({ local: 1000, dollars: 138.89 })
  expect(again.estimated).toEqual({ local: 1374.62, dollars: 190.92 })
})

test('what another client has estimated without rounding keeps its local amount at another rate too', () => {
  const services = [line('Port dues', 1000, 1000 / 7.1)]
  const { sheet } = sheetOf(true, { ...usual, cargoOperationsJobInfo: { services } })
  expect(sheet.total).toEqual({ local: 1000, dollars: 140.85 })
  sheet.setRate('7.2')
  expect(sheet.total).toEqual({ local: 1000, dollars: 138.89 })
})

test('a cost is the same one when the server numbers it as it is saved, and anew each time', () => {
  const { sheet, costs } = sheetOf()
  sheet.typeLocal(costs[1] as Cost, '999')
  const saved = (from: number): AccountDetails => ({
    ...usual,
    cargoOperationsJobInfo: {
      services: [line('Port dues', 1000, 140.85), line('Tugs', 6494, 914.65)].map((one, index) => ({
        ...one,
        expenseId: String(from + index),
      })),
    },
  })
  for (const from of [1, 3]) {
    sheet.fill(['CARGO_OPERATIONS'], saved(from), usual)
    expect(sheet.lines.map(({ pdaLocal }) => pdaLocal)).toEqual([1000, 999])
  }
  // Nor does it wait once more beside its own line.
  expect(sheet.groups[0]?.costs).toHaveLength(2)
})

test('amounts that others have rounded in their own way go out as they were read', () => {
  const services = [line('Port dues', 1350, 1000), line('Launch', 120, 88.9)]
  const account = { selectedCurrency: 'SGD', exchangeRate: 1.35, cargoOperationsJobInfo: { services } }
  for (const isFinal of [false, true]) {
    const { sheet } = sheetOf(isFinal, account)
    expect(sheet.total).toEqual({ local: 1470, dollars: 1088.9 })
    sheet.setRate('1.3')
    // 1,350 / 1.3 = 1,038.46, and 120 / 1.3 = 92.31.
    expect(sheet.total).toEqual({ local: 1470, dollars: 1130.77 })
  }
  expect(sheetOf(true, account).sheet.estimated).toEqual({ local: 1470, dollars: 1088.9 })
})

test.each([
  ['the owner has accepted', {}, 'Accepted Survey'],
  ['the agency has named in its final account', { actLocal: 710, actUsd: 100 }, 'Straits Survey'],
])('a final account says who bunkers the vessel: whom %s', (_, paid, bunkerSurveyor) => {
  const sheet = new CostSheet(true)
  const services = [{ ...line('VLSFO', 710, 100), ...paid }]
  const bunkeringOperationsJobInfo = { services, bunkerSurveyor: 'Straits Survey' }
  const named = { bunkerSupplier: 'Kelong Bunkers', bunkerSurveyor: 'Accepted Survey' }
  sheet.fill(['BUNKERING_OPERATIONS'], { ...usual, bunkeringOperationsJobInfo }, undefined, named)
  expect(sheet.details.bunkeringOperationsJobInfo).toMatchObject({
    bunkerSupplier: 'Kelong Bunkers',
    bunkerSurveyor,
  })
})

test('whoever has only given a reason reads the amount that a colleague has sent since', () => {
  const account = (actLocal: number, actUsd: number) => ({
    ...usual,
    cargoOperationsJobInfo: { services: [{ ...line('Tugs', 355.5, 50.07), actLocal, actUsd }] },
  })
  const { sheet, costs } = sheetOf(true, account(400, 56.34))
  sheet.setReason(costs[0] as Cost, 'One more tug')
  sheet.fill(['CARGO_OPERATIONS'], account(711, 100.14))
  expect(sheet.lines).toEqual([expect.objectContaining({ actLocal: 711, reason: 'One more tug' })])
})
