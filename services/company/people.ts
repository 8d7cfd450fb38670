import type { Context } from 'hono'
import type { Company } from '../records/companies'
import { companyOf } from '../records/users'
import { refused } from '../reply'
import { userOf } from '../session'

type Answer = Response | Promise<Response>

/** For what only the people of a company read and write, and only of their own. */
export const forItsPeople = (answer: (c: Context, company: Company) => Answer) => (c: Context) => {
  const company = companyOf(userOf(c))
  return company ? answer(c, company) : refused(c, 'Only employees of the company can change its pages')
}
