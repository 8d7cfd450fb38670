import { accountOfDevice } from '../chat/accounts'
import { takeOver } from '../chat/conversations'
import { companies } from '../records/companies'
import { accounts, findUser, hasEmail, type User, users } from '../records/users'
import { bidsOf, type Deal, deals, findDeal, type Party, requestOf, type Side } from './deals'

/** Nobody signs in for the platform's own company: this account answers for it. */
const isStandIn = ({ email }: User) => email === accounts.supplier
export const platform = () => companies.find(({ bizType }) => bizType === 'hrb_supplier')

/** The platform's bid stays open where the company of its stand-in was asked too: nobody bids against itself. */
function isForStandIn(bid: Deal, user: User) {
  const request = requestOf(bid)
  const isAsked = request && bidsOf(request).some(({ seller }) => seller?.companyId === user.companyId)
  const isOwn = bid.buyer?.userId === user.id
  return isStandIn(user) && bid.seller?.companyId === platform()?.id && !isAsked && !isOwn
}

/** Whether a caller may act for a side. Without a user it is a guest, whose key is the record's id. */
export function isSide(deal: Deal, side: Side, user?: User) {
  const party = deal[side]
  if (!party) return false
  if (!user) return party.deviceId !== undefined
  if (party.companyId) return party.companyId === user.companyId || isForStandIn(deal, user)
  return party.userId === user.id
}

export const sideOf = (deal: Deal, user?: User): Side | undefined =>
  (['buyer', 'seller'] as const).find((side) => isSide(deal, side, user))

/** Its seller knows the id of a guest's request too, and does not become a guest by it. */
export const isAsked = (request: Deal, user?: User) =>
  user !== undefined && bidsOf(request).some((bid) => isSide(bid, 'seller', user))

/** A guest's request is also for whoever has signed in on that phone. */
export const readsAsBuyer = (request: Deal, user?: User) =>
  isSide(request, 'buyer', user) || (isSide(request, 'buyer') && !isAsked(request, user))

/** The users who act for a side, first whoever deals with it: none for guests and for companies without users. */
export function usersOf(deal: Deal, side: Side) {
  const isFirst = ({ id }: User) => Number(id === deal[side]?.userId)
  return users.filter((user) => isSide(deal, side, user)).sort((a, b) => isFirst(b) - isFirst(a))
}

export const sellerOf = ({ seller }: Deal) => companies.find(({ id }) => id === seller?.companyId)

export const buyerOf = ({ buyer }: Deal) => users.find(({ id }) => id === buyer?.userId)

/**
 * What a device sent as a guest is the user's from the first sign-in on. With an e-mail address, it waits for its owner: the
 * user with that address, or whoever that guest has registered as.
 */
export function belongTo(user: User, deviceId: string, isMeant = (_deal: Deal) => true) {
  const isGuest = Boolean(deviceId) && user.guestId === accountOfDevice(deviceId).imUserName
  // Users and companies have none: a call without one claims nothing.
  const isFrom = ({ email, ...sender }: Party) =>
    Boolean(deviceId) && sender.deviceId === deviceId && (!email || isGuest || hasEmail(user, email))
  for (const deal of deals.filter(isMeant))
    for (const side of ['buyer', 'seller'] as const)
      if (deal[side] && isFrom(deal[side])) deal[side] = { userId: user.id, wasGuest: true }
  if (!deviceId) return
  takeOver(deviceId, user, (id) => {
    const { buyer, seller } = findDeal(id) ?? {}
    return [buyer, seller].some((party) => party?.deviceId === deviceId)
  })
}

/** The companies of the sample accounts, and others by the beginning of their names. */
export function companyNamed(name: string) {
  const company = companies.find((entry) => entry.name.startsWith(name))
  if (!company) throw new Error(`No company ${name}`)
  return company.id
}

export function userNamed(account: keyof typeof accounts) {
  const user = findUser(accounts[account])
  if (!user) throw new Error(`No sample user ${account}`)
  return user
}
