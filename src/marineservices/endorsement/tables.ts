import { endorsement } from '@/core/settings/ApiEndpoints'

// What Panama endorses, for whom, with which papers and for how much. Application and services read the same tables. Titles are
// keys of texts.

const { typeIds, ranks } = endorsement
type Kind = keyof typeof typeIds
const kinds = Object.keys(typeIds) as Kind[]

/** The id has more digits than a number keeps. */
const paper = <Sort extends number>(sort: Sort, id: string, title: string, requirements: string) => ({
  sort,
  id,
  title,
  requirements,
})

/** The papers of an application, each with its title and what it has to be. */
export const documentsData = [
  paper(1, '1259659921544826881', 'MS_APPLICATION_FORM', 'MS_application_form'),
  paper(2, '1259659997285568513', 'MS_Passport', 'MS_Scanned_colored_copy_of_the_passport'),
  paper(3, '1259660114499588097', 'MS_COC_W_ENDOR', 'MS_Scanned_colored'),
  paper(4, '1259660192576557058', 'MS_COC_VERIFICATION_REPORT', 'MS_Verification_report'),
  paper(5, '1259660308783943682', 'MS_MEDICAL_REPORT', 'MS_Either_in_Panamat'),
  paper(6, '1259660382473670657', 'MS_SSO_OR_DESIGNATION', 'MS_Scanned_colored_copy_of_SSO'),
  paper(7, '1259660462211584001', 'MS_GOC_WITH_ENDORSEMENT', 'MS_Scanned_colored_under'),
  paper(8, '1259660532914966529', 'MS_GOC_VERIFICATION_REPORT', 'MS_Report_from_issuance_authority'),
  paper(9, '1259660598866202626', 'MS_RATING_WATCH_KEEPING_CERTIFICATE', 'MS_Scanned_colored_copy'),
  paper(10, '1259660691556126722', 'MS_PROFICIENCY_IN', 'MS_Scanned_colored_copy'),
  paper(11, '1259660770882998274', 'MS_BASIC_SAFETY', 'MS_BASIC_SAFETY'),
  paper(12, '1259660853603061761', 'MS_SEAMAN_BOOK_WITH', 'MS_Seaman'),
  paper(13, '1259660902579949569', 'MS_Panama_COC', 'MS_Panama_COC_copy'),
  paper(14, '1259660987183255554', 'MS_SSO', 'MS_Scanned_colored_copy_of_SSO'),
  paper(15, '1259661058146684929', 'MS_ECDIS', 'MS_Scanned_colored_copy_of'),
  paper(16, '1259661132083875841', 'MS_Security_Duties', 'MS_Scanned_colored_copy'),
  paper(17, '1259661190581833730', 'MS_Tanker_Courses', 'MS_Issued_by_National_Maritime'),
  paper(
    18,
    '1259661246034726914',
    'MS_CHIEF_COOK_CERTIFICATE',
    'MS_Scanned_colored_copy_of_chief_cook_certificate',
  ),
  paper(19, '1259661307401588738', 'MS_PDE_Course', 'MS_Issued_by_Panama_Maritime'),
]

export type DocumentKind = (typeof documentsData)[number]
type DocumentSort = DocumentKind['sort']

/** Seafarers who have this one need no endorsement: nobody is asked for it. */
const NEVER_ASKED: DocumentSort = 13
/** Its form can be downloaded blank. */
export const APPLICATION_FORM: DocumentSort = 1

const [FOR_INDIANS, FOR_TANKERS] = [5, 6]

interface EndorsementType {
  typeId: string
  typeSort: number
  /** The name. */
  type: string
  /** Who needs it. */
  yellowText: string
  requirements: readonly DocumentSort[]
}

/** In the order in which forms and fees show them. */
export const endorsementTypes: readonly EndorsementType[] = [
  {
    typeId: typeIds.officer,
    typeSort: 1,
    type: 'MS_endorse_officer',
    yellowText: 'MS_endorse_officer_for',
    requirements: [1, 2, 3, 4, 5, 6, 10, 11, 12],
  },
  {
    typeId: typeIds.radio,
    typeSort: 2,
    type: 'MS_endorse_radio',
    yellowText: 'MS_endorse_radio_for',
    requirements: [1, 2, 7, 8, 15],
  },
  {
    typeId: typeIds.rating,
    typeSort: 3,
    type: 'MS_endorse_rating',
    yellowText: 'MS_endorse_rating_for',
    requirements: [1, 2, 5, 9, 10, 11, 12],
  },
  {
    typeId: typeIds.security,
    typeSort: 4,
    type: 'MS_endorse_security',
    yellowText: 'MS_endorse_security_for',
    requirements: [1, 2, 14],
  },
  {
    typeId: typeIds.pde,
    typeSort: FOR_INDIANS,
    type: 'MS_PDE_Course',
    yellowText: 'MS_endorse_pde_for',
    requirements: [1, 2, 19],
  },
  {
    typeId: typeIds.tanker,
    typeSort: FOR_TANKERS,
    type: 'MS_endorse_tanker',
    yellowText: 'MS_endorse_tanker_for',
    requirements: [1, 2, 17],
  },
  {
    typeId: typeIds.duties,
    typeSort: 7,
    type: 'MS_endorse_duties',
    yellowText: 'MS_endorse_duties_for',
    requirements: [1, 2, 16],
  },
  {
    typeId: typeIds.cook,
    typeSort: 8,
    type: 'MS_endorse_cook',
    yellowText: 'MS_endorse_cook_for',
    requirements: [1, 2, 5, 11, 12, 18],
  },
]

