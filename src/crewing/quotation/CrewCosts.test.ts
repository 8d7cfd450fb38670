/*
 * Checks the sums of CrewCosts and the body that is sent, using forms filled with typed text. The
 * helpers build the request: rank makes a row whose costs name their fields, and params puts such
 * rows beside one hiring cost and one named sum.
 */
import { filledQuotation, sumsOf } from '../../../tests/quotationForm'
import { trade } from '../trade'
import { CrewCosts } from './CrewCosts'

const costsIn = (...form: [params: object, typed: Record<string, string>]) =>
  sumsOf(filledQuotation(trade, ...form), CrewCosts)

/**
 * The index makes the field names differ by row, so rank(0, …) reads what is typed into
 * monthlyCrewWage0. Social security and union fee are left out and so have no field.
 */
const rank = (index: number, vacancy: number, contractMths?: number) => ({
  vacancy,
  contractMths,
  monthlyCrewWage: `monthlyCrewWage${index}`,
  daily: `daily${index}`,
  manningFee: `manningFee${index}`,
})
const params = (...productList: object[]) => ({
  productList,
  otherCost: { workingGearFee: 'workingGearFee' },
  sumCost: { monthlyCrewWage: 'monthlyCrewWage' },
})

test('wages count by head, days by thirty, and the costs of hiring by how often it is done', () => {
  const crew = costsIn(params(rank(0, 2, 6), rank(1, 1, 12)), {
    monthlyCrewWage0: '1,500',
    monthlyCrewWage1: '',
    daily0: '',
    daily1: '50',
    workingGearFee: '600',
  })
  // 1,500 for each of two heads makes 3000; the empty wage of the second rank adds 0.
  expect(crew.sumOf('monthlyCrewWage')).toEqual({ monthly: 3000, yearly: 36_000 })
  // One head at 50 a day for 30 days makes 1500.
  expect(crew.sumOf('daily')).toEqual({ monthly: 1500, yearly: 18_000 })
  // The first rank costs 600 × 2 × 12 / 6 = 2400 a year and the second 600 × 1 × 12 / 12 = 600,
  // together 3000, or 250 a month.
  expect(crew.sumOf('workingGearFee')).toEqual({ monthly: 250, yearly: 3000 })
  expect(crew.total).toEqual({ monthly: 4750, yearly: 57_000 })
})

test('a rank without a length of contract adds nothing to them', () => {
  // A missing length and a length of 0 are both skipped, which also avoids a division by zero.
  const crew = costsIn(params(rank(0, 2), rank(1, 1, 0)), { workingGearFee: '600' })
  expect(crew.sumOf('workingGearFee')).toEqual({ monthly: 0, yearly: 0 })
})

test('a sum may have a name of its own', () => {
  // The two sums are resolved differently: 's1' by its value, which is a kind of cost, and
  // 'totalManningFee' by the kind contained in its own name, as 'Manning' is none.
  const named = { ...params(rank(0, 2, 6)), sumCost: { totalManningFee: 'Manning', s1: 'monthlyCrewWage' } }
  const sent = filledQuotation(trade, named, { monthlyCrewWage0: '1500', manningFee0: '100' }).submit()
  expect(sent?.sumCost).toEqual({
    totalManningFee: { monthly: 200, yearly: 2400 },
    s1: { monthly: 3000, yearly: 36_000 },
  })
})

test('what is optional and left at 0 goes out empty', () => {
  const typed = { monthlyCrewWage0: '1500', manningFee0: '100', daily0: '0.00', workingGearFee: '' }
  expect(filledQuotation(trade, params(rank(0, 1, 6)), typed).submit()).toMatchObject({
    productList: [{ monthlyCrewWage: 1500, manningFee: 100, daily: '', unionFee: '' }],
    otherCost: { workingGearFee: { inputCost: '' } },
    sumCost: { monthlyCrewWage: { monthly: 1500, yearly: 18_000 } },
    totalMonthlyCost: 1600,
  })
})
