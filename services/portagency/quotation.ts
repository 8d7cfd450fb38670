import { languages } from '@/core/language/languages'
import { groupOf, type Quoting } from '../market/request/quotations/says'
import type { Quotation } from '../market/request/terms'
import { type Say, textsIn } from '../market/texts'

/** What a call usually costs. A seller adds other expenses to each group. */
const EXPENSES: Record<string, [title: string, ...usual: string[]]> = {
  portExpenseItem: ['PA_Port_expenses', 'PA_Port_dues', 'HM_tools_pda_pilotage', 'HM_tools_pda_towage'],
  agencyItem: ['PA_Agency_fee', 'PA_Agency_fee'],
  husbandryItem: ['PA_Husbandry'],
  optDiscountItem: ['SS_discount', 'SS_discount'],
}

const usualKeys = Object.values(EXPENSES).flatMap(([, ...usual]) => usual)

/** A usual expense was named in its seller's language; the buyer has another. */
const readAs = (title: string, say: Say) =>
  say(usualKeys.find((key) => languages.some(({ dicKey }) => textsIn(dicKey)(key) === title)) ?? title)

interface Expense {
  title: string
  pdaUsd: number
  pdaLocal: number
}

function expensesOf(terms: Quotation, say: Say, isWritten: boolean) {
  const groups = Object.entries(EXPENSES).map(([name, [title, ...usual]]) => {
    const offered = terms[name] as Expense[] | undefined
    const written = offered?.map(({ title: item, pdaUsd, pdaLocal }) => ({
      title: readAs(item, say),
      pdaUsd: String(pdaUsd),
      pdaLocal: String(pdaLocal),
    }))
    const blank = isWritten ? usual.map((item) => ({ title: say(item), pdaUsd: '', pdaLocal: '' })) : []
    return { name, title: say(title), items: written?.length ? written : blank }
  })
  return isWritten ? groups : groups.filter(({ items }) => items.length)
}

export const quotation: Quoting = {
  groups(_, terms, tell, say, isWritten) {
    const { currency, rate, usdTotal, localTotal } = terms
    const prefund = terms.prefund === true
    const answer = `${say('PA_Pre_funding')}: ${say(prefund ? 'lang_Yes' : 'lang_No')}`
    const prefunding = tell('PA_Pre_funding', isWritten ? prefund : answer, {
      ...{ component: 'CheckItem', destKey: 'prefund', text: 'PA_Pre_funding', checked: prefund },
    })
    return [
      groupOf('Quotation_Details', expensesOf(terms, say, isWritten), {
        ...{ currency, rate, usdTotal, localTotal, must: true },
      }),
      groupOf('Payment_Method', [prefunding]),
    ]
  },
  parameters: () => ({
    expense: Object.keys(EXPENSES),
    currency: 'currency',
    rate: 'rate',
    prefund: 'prefund',
  }),
}
