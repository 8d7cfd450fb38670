import { marineOrderTypes } from '@/core/settings/codes'

/** The services that have forms of their own. */
export const SERVICE_TYPE = {
  OIL_SPILL: '1-OS',
  TUG_BOAT: '1-TB',
  DIVER: '1-D',
  CUSTOMISED_SERVICES: '3-CS',
  HELICOPTER: '2-HSS',
  TANK_CLEANING: '2-D',
} as const

/** Help that cannot wait. */
export const serviceCodeData: readonly string[] = [
  SERVICE_TYPE.OIL_SPILL,
  SERVICE_TYPE.TUG_BOAT,
  SERVICE_TYPE.DIVER,
]

/** What is ordered, which decides what its form and its page ask and show. */
export type OrderKind =
  'catalogue' | 'helicopter' | 'tanks' | 'technical' | 'emergency' | 'custom' | 'cash' | 'endorsement'

/** Of these there is one each. */
export const BY_CODE: Record<string, 'helicopter' | 'tanks' | undefined> = {
  [SERVICE_TYPE.HELICOPTER]: 'helicopter',
  [SERVICE_TYPE.TANK_CLEANING]: 'tanks',
}

interface Named {
  type?: number
  serviceId?: string | number
  serviceCode?: string
}

const BY_ID: Record<string, OrderKind | undefined> = { 4: 'helicopter', 5: 'tanks' }
/** Of the first generation. Since then any service may have such an id. */
const FIRST_TECHNICAL: readonly string[] = ['6', '7', '8', '9']

const { first, firstReadOnly, ...current } = marineOrderTypes
const CURRENT: readonly number[] = Object.values(current)
const ENDORSEMENTS: readonly number[] = [current.endorsement, current.unshownEndorsement]

/** Orders of the first generation are followed and reviewed, and never paid here. */
export const isNewOrder = (type?: number | string) => CURRENT.includes(Number(type))

export function kindOf({ type, serviceId = '', serviceCode = '' }: Named): OrderKind {
  if (Number(type) === current.cash) return 'cash'
  if (ENDORSEMENTS.includes(Number(type))) return 'endorsement'
  if (serviceCode === SERVICE_TYPE.CUSTOMISED_SERVICES) return 'custom'
  if (serviceCodeData.includes(serviceCode)) return 'emergency'
  const id = String(serviceId)
  const isTechnical = isNewOrder(type) ? serviceCode.startsWith('3-') : FIRST_TECHNICAL.includes(id)
  return BY_CODE[serviceCode] ?? BY_ID[id] ?? (isTechnical ? 'technical' : 'catalogue')
}

interface Ordered {
  type: number
  kind?: OrderKind
  details: { serviceInfos: readonly Named[] }
}

/** Where its service has no code, its page may know. */
export function kindOfOrder({ type, kind, details: { serviceInfos } }: Ordered): OrderKind {
  const [service] = serviceInfos
  return (!service?.serviceCode && kind) || kindOf({ type, ...service })
}

/** Such an order is only read, once its quotation is accepted. */
export const isReadOnly = (type?: number | string) => Number(type) === firstReadOnly
