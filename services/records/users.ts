import { badgeOf } from '../pictures'
import { companies } from './companies'
import { sampleId, sampleList } from './lists'

export interface User {
  id: string
  email: string
  name: string
  avatar: string
  phoneDialingCode: string
  phoneCountryCode: string
  phoneNumber: string
  /** The mainland mobile number that signs in too, once a code has proved it. */
  boundPhone?: string
  companyId?: string
  /** As typed at registration, until the user has a company. */
  companyName?: string
  /** The e-mail address is confirmed. */
  isVerified: boolean
  /** May sign in: who registered by e-mail alone confirms the address first. */
  isActive: boolean
  /** As whom a guest who registered was known before. */
  guestId?: string
  /** Has given up the account, which signs nobody in any more. */
  isClosed?: boolean
  mustRenewPassword?: boolean
  /** The hash; a sample account has none until its password is changed. */
  password?: string
}

/** The password of every sample account. */
export const SAMPLE_PASSWORD = 'harbour-88'

export const accounts = {
  buyer: 'buyer@harborly.example',
  supplier: 'supplier@harborly.example',
  both: 'both@harborly.example',
  cargoOwner: 'cargo@harborly.example',
  suspended: 'suspended@harborly.example',
  newcomer: 'newcomer@harborly.example',
  manning: 'manning@harborly.example',
}

const OWNERS: [string, string, string?][] = [
  [accounts.buyer, 'Mara Lindqvist', 'Northern Lantern'],
  [accounts.supplier, 'Teo Kai Wen', 'Tide and Anvil'],
  [accounts.both, '沈玉兰', 'Amber Quay'],
  [accounts.cargoOwner, 'Ilse Baumgartner', 'Saltgrass'],
  [accounts.suspended, 'Nikos Vardalis', 'Pale Harbour'],
  [accounts.newcomer, 'Priya Raman'],
  [accounts.manning, 'Jun Reyes', 'Seven Ropes'],
]

export const users = sampleList(() =>
  OWNERS.map(([email, name, company], index): User => {
    return {
      id: sampleId('2203850000000000901', index),
      email,
      name,
      avatar: badgeOf(name),
      phoneDialingCode: '65',
      phoneCountryCode: 'SGP',
      phoneNumber: `8123000${index + 1}`,
      boundPhone: `1380000000${index + 1}`,
      companyId: company && companies.find((entry) => entry.name.startsWith(company))?.id,
      isVerified: true,
      isActive: true,
    }
  }),
)

export const hasEmail = ({ email }: User, typed: string) => email.toLowerCase() === typed.toLowerCase()

/** The user with this e-mail address or bound mobile number. */
export const findUser = (identifier = '') =>
  users.find((user) => hasEmail(user, identifier) || (user.boundPhone && user.boundPhone === identifier))

export const companyOf = (user: User) => companies.find(({ id }) => id === user.companyId)
