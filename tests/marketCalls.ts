import { services } from '@services/app'
import { companyNamed, userNamed } from '@services/market/parties'
import { newId } from '@services/records/lists'
import { type accounts, type User, users } from '@services/records/users'
import { issueToken } from '@services/session'
import { addressOf, type Operation } from '@/core/settings/operations'

/** Speaks to the services as a user's phone does, or as a guest's. */
export const callerFor = (user?: User, language = 'en') => {
  const call = async (method: string, to: string | Operation, body?: object) => {
    const address = typeof to === 'string' ? to : addressOf(to)
    const headers = { language, ...(user && { authorization: await issueToken(user) }) }
    const reply = await services.request(address, { method, headers, body: body && JSON.stringify(body) })
    // Some ids travel as numbers, with more digits than a number keeps.
    return JSON.parse((await reply.text()).replace(/:(\d{16,19})(?=[,}])/g, ':"$1"'))
  }
  return {
    get: (address: string | Operation) => call('GET', address),
    post: (address: string | Operation, body: object = {}) => call('POST', address, body),
    put: (address: string | Operation, body?: object) => call('PUT', address, body),
    delete: (address: string | Operation) => call('DELETE', address),
  }
}

export const signedIn = (account: keyof typeof accounts, language?: string) =>
  callerFor(userNamed(account), language)

/** Only one of the sample accounts sells: another supplier needs a user first. */
export function hire(companyName: string) {
  const user = { ...userNamed('supplier'), id: newId(), email: 'hired', companyId: companyNamed(companyName) }
  users.push(user)
  return callerFor(user)
}
