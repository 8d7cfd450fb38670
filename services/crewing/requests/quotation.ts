/*
 * Lays out a crewing quotation as groups of fields and tells how the entered values are named when
 * they are sent. Wages are entered per rank and hiring costs once, and a summary puts both in one
 * table. The field names made in groups and in parameters must agree, or a value would not be
 * found.
 */
import { groupOf, linesOf, price, type Quoting } from '../../market/request/quotations/says'

/** What a rank costs: the name of each field, and its title. */
const WAGES = {
  monthlyCrewWage: 'lang_Monthly_Crew_Wage',
  manningFee: 'lang_Manning_Fee',
  socialSecurity: 'lang_Social_Security',
  unionFee: 'lang_Union_Fee',
  daily: 'lang_Daily_Rate',
}
/** And what hiring it costs besides. */
const HIRING = {
  mobilisationCost: 'lang_Mobilisation_Cost',
  recruitmentFee: 'lang_Recruitment_Fee',
  workingGearFee: 'lang_Working_Gear',
  medicalCheckFee: 'lang_Medical_Check',
  communicationFee: 'lang_Communication_Fee',
}
const NEEDED = ['monthlyCrewWage', 'manningFee']

/**
 * The order of the entries is the order of the fields and of the summary's rows.
 */
const wages = Object.entries(WAGES)
const hiring = Object.entries(HIRING)

/**
 * All optional, since there may be no terms yet.
 */
interface CrewTerms {
  otherCost?: Record<string, { inputCost: unknown; monthlyCost: number; yearlyCost: number } | undefined>
  sumCost?: Record<string, { monthly: number; yearly: number } | undefined>
  totalMonthlyCost?: number
  totalYearlyCost?: number
}

export const quotation: Quoting = {
  hasPages: true,
  groups(request, terms, tell, say) {
    const { otherCost = {}, sumCost = {}, totalMonthlyCost, totalYearlyCost } = terms as CrewTerms
    const ranks = linesOf(request).map(({ rank, vacancy, contractMths }, index) => {
      // Offered rows belong to ranks by position, not by name.
      const offered = linesOf(terms)[index]
      // The index keeps the ranks apart: the second rank's wage is entered as monthlyCrewWage1.
      const costs = wages.map(([name, title]) =>
        tell(title, offered?.[name], price(name + index, NEEDED.includes(name))),
      )
      return groupOf('Crew_Wages', costs, { rank, number: vacancy, contractMonth: contractMths })
    })
    const others = hiring.map(([name, title]) => tell(title, otherCost[name]?.inputCost, price(name)))
    // Wages have their sums in sumCost and hiring costs in otherCost; what is in neither shows as
    // 0.
    const table = [...wages, ...hiring].map(([name, title]) => ({
      title: say(title),
      name,
      monthlyCost: sumCost[name]?.monthly ?? otherCost[name]?.monthlyCost ?? 0,
      yearlyCost: sumCost[name]?.yearly ?? otherCost[name]?.yearlyCost ?? 0,
    }))
    const totals = { totalMonthlyCost, totalYearlyCost, hideGroupHeader: true }
    const summary = [groupOf('Summary', table, totals)]
    return [...ranks, groupOf('Quotation_Details', others), groupOf('Summary', summary)]
  },
  // The values here are names of inputs, not amounts: the second rank gets manningFee:
  // 'manningFee1', as named in groups.
  parameters: (request) => ({
    productList: linesOf(request).map(({ vacancy, contractMths }, index) => ({
      vacancy,
      contractMths,
      ...Object.fromEntries(wages.map(([name]) => [name, name + index])),
    })),
    otherCost: Object.fromEntries(hiring.map(([name]) => [name, name])),
    sumCost: Object.fromEntries(wages.map(([name]) => [name, name])),
  }),
}
