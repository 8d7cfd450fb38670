import type { paths } from '@/crewing/endpoints'
import { type Contract, namesOf } from '../contract'

type Crewing = Contract<typeof paths>
const { each, about } = namesOf<typeof paths>()

const rows = (row: string) => `list { ${row} } config { itemType }`
const companyPage = { sends: 'bizType categoryCode pagination { pageSize pageIndex }', answers: rows('id') }

const wish = 'firstPrefRank firstPrefVesselType'
const seafarer = `id postCvId isAgency flag nationality companyName companyLogoUrl avatarUrl firstName middleName lastName
  dateOfBirth`
const jobPage = { sends: 'status showNationality q limit offset', answers: 'id extend' }
const job = `rankValueId vesselTyId joiningDate preferredNationalityIds proposedSalary proposedMaxSalary? negotiable jobDesc
  validUsVisa`

const nationality = 'id iso name nameZh'
const countryInfo = 'id countryName countryNameZh'
/** Owners name the nationality of a row in `countryInfo`, as it came, and agencies where both read it. */
const crewRow = 'rank rankId? num salary countryId packetId vesselType vesselSpecific?'
const askedRow = `${crewRow} countryInfo { ${countryInfo} * } country_name? country_name_ch?`
const quotedRow = `${crewRow} country_name country_name_ch`
const fees = 'monthlyFee otherServiceFeeList { serviceFeeName serviceFeeSalary }'

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  getAllCrewCV: 'the seafarers who look for a job; `offset` counts rows',
  getCVDetail: 'the whole CV of one seafarer: a list with one record',
  getSavedCvs: 'the CVs that a user has saved; `savedStatus` is 1',
  savedCVs: 'saves CVs for the user',
  unsavedCVs: 'takes CVs out of those that the user has saved',
  getRecommendedCvs: 'seafarers who fit the jobs that a company has posted; `rank` is the id of a job’s rank',
  getRanksOfPostJobs: 'the ranks for which a company has posted jobs',
  getOpenJobs: 'the jobs that a company has posted and that are open',
  getExpiredJobs: 'the jobs that a company has posted and that have expired',
  getClosedJobs: 'the jobs that a company has posted and closed',
  getMyJobs:
    'closes, opens or deletes several posted jobs, by what stands at the end of the path; `batch` is a JSON text with `ids`',
  getJobDetail: 'one posted job',
  postJob: 'posts a job, or changes the one whose `id` goes along',
  getTypeData: 'the ranks, the types of vessels or the nationalities that a job can ask for',
  getCrewingBanner: 'the banner over crewing; `bannerName` is a JSON text',
  getCrewCourse: 'training courses for seafarers; `specification` is a JSON text',
  getCrewManning: 'manning agencies',
  getCrewCenter: 'training centres for seafarers',

  query_Manning_Packet: 'ready-made crews of one nationality for a type of vessel, with the pay of each rank',
  manningPacketCountryList: 'the nationalities of which there are whole crews',
  queryManningPacketCountrySalary:
    'the nationalities that a crew for one type of vessel can have, with their pay',
  queryManningPacketCountryRankSalary: 'what each nationality earns in one rank',
  saveManningEnquiry:
    'a ship owner asks manning agencies for a whole crew; `packetId` is “-1” for one of the owner’s own making, and the answer is the id of the enquiry',
  queryManningEnquiryById: 'an enquiry for a whole crew, with the agency’s quotation',
  saveManningQuotation: 'a manning agency quotes a whole crew: the pay of each rank, and its fees',
  comfirmManningQuotation: 'the ship owner confirms the quotation for a whole crew',
  queryMyOrderStatusList: 'the enquiries for whole crews, of owners and agencies, by their status',
  queryMyOrderStatusNum: 'Later: how many enquiries for whole crews stand under each status',
  crewingIMCard:
    'the card that a chat shows of an enquiry for a whole crew: “Order ID”, “Status”, “Ship Type”, “Number of Crew”, “Total Monthly Salary” and “CompanyId”',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: Crewing = {
  getAllCrewCV: { sends: 'offset limit', answers: rows(`${seafarer} crewUserJobPreference { ${wish} }`) },
  getRecommendedCvs: {
    sends: 'offset limit rank?',
    answers: `${seafarer} crewUserJobPreference { ${wish} }`,
  },
  getCVDetail: {
    answers: `saved userId showDownloadBtn isAgency companyLogoUrl avatarUrl firstName middleName lastName gender occupation
      dateOfBirth countryCode mobileNumber email companyContactEmail companyContactDialingCode companyContactPhoneNo
      countryValue nationality maritalStatus validUsVisa height weight nearestAirport residentialAddress
      crewUserJobPreference { ${wish} secondPrefRank secondPrefVesselType dateOfAvailability expectedSalary }
      cvDocuments { documentName documentType documentUrl }
      crewCvExperience { id rank startDate endDate subExperience { vesselName dwt engineType rank } }
      crewCvCertificates { id documentType documentName documentNumber issuingCountryName issueDate expiryDate }
      crewCvEducation { id institutionName qualification major graduationYear }`,
  },
  getSavedCvs: { sends: 'savedStatus q limit offset' },
  ...each({ answers: 'errorCode' }, 'savedCVs', 'unsavedCVs'),

  // Jobs. The job service answers with a code and a message of its own.
  ...each(jobPage, 'getOpenJobs', 'getExpiredJobs', 'getClosedJobs'),
  getMyJobs: { sends: 'batch', answers: 'errorCode message' },
  getJobDetail: { answers: `errorCode errorMessage data { id ${job} }` },
  getTypeData: { answers: 'data { id value }' },
  getRanksOfPostJobs: { answers: 'job_rank_value job_rank_value_id' },
  postJob: { sends: `id? ${job} contractDurationPer per` },

  getCrewingBanner: { answers: 'bannerUrl bannerName' },
  getCrewCourse: {
    sends: 'categoryId pageSize startPage isProduct',
    answers: rows('id url name specification companyName rating priceType price uom'),
  },
  getCrewManning: companyPage,
  getCrewCenter: companyPage,

  query_Manning_Packet: {
    sends: 'countryId vesselType',
    answers: `rankPacketList { packetId vesselType vesselSpecific total totalMonthly
      rankSalaryList { rank rankId num salary } } countryInfo { ${countryInfo} }`,
  },
  manningPacketCountryList: { answers: nationality },
  queryManningPacketCountrySalary: { answers: nationality },
  queryManningPacketCountryRankSalary: { answers: `${nationality} salary` },
  saveManningEnquiry: { sends: `vesselType packetId vesselSpecific enquiryDetailList { ${askedRow} }` },
  queryManningEnquiryById: {
    sends: 'enquiryId',
    answers: `id enquiryNo status createdDate expireDate createdBy vesselType packetId totalCrew totalMonthlySalary
      enquiryDetailList { ${quotedRow} } ${fees}`,
  },
  saveManningQuotation: {
    sends: `enquiryId enquiryDetailList { ${quotedRow} countryInfo? { ${countryInfo} } } ${fees}`,
  },
  comfirmManningQuotation: { sends: 'enquiryId' },
  queryMyOrderStatusNum: {},
  queryMyOrderStatusList: {
    sends: 'page { pageNo pageSize } status',
    answers: 'countList { status total } page { records { id } }',
  },
  crewingIMCard: { answers: '*' },
}

