/*
 * Holds the table of endorsements, their papers and ranks, and answers what each costs and
 * requires. Ids and fees come from the shared settings, and this table adds names and paper
 * numbers to them. The lookups go from an id to a key here and from there to the rest, so ids that
 * match nothing drop out or give undefined instead of throwing.
 */
import { endorsement } from '@/core/settings/ApiEndpoints'

// What the consulate endorses, for whom and with which papers, as the operator knows it. Names are keys of texts.

const { typeIds, ranks, processingFee } = endorsement

export { processingFee }
export const FEE_CURRENCY = 'SGD'

/**
 * Kind and Rank are taken from the settings, so a type or rank added there does not compile until
 * KINDS or RANKS has a row for it.
 */
type Kind = keyof typeof typeIds
type Rank = keyof typeof ranks

/** By their numbers. */
const KINDS: Record<Kind, { name: string; papers: number[] }> = {
  officer: { name: 'MS_endorse_officer', papers: [1, 2, 3, 4, 5, 6, 10, 11, 12] },
  radio: { name: 'MS_endorse_radio', papers: [1, 2, 7, 8, 15] },
  rating: { name: 'MS_endorse_rating', papers: [1, 2, 5, 9, 10, 11, 12] },
  security: { name: 'MS_endorse_security', papers: [1, 2, 14] },
  pde: { name: 'MS_PDE_Course', papers: [1, 2, 19] },
  tanker: { name: 'MS_endorse_tanker', papers: [1, 2, 17] },
  duties: { name: 'MS_endorse_duties', papers: [1, 2, 16] },
  cook: { name: 'MS_endorse_cook', papers: [1, 2, 5, 11, 12, 18] },
}

/**
 * The ids stay strings because numbers of this size exceed what a JavaScript number holds exactly.
 * The keys are what KINDS lists and what papersFor sorts by: officer and security together need 1
 * to 6, 10, 11, 12 and 14, with the shared 1 and 2 named once. A number without a row, such as 13,
 * is left out of that result.
 */
const PAPERS: Record<number, readonly [id: string, title: string] | undefined> = {
  1: ['1259659921544826881', 'MS_APPLICATION_FORM'],
  2: ['1259659997285568513', 'MS_Passport'],
  3: ['1259660114499588097', 'MS_COC_W_ENDOR'],
  4: ['1259660192576557058', 'MS_COC_VERIFICATION_REPORT'],
  5: ['1259660308783943682', 'MS_MEDICAL_REPORT'],
  6: ['1259660382473670657', 'MS_SSO_OR_DESIGNATION'],
  7: ['1259660462211584001', 'MS_GOC_WITH_ENDORSEMENT'],
  8: ['1259660532914966529', 'MS_GOC_VERIFICATION_REPORT'],
  9: ['1259660598866202626', 'MS_RATING_WATCH_KEEPING_CERTIFICATE'],
  10: ['1259660691556126722', 'MS_PROFICIENCY_IN'],
  11: ['1259660770882998274', 'MS_BASIC_SAFETY'],
  12: ['1259660853603061761', 'MS_SEAMAN_BOOK_WITH'],
  14: ['1259660987183255554', 'MS_SSO'],
  15: ['1259661058146684929', 'MS_ECDIS'],
  16: ['1259661132083875841', 'MS_Security_Duties'],
  17: ['1259661190581833730', 'MS_Tanker_Courses'],
  18: ['1259661246034726914', 'MS_CHIEF_COOK_CERTIFICATE'],
  19: ['1259661307401588738', 'MS_PDE_Course'],
}

const RANKS: Record<Rank, string> = {
  master: 'MS_Master',
  chiefOfficer: 'MS_Chief_Officer',
  secondOfficer: 'MS_Second_Officer',
  thirdOfficer: 'MS_Third_Officer',
  chiefEngineer: 'MS_Chief_Engineer',
  secondEngineer: 'MS_Second_Engineer',
  thirdEngineer: 'MS_Third_Engineer',
  fourthEngineer: 'MS_Fourth_Engineer',
  eto: 'MS_ETO',
  ab: 'MS_AB',
  abDeck: 'MS_AB_Deck',
  bosun: 'MS_Bosun',
  motorman: 'MS_Motorman_Oiler',
  abEngine: 'MS_AB_engine',
  cook: 'MS_Cook',
  wiper: 'MS_Wiper',
  pumpman: 'MS_Pumpman',
  steward: 'MS_steward',
  etr: 'MS_ETR',
  technician: 'MS_Marine_Technician',
  other: 'MS_Others',
}

/**
 * String() lets an id that arrives as a number match too. A missing id becomes 'undefined' and
 * finds no rank unless one has that very id.
 */
const rankWith = (id?: string) => (Object.keys(ranks) as Rank[]).find((name) => ranks[name].id === String(id))

/**
 * Gives a key of texts, not a readable name. It is undefined for an unknown rank, which
 * endorsementFault uses as its test.
 */
export function rankName(id?: string) {
  const rank = rankWith(id)
  return rank && RANKS[rank]
}

/**
 * Results follow the order of KINDS, not that of the ids asked for: cook and officer come back
 * with officer first. An id given twice still yields one row.
 */
const kinds = Object.keys(KINDS) as Kind[]

/** As the table has it: 0 where nobody knows. */
const knownFee = (rankId: string | undefined, kind: Kind) => {
  // The 0 has two readings: usualFor leaves the kind out, while endorsementsFor takes the highest
  // fee of any rank instead. An unknown rank is thus priced at the highest fees.
  const rank = rankWith(rankId)
  return rank ? ranks[rank].fees[kind] : 0
}

/** The consulate takes for what is unusual for a rank what it takes at most of others. */
const highestFee = (kind: Kind) => Math.max(...Object.values(ranks).map(({ fees }) => fees[kind]))

/** Those of these ids, with what each costs for this rank. */
export const endorsementsFor = (rankId: string | undefined, ids: readonly string[]) =>
  kinds
    .filter((kind) => ids.includes(typeIds[kind]))
    .map((kind) => ({
      ...KINDS[kind],
      id: typeIds[kind],
      fee: knownFee(rankId, kind) || highestFee(kind),
    }))

/** What a rank usually needs. */
export const usualFor = (rankId: string, { isTanker = false, isIndian = false }) =>
  kinds
    .filter((kind) => knownFee(rankId, kind) > 0)
    .filter((kind) => (isTanker || kind !== 'tanker') && (isIndian || kind !== 'pde'))
    .map((kind) => typeIds[kind])

/** The ids of the papers that they need, each once. */
export const papersFor = (ids: readonly string[]) =>
  [...new Set(endorsementsFor(undefined, ids).flatMap(({ papers }) => papers))]
    .sort((one, other) => one - other)
    .flatMap((number) => PAPERS[number]?.[0] ?? [])

/**
 * Searches by id, since the table is keyed by number, and gives a key of texts or undefined.
 */
export const paperTitle = (wanted: string) =>
  Object.values(PAPERS).find((paper) => paper?.[0] === wanted)?.[1]