interface CrewRank {
  rankId: string
  /** The name. */
  rank: string
  /** Singapore dollars by `typeId`, for each endorsement whose fee is known: those that this rank usually has. */
  fees: Readonly<Record<string, number | undefined>>
}

function crewRank(name: keyof typeof ranks, rank: string): CrewRank {
  const { id: rankId, fees } = ranks[name]
  const known = kinds.filter((kind) => fees[kind] > 0).map((kind) => [typeIds[kind], fees[kind]])
  return { rankId, rank, fees: Object.fromEntries(known) }
}

export const crewRankData: readonly CrewRank[] = [
  crewRank('master', 'MS_Master'),
  crewRank('chiefOfficer', 'MS_Chief_Officer'),
  crewRank('secondOfficer', 'MS_Second_Officer'),
  crewRank('thirdOfficer', 'MS_Third_Officer'),
  crewRank('chiefEngineer', 'MS_Chief_Engineer'),
  crewRank('secondEngineer', 'MS_Second_Engineer'),
  crewRank('thirdEngineer', 'MS_Third_Engineer'),
  crewRank('fourthEngineer', 'MS_Fourth_Engineer'),
  crewRank('eto', 'MS_ETO'),
  crewRank('ab', 'MS_AB'),
  crewRank('abDeck', 'MS_AB_Deck'),
  crewRank('bosun', 'MS_Bosun'),
  crewRank('motorman', 'MS_Motorman_Oiler'),
  crewRank('abEngine', 'MS_AB_engine'),
  crewRank('cook', 'MS_Cook'),
  crewRank('wiper', 'MS_Wiper'),
  crewRank('pumpman', 'MS_Pumpman'),
  crewRank('steward', 'MS_steward'),
  crewRank('etr', 'MS_ETR'),
  crewRank('technician', 'MS_Marine_Technician'),
  crewRank('other', 'MS_Others'),
]

/** How the endorsements reach the applicant. */
export const mailingTypes = [
  { value: 'Normal', title: 'MS_mail_normal', text: '' },
  { value: 'Courier', title: 'MS_mail_courier', text: 'MS_Overseas_mailing' },
] as const

/** Servers may know the other way by another code. */
export const mailingOf = (type: string) => mailingTypes[type === mailingTypes[0].value ? 0 : 1]

export const FEE_CURRENCY = 'SGD'
/** For each application, besides the fees. */
export const ONLINE_PROCESSING_FEE = endorsement.processingFee

export const rankOf = (id?: string | number) => crewRankData.find(({ rankId }) => rankId === String(id))

/** In the order of these ids. One that is not known is `undefined`. */
export const feesFor = (rankId: string | undefined, typeIds: readonly string[]) =>
  typeIds.map((id) => rankOf(rankId)?.fees[id])

export interface Seafarer {
  crewRank: string
  isTanker: boolean
  /** Or Filipino. */
  isIndian: boolean
}

/** What a seafarer can apply for, once the rank is known. */
export const typesFor = ({ crewRank, isTanker, isIndian }: Seafarer) =>
  endorsementTypes.filter(
    ({ typeSort }) =>
      rankOf(crewRank) && (typeSort !== FOR_TANKERS || isTanker) && (typeSort !== FOR_INDIANS || isIndian),
  )

/** Of that, what the rank usually needs. */
export const usualFor = (seafarer: Seafarer) =>
  typesFor(seafarer).filter(({ typeId }) => rankOf(seafarer.crewRank)?.fees[typeId])

/** What these endorsements need, each paper once. */
export function documentsFor(typeIds: readonly string[]) {
  const asked = endorsementTypes
    .filter(({ typeId }) => typeIds.includes(typeId))
    .flatMap(({ requirements }) => requirements)
  return documentsData.filter(({ sort }) => sort !== NEVER_ASKED && asked.includes(sort))
}
