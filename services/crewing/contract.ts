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

/** What the operator's servers are sent, and what they answer. */
export const contract: Crewing = {
  // `offset` counts rows. `rank` is the id of a posted job's rank.
  getAllCrewCV: { sends: 'offset limit', answers: rows(`${seafarer} crewUserJobPreference { ${wish} }`) },
  getRecommendedCvs: {
    sends: 'offset limit rank?',
    answers: `${seafarer} crewUserJobPreference { ${wish} }`,
  },
  // A list with one CV.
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
  ...each({ answers: 'errorCode' }, 'savedCVs', 'unsavedCVs'),

  // Jobs. The job service answers with a code and a message of its own. `batch` is a JSON text with `ids`.
  ...each(jobPage, 'getOpenJobs', 'getExpiredJobs', 'getClosedJobs'),
  getMyJobs: { sends: 'batch', answers: 'errorCode message' },
  getJobDetail: { answers: `errorCode errorMessage data { id ${job} }` },
  getTypeData: { answers: 'data { id value }' },
  getRanksOfPostJobs: { answers: 'job_rank_value job_rank_value_id' },
  // With an `id` it changes that job.
  postJob: { sends: `id? ${job} contractDurationPer per` },

  // `bannerName` is a JSON text, and so is `specification`.
  getCrewingBanner: { answers: 'bannerUrl bannerName' },
  getCrewCourse: {
    sends: 'categoryId pageSize startPage isProduct',
    answers: rows('id url name specification companyName rating priceType price uom'),
  },
  getCrewManning: companyPage,
  getCrewCenter: companyPage,

  // Whole crews. An own one has the `packetId` "-1".
  query_Manning_Packet: {
    sends: 'countryId vesselType',
    answers: `rankPacketList { packetId vesselType vesselSpecific total totalMonthly
      rankSalaryList { rank rankId num salary } } countryInfo { ${countryInfo} }`,
  },
  manningPacketCountryList: { answers: nationality },
  queryManningPacketCountrySalary: { answers: nationality },
  queryManningPacketCountryRankSalary: { answers: `${nationality} salary` },
  // The answer is the id of the enquiry.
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
  // "Order ID", "Status", "Ship Type", "Number of Crew", "Total Monthly Salary" and "CompanyId".
  crewingIMCard: { answers: '*' },
}

const companies = ['getCrewManning', 'getCrewCenter'] as const

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Crewing> = {
  'Has a posted job these fields in the lists, with its rank, vessel type and nationality in words? Without them, a user sees the ids alone.':
    each(
      {
        answers: `rank vesselType nationality joiningDate proposedSalary proposedMaxSalary negotiable expireDate`,
      },
      ...(['getOpenJobs', 'getExpiredJobs', 'getClosedJobs'] as const),
    ),
  'Do these lie on the server given here, and is the method right?': about(
    ...(['getCrewCourse', ...companies, 'savedCVs', 'unsavedCVs', 'getJobDetail', 'getTypeData'] as const),
    'postJob',
  ),
  'Has a company these fields in these lists? `verifiedTime` is the day since when it is verified.': each(
    { answers: rows('name logoUrl rating city countryName verifiedTime') },
    ...companies,
  ),
  'Do these take a word that is looked for as `keyword`, and what is chosen in the filter of the list as `selection`: a JSON text with an entry for each section of the filter, in their order, which is the chosen buttons as a list, or the chosen place?':
    each({ sends: 'keyword? selection?' }, 'getAllCrewCV', 'getCrewCourse', ...companies),
  'Do these take the ids of the CVs under this name, or as a JSON text in another field, as posted jobs do in `batch`?':
    each({ sends: 'ids' }, 'savedCVs', 'unsavedCVs'),
  'How are the CVs listed that a user has saved? We ask like this, with `savedStatus` 1, and show these fields.':
    {
      getSavedCvs: {
        sends: 'savedStatus q limit offset',
        answers: `${seafarer} crewUserJobPreference { ${wish} } rank vesselType expectedSalary`,
      },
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