const companies = ['getCrewManning', 'getCrewCenter'] as const

/** Server and method of these are our guess. */
export const unplaced: Crewing = about(
  ...(['getCrewCourse', ...companies, 'savedCVs', 'unsavedCVs', 'getJobDetail', 'getTypeData'] as const),
  'postJob',
)

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Crewing> = {
  'Has a posted job these fields in the lists, with its rank, vessel type and nationality in words? Without them, a user sees the ids alone.':
    each(
      {
        answers: `rank vesselType nationality joiningDate proposedSalary proposedMaxSalary negotiable expireDate`,
      },
      ...(['getOpenJobs', 'getExpiredJobs', 'getClosedJobs'] as const),
    ),
  'Has a company these fields in these lists? `verifiedTime` is the day since when it is verified.': each(
    { answers: rows('name logoUrl rating city countryName verifiedTime') },
    ...companies,
  ),
  'Do these take a word that is looked for as `keyword`, and what is chosen in the filter of the list as `selection`: a JSON text with an entry for each section of the filter, in their order, which is the chosen buttons as a list, or the chosen place?':
    each({ sends: 'keyword? selection?' }, 'getAllCrewCV', 'getCrewCourse', ...companies),
  'Do these take the ids of the CVs under this name, or as a JSON text in another field, as posted jobs do in `batch`?':
    each({ sends: 'ids' }, 'savedCVs', 'unsavedCVs'),
  'Have the CVs that a user has saved these fields?': {
    getSavedCvs: { answers: `${seafarer} crewUserJobPreference { ${wish} } rank vesselType expectedSalary` },
  },
  'Is the list that is asked for (“Vessel Type”, “Crew Rank” or “Nationality”) named like this?': {
    getTypeData: { sends: 'type' },
  },
  'Where a user empties the highest salary of a posted job, we send an empty text. Does that empty it?':
    about('postJob'),
  'Are the words within `bannerName` called `title` and `text`?': about('getCrewingBanner'),
  'Does this take the type of the vessel, and can it tell what each rank earns, so that we need not ask for one after the other?':
    {
      queryManningPacketCountrySalary: { sends: 'vesselType', answers: 'rankSalaryList { rank salary }' },
    },
  'Is the pay of one rank asked for like this? An owner also names `vesselSpecific`, where a package has one, and `rankId`.':
    {
      queryManningPacketCountryRankSalary: { sends: 'vesselType packetId rank vesselSpecific? rankId?' },
    },
  'Where does the `rankId` of a rank come from that is in no package? Unless the dictionary of ranks has it, we send none.':
    about('saveManningEnquiry'),
  'Has an enquiry these fields in the list, too?': {
    queryMyOrderStatusList: {
      answers: `page { records { enquiryNo status vesselType totalCrew totalMonthlySalary createdDate expireDate } }`,
    },
  },
}
