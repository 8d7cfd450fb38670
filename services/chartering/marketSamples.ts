/*
 * Fills the market with sample cargoes. Each sample gets a charterer of its sector, has its
 * relative days turned into dates, and goes through post with a time in the past. What varies
 * between them follows from the index, so each start gives the same mix.
 */
import { companyNamed, userNamed } from '../market/parties'
import { DAY, momentOfDay } from '../market/times'
import { turn } from '../records/lists'
import { portAt } from '../records/ports'
import { companyOf } from '../records/users'
import { type CargoSample, cargoSamples } from './cargoSamples'
import { contactOfCompany } from './fleet'
import { post } from './posting'
import type { CargoDetails } from './records'

/** Who charters in which sector; of the dry cargoes, some belong to a sample account. */
const CHARTERERS: Record<string, string[] | undefined> = {
  'DRY BULK': ['Saltgrass', 'Red Gully', 'Ferncroft', 'Jinhe', 'Red Gully', 'Ferncroft', 'Jinhe'],
  TANKER: ['Coldharbour'],
  GAS: ['Coldharbour'],
  CHEMICAL: ['Tallow Lane'],
}
/**
 * Takes the cargoes of any sector that the table above lacks.
 */
const FOR_OTHERS = ['Short Sea']

function buyerOf(companyId: string) {
  const user = userNamed('cargoOwner')
  // The sample account's company buys as that user, so the cargoes are found as the user's own.
  // Other companies have no user here.
  return companyOf(user)?.id === companyId ? { userId: user.id } : { companyId }
}

const placeAt = (code: string) => {
  if (!code) return undefined
  const { id: portId, name: portName, countryCode: countryCode2d } = portAt(code)
  return { portId, portName, countryCode2d }
}

const dayAfter = (days: number) => momentOfDay(Date.now() + days * DAY)

export function detailsOf(sample: CargoSample, companyId: string, index: number): CargoDetails {
  // The fields named here are converted below or dropped, and the rest passes into the details
  // unchanged.
  const { from, to, port, destination, types, tolerance, postedDaysAgo, remarkZh, ...cargo } = sample
  const isVoyage = cargo.charteringType === 'VC'
  const { phoneNumber: contactNumber, ...contact } = contactOfCompany(companyId)
  return {
    ...cargo,
    ...contact,
    contactNumber,
    ...(isVoyage
      ? { volume: from, loadingPort: placeAt(port), dischargingPort: placeAt(destination) }
      : { volume: from, volumeFrom: from, volumeTo: to, deliveryPort: placeAt(port) }),
    laycanFrom: dayAfter(cargo.laycanFrom),
    laycanTo: dayAfter(cargo.laycanTo),
    cargoStatus: 'MARKET_ORDER',
    anonymous: index % 9 === 4,
    businessType: index % 6 === 1 ? 'Comm' : 'No-Comm',
    known: { types, tolerance, views: (index * 37) % 90, isRecommended: index % 12 === 6 },
  }
}

/** What charterers have posted, the oldest first. */
export function marketSamples() {
  // Counts the cargoes by sector, so that the charterers of each take turns however the sectors
  // are mixed.
  const places: Record<string, number> = {}
  // The entries are numbered before they are reversed, so an index still means the place in
  // cargoSamples.
  for (const [index, sample] of [...cargoSamples.entries()].reverse()) {
    const { vesselType, postedDaysAgo } = sample
    const place = places[vesselType] ?? 0
    places[vesselType] = place + 1
    const companyId = companyNamed(turn(CHARTERERS[vesselType] ?? FOR_OTHERS, place))
    // A minute for each index keeps samples of the same day apart: index 3 is two minutes older
    // than index 1.
    const time = Date.now() - postedDaysAgo * DAY - index * 60_000
    post(buyerOf(companyId), detailsOf(sample, companyId, index), { time })
  }
}
