import { paths } from '@/crewing/endpoints'
import { type Contract, namesOf } from '../contract'

const { getAllCrewCV, getCrewCourse, getCrewManning, getCrewCenter } = paths

/** The lists of the line, which the home screen shows too. */
export const listPaths = { getAllCrewCV, getCrewCourse, getCrewManning, getCrewCenter }

type Lists = Contract<typeof listPaths>
const { each, about } = namesOf<typeof listPaths>()

const rows = (row: string) => `list { ${row} } config { itemType }`
const companyPage = { sends: 'bizType categoryCode pagination { pageSize pageIndex }', answers: rows('id') }

/** What the operator's servers are sent, and what they answer. */
export const contract: Lists = {
  // `offset` counts rows.
  getAllCrewCV: {
    sends: 'offset limit',
    answers:
      rows(`id isAgency companyLogoUrl avatarUrl flag firstName middleName lastName dateOfBirth nationality
      postCvId companyName crewUserJobPreference { firstPrefRank firstPrefVesselType }`),
  },
  // `specification` is a JSON text.
  getCrewCourse: {
    sends: 'categoryId pageSize startPage isProduct',
    answers: rows('id url name specification companyName rating priceType price uom'),
  },
  getCrewManning: companyPage,
  getCrewCenter: companyPage,
}

const companies = ['getCrewManning', 'getCrewCenter'] as const

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Lists> = {
  'Do these lie on the server given here, and is the method right?': about('getCrewCourse', ...companies),
  'Has a company these fields in these lists? `verifiedTime` is the day since when it is verified.': each(
    { answers: rows('name logoUrl rating city countryName verifiedTime') },
    ...companies,
  ),
  'Do these take a word that is looked for as `keyword`, and what is chosen in the filter of the list as `selection`: a JSON text with an entry for each section of the filter, in their order, which is the chosen buttons as a list, or the chosen place?':
    each({ sends: 'keyword? selection?' }, 'getAllCrewCV', 'getCrewCourse', ...companies),
}

/** What the application still sends or needs against the contract. */
export const owed: Lists = {}
