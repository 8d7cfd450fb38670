import { deskSteps } from '../market/operator'
import { waitsFor } from '../market/waiting'
import { companies } from '../records/companies'
import { onReset } from '../records/lists'
import { centsOf, currencyOf } from './amounts'
import { BANK, book, cashOf } from './books'
import type { Form } from './codes'
import { Refusal } from './refusal'

const PATIENCE = 30_000

/** What the operator's people have to do. Another request of the same name takes the place of the first. */
const requests = new Map<string, { time: number; run: () => void }>()
onReset(() => requests.clear())

/** They take half a minute; samples wait until somebody hurries them. */
export const askDesk = (name: string, run: () => void, time = Date.now() + PATIENCE) =>
  void requests.set(name, { time, run })

export const dropRequest = (name: string) => void requests.delete(name)

waitsFor(() =>
  [...requests].map(([name, { time, run }]) => ({
    time,
    byDesk: true,
    happen() {
      requests.delete(name)
      run()
    },
  })),
)

/** A step that the desk takes by name, on the record with this id. */
export function deskStep(name: string, take: (id: string, form: Form) => void) {
  deskSteps[name] = (id, form) => {
    try {
      take(id, form as Form)
    } catch (error) {
      if (error instanceof Refusal) return error.message
      throw error
    }
  }
}

deskStep('top-up', (id, { amount, currency }) => {
  if (!companies.some((company) => company.id === id)) throw new Refusal('There is no such company')
  book({ from: BANK, to: cashOf(id), cents: centsOf(amount), currency: currencyOf(currency) })
})
