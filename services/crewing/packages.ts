/*
 * Works out what crews cost by joining the pay table with the complements of ship sizes. Pay,
 * counts and ranks are matched by position, so the order of ranks is the key to all three. payOf
 * prices the ranks for a vessel type and nationality, packageOf keeps those a ship needs and adds
 * them up, and packagesFor does so for the sizes of a type.
 */
import type { ManningCrewRow, ManningPackage, Nationality, RankPay } from '@/crewing/manning/records'
import { type Country, countryOf } from '../records/countries'
import { sampleId } from '../records/lists'
import { type Complement, complements, PAY, ranks } from './ranks'

/** By "TANKER PH", in the order of the ranks. */
const rates = new Map(
  PAY.trim()
    .split('\n')
    .map((line) => {
      // Amounts are split at single spaces; a doubled space would shift the rest of the line to
      // the wrong ranks.
      const [vesselType, code, ...amounts] = line.split(' ')
      return [`${vesselType} ${code}`, amounts.map(Number)]
    }),
)

export const nationalities = ['PH', 'IN', 'CN', 'UA', 'ID'].map((code) => countryOf(code) as Country)

export const nationalityOf = (id: unknown) => nationalities.find((country) => country.id === String(id))

export const nationalityRecord = ({ id, iso, name, nameZh }: Country): Nationality => ({
  id,
  iso,
  name,
  nameZh,
})

/**
 * Made from the position in ranks, so reordering them changes the ids.
 */
const rankId = (index: number) => sampleId('1530000000000000001', index)

/** What each rank earns in a month, on ships of a size or, without one, on the usual ones. */
export function payOf(vesselType: string, { iso }: Country, { factor } = { factor: 1 }): RankPay[] {
  // A pair without a line in PAY has no pay at all, which gives an empty list.
  const amounts = rates.get(`${vesselType} ${iso}`) ?? []
  return ranks.flatMap(({ key, isOfficer }, index) => {
    const amount = amounts[index]
    // With a factor of 1.03, a TANKER PH chief officer gets 7550 * 1.03 = 7776.5, rounded to 7800,
    // and a bosun 2120 * 1.03 = 2183.6, rounded to 2180.
    const step = isOfficer ? 50 : 10
    return amount
      ? [{ rank: key, rankId: rankId(index), salary: Math.round((amount * factor) / step) * step }]
      : []
  })
}

export const complementOf = (key?: string) => complements.find((complement) => complement.key === key)

/** A package is known by its size and its nationality: "VLCC-PH". */
export const complementIn = (packetId?: string) => complementOf(packetId?.split('-')[0])

function packageOf(complement: Complement, country: Country): ManningPackage {
  const { vesselType, key: vesselSpecific } = complement
  const packetId = `${vesselSpecific}-${country.iso}`
  const counts = complement.crew.split(' ').map(Number)
  const { id: countryId, name: countryName, nameZh: countryNameZh } = country
  const countryInfo = { id: countryId, countryName, countryNameZh }
  const crew = payOf(vesselType, country, complement).flatMap((pay): ManningCrewRow[] => {
    // Found by key and not by the place in the loop, since payOf leaves out ranks without pay.
    const num = counts[ranks.findIndex(({ key }) => key === pay.rank)]
    return num ? [{ ...pay, num, countryId, countryInfo, packetId, vesselType, vesselSpecific }] : []
  })
  // Salaries are rounded before they are multiplied. A COASTER with a PH crew has 8 people and
  // costs 25380 a month.
  return {
    packetId,
    vesselType,
    vesselSpecific,
    rankSalaryList: crew,
    total: crew.reduce((total, { num }) => total + num, 0),
    totalMonthly: crew.reduce((total, { num, salary }) => total + num * Number(salary), 0),
  }
}

/** The crews of one nationality for a type of ship. */
export const packagesFor = (vesselType: string, country: Country) =>
  complements
    .filter((complement) => complement.vesselType === vesselType)
    .map((complement) => packageOf(complement, country))
