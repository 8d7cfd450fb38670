import { createHash, randomUUID } from 'node:crypto'
import { BizType } from '@/chat/ChatConstants'
import type { ChatAccount, ChatUser } from '@/chat/records'
import { badgeOf } from '../pictures'
import { companies } from '../records/companies'
import { onReset } from '../records/lists'
import { companyOf, type User, users } from '../records/users'

export interface Account extends ChatAccount {
  /** A guest is known by the device. */
  deviceId?: string
  /** The line of business whose customer service it is. */
  desk?: BizType
}

const accounts = new Map<string, Account>()
onReset(() => accounts.clear())

function keep(imUserName: string, details: Omit<Account, 'imUserName' | 'imPassword'>) {
  const account = accounts.get(imUserName) ?? { imUserName, imPassword: randomUUID(), imNickName: '' }
  // Names and pictures change in the profile.
  Object.assign(account, details)
  accounts.set(imUserName, account)
  return account
}

export function accountOfUser(user: User): Account {
  const company = companyOf(user)
  return keep(`im${user.id}`, {
    imNickName: user.name,
    userName: user.name,
    companyName: company?.name ?? user.companyName ?? '',
    userAvatarUrl: user.avatar,
    companyUserAvatarUrl: company?.logoUrl,
    userType: 'CUSTOMER',
  })
}

/** The device's id lets a guest in: the chat id, which others see, must not tell it. */
const guestName = (deviceId: string) =>
  `guest-${createHash('sha256').update(deviceId).digest('hex').slice(0, 16)}`

export const accountOfDevice = (deviceId: string): Account =>
  keep(guestName(deviceId), {
    deviceId,
    imNickName: `Guest ${guestName(deviceId).slice(-4).toUpperCase()}`,
    userAvatarUrl: badgeOf('Guest'),
    userType: 'CUSTOMER',
  })

const DESKS: Record<BizType, string> = {
  COMMON: 'Harborly Help Desk',
  SUPPLY: 'Harborly Ship Supply Desk',
  CHARTERING: 'Harborly Chartering Desk',
  CREWING: 'Harborly Crewing Desk',
  SNP: 'Harborly Ship Sales Desk',
  PORT_AGENCY: 'Harborly Port Agency Desk',
  INSURANCE: 'Harborly Insurance Desk',
  MARINE_SERVICE: 'Harborly Marine Service Desk',
  BUNKERING: 'Harborly Bunker Desk',
  CREDIT: 'Harborly Credit Desk',
}

/** The customer service of a line of business. */
export const deskOf = (bizType: string): Account | undefined => {
  const name = DESKS[bizType as BizType]
  return name
    ? keep(`desk-${bizType.toLowerCase()}`, {
        imNickName: name,
        userAvatarUrl: badgeOf(name),
        userType: 'SERVICE',
        desk: bizType as BizType,
      })
    : undefined
}

/** The person who answers for a company that has no user of its own here. */
export function contactOf(companyName: string): Account {
  const company = companies.find(({ name }) => name.startsWith(companyName))
  return keep(`contact-${company?.id}`, {
    imNickName: company?.contactName ?? '',
    companyName: company?.name,
    userAvatarUrl: badgeOf(company?.contactName ?? ''),
    companyUserAvatarUrl: company?.logoUrl,
    userType: 'CUSTOMER',
  })
}

/** Everybody has an account from the start, whether or not they have signed in. */
export function findAccount(imUserName: string) {
  const user = users.find(({ id }) => `im${id}` === imUserName)
  if (user) return accountOfUser(user)
  const desk = Object.values(BizType).find((bizType) => `desk-${bizType.toLowerCase()}` === imUserName)
  return desk ? deskOf(desk) : accounts.get(imUserName)
}

/** What others may know. */
export function publicRecord({ imPassword, deviceId, desk, ...record }: Account): ChatUser {
  return record
}
