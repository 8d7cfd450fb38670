import type { WrittenDate } from './cvTexts'

export interface JobPreference {
  firstPrefRank: string
  firstPrefVesselType: string
  secondPrefRank?: string
  secondPrefVesselType?: string
  dateOfAvailability?: string
  /** US dollars a month. */
  expectedSalary?: number
}

/** What the page of a CV opens with. Nothing personal: it travels as a parameter of the screen. */
export interface CvHeading {
  id: string
  /** Posted by an agency on the seafarer's behalf; it then shows `postCvId` as its number. */
  isAgency?: boolean
  postCvId?: string
  companyName?: string
  /** Country code. */
  flag?: string
  nationality?: string
  crewUserJobPreference?: Partial<JobPreference>
}

interface SeafarerName {
  firstName?: string
  middleName?: string
  lastName?: string
}

/** Whoever may not read personal data gets it with "*" in place of letters and digits. */
export interface CvRow extends CvHeading, SeafarerName {
  avatarUrl?: string
  companyLogoUrl?: string
  dateOfBirth?: WrittenDate
}

export interface SavedCv extends CvHeading, SeafarerName {
  dateOfBirth?: WrittenDate
  rank?: string
  vesselType?: string
  expectedSalary?: number
}

export interface CvDocument {
  documentName: string
  documentType: string
  /** Only for those who may open it. */
  documentUrl?: string
}

export interface SeaService {
  id: string
  rank: string
  startDate: string
  /** None while serving. */
  endDate?: string
  subExperience?: { vesselName: string; dwt: number; engineType: string; rank: string }[]
}

export interface CrewCertificate {
  id: string
  documentType: string
  documentName: string
  documentNumber: string
  issuingCountryName: string
  issueDate: string
  expiryDate?: WrittenDate
}

export interface CrewEducation {
  id: string
  institutionName: string
  qualification: string
  major: string
  graduationYear: string
}

export interface CrewCV extends CvRow {
  /** Whom to write to. */
  userId: string
  saved: 0 | 1
  showDownloadBtn?: 0 | 1 | boolean
  companyContactEmail?: string
  companyContactDialingCode?: string
  companyContactPhoneNo?: string
  gender?: string
  occupation?: string
  /** The dialling code follows an underscore. */
  countryCode?: string
  mobileNumber?: string
  email?: string
  countryValue?: string
  maritalStatus?: string
  validUsVisa?: 0 | 1
  height?: number
  weight?: number
  nearestAirport?: string
  residentialAddress?: string
  cvDocuments?: CvDocument[]
  crewCvExperience?: SeaService[]
  crewCvCertificates?: CrewCertificate[]
  crewCvEducation?: CrewEducation[]
}

export const fullName = ({ firstName, middleName, lastName }: SeafarerName) =>
  [firstName, middleName, lastName].filter(Boolean).join(' ')

/** An agency shows its own, if it has one. */
export const pictureOf = ({ isAgency, companyLogoUrl, avatarUrl }: CvRow) =>
  (isAgency && companyLogoUrl) || avatarUrl
