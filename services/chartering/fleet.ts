import type { VesselForm } from '@/chartering/api/VesselApi'
import type { CharteringType, CommValue } from '@/chartering/records'
import type { Party } from '../market/deals'
import { companyNamed, userNamed } from '../market/parties'
import { DAY, momentOfDay } from '../market/times'
import { companies } from '../records/companies'
import { newId, sampleId, sampleList } from '../records/lists'
import { openShips } from '../records/openShips'
import { type Port, portAt } from '../records/ports'
import { users } from '../records/users'
import { type Vessel, vessels, vesselsThatOpen } from '../records/vessels'

type Contact = Pick<
  VesselForm,
  'companyName' | 'contactPerson' | 'email' | 'phoneNumber' | 'contactNoCountry' | 'countryCode'
>

/** A vessel of a fleet, and where it will be free: on the market, its listing there. */
export interface FleetVessel extends Contact {
  id: string
  vessel: Vessel
  owner: Party
  isOnMarket: boolean
  isAnonymous: boolean
  charteringType: CharteringType | 'ALL'
  openDate: number
  openPort: Port
  businessType: CommValue
  updated: number
}

export function contactOfCompany(companyId: string): Contact {
  const company = companies.find(({ id }) => id === companyId)
  return {
    companyName: company?.name,
    contactPerson: company?.contactName,
    email: company?.email,
    phoneNumber: company?.phoneNumber,
    contactNoCountry: company?.phoneDialingCode,
    countryCode: company?.countryCode,
  }
}

type Sample = Pick<FleetVessel, 'vessel' | 'openPort' | 'openDate' | 'isOnMarket' | 'charteringType'> & {
  companyId: string
}

/** The companies of the sample accounts each have six vessels, of which two look for a cargo. */
const ownFleets = (): Sample[] =>
  (['buyer', 'both', 'suspended'] as const).flatMap((account, owner) =>
    vessels.slice(owner * 6, owner * 6 + 6).map((vessel, index): Sample => {
      const { to } = vessel.voyages().leg(Date.now())
      const isOnMarket = account !== 'suspended' && index % 3 === 0
      const { companyId = '' } = userNamed(account)
      const place = { openPort: to.port, openDate: isOnMarket ? momentOfDay(to.left) : Date.now() }
      return { vessel, companyId, isOnMarket, charteringType: 'ALL', ...place }
    }),
  )

const marketed = (): Sample[] =>
  openShips.map(({ owner, openPort, openDay, charteringType }, index) => ({
    vessel: vesselsThatOpen[index] as Vessel,
    companyId: companyNamed(owner),
    openPort: portAt(openPort),
    openDate: momentOfDay(Date.now() + (openDay + 0.5) * DAY),
    isOnMarket: true,
    charteringType,
  }))

/** Every owner's vessels, one entry for each. */
export const fleet = sampleList(() =>
  [...marketed(), ...ownFleets()].map(({ companyId, ...sample }, index): FleetVessel => {
    const userId = users.find((user) => user.companyId === companyId)?.id
    return {
      ...sample,
      ...contactOfCompany(companyId),
      id: sampleId('1871000000000000001', index),
      owner: { companyId, userId },
      isAnonymous: index % 11 === 7,
      businessType: index % 5 === 2 ? 'Comm' : 'No-Comm',
      updated: Date.now() - ((index * 7) % 60) * 5 * 3_600_000,
    }
  }),
)

/** One that was posted for matches alone has one too, until its day has come. */
export const hasPosition = ({ isOnMarket, openDate }: FleetVessel) => isOnMarket || openDate > Date.now()

const isSameOwner = (one: Party, other: Party) =>
  one.companyId
    ? one.companyId === other.companyId
    : one.userId
      ? one.userId === other.userId
      : one.deviceId === other.deviceId

/** Puts a vessel into a fleet. There already, its entry changes. */
export function enter(entry: Omit<FleetVessel, 'id' | 'updated'>) {
  const known = fleet.find(({ vessel, owner }) => vessel === entry.vessel && isSameOwner(owner, entry.owner))
  if (known) return Object.assign(known, entry, { updated: Date.now() })
  const added = { ...entry, id: newId(), updated: Date.now() }
  fleet.push(added)
  return added
}

/** What a phone has posted as a guest's belongs to whoever signs in there. It is newer than what the fleet says. */
export function claimVessels(owner: Party, deviceId: string) {
  for (const entry of fleet.filter((one) => one.owner.deviceId === deviceId)) {
    const before = fleet.findIndex((one) => one.vessel === entry.vessel && isSameOwner(one.owner, owner))
    if (before >= 0) fleet.splice(before, 1)
    entry.owner = owner
  }
}
