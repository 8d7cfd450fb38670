/*
 * Turns the terms of a port agency's quotation into the groups that are shown or written into a
 * form. Expenses are collected by kind first; a reader then gets them as rows of text, a form gets
 * them as they were sent.
 */
import { portExpenses } from '@/core/settings/codes'
import { groupOf, type Quoting, usd } from '../market/request/quotations/says'
import type { Quotation } from '../market/request/terms'

interface Expense {
  title: string
  pdaUsd: number
  pdaLocal: number
}

const KINDS = Object.values(portExpenses)

/** A group comes back as it was sent. */
const expensesOf = (terms: Quotation) =>
  Object.fromEntries(
    KINDS.flatMap((kind) => {
      const items = terms[kind] as Expense[] | undefined
      // Kinds without items vanish here, so no empty group is shown.
      return items?.length ? [[kind, items]] : []
    }),
  )

export const quotation: Quoting = {
  groups(_, terms, tell, say, isWritten) {
    const { currency, rate, usdTotal, localTotal } = terms
    const expenses = expensesOf(terms)
    // A discount is stored as a positive amount and turned only for display: 50 is shown as -50.
    const rows = Object.entries(expenses).flatMap(([kind, items]: [string, Expense[]]) =>
      items.map(({ title, pdaUsd }) => ({
        title,
        content: usd(kind === portExpenses.discount ? -pdaUsd : pdaUsd),
      })),
    )
    const total = { title: say('lang_Total_Amount'), content: { usdTotal, localTotal, currency } }
    const prefund = terms.prefund === true
    const answer = `${say('PA_Pre_funding')}: ${say(prefund ? 'lang_Yes' : 'lang_No')}`
    const prefunding = tell('PA_Pre_funding', isWritten ? prefund : answer, {
      component: 'CheckItem',
      destKey: 'prefund',
      text: 'PA_Pre_funding',
      checked: prefund,
    })
    // `flat` spreads the rows but keeps `expenses` as one object, and an absent currency leaves no
    // total: two rows with a currency give three parts, without one two.
    const parts = [isWritten ? expenses : rows, currency ? total : []].flat()
    return [
      groupOf('Quotation_Details', parts, { rate, must: true }),
      groupOf('Payment_Method', [prefunding]),
    ]
  },
  parameters: () => ({ expense: KINDS, currency: 'currency', rate: 'rate', prefund: 'prefund' }),
}
