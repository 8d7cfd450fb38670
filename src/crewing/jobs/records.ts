/** A row of the poster's own list, in the language of the call. */
export interface PostedJob {
  id: string
  /** 0 when it may not be extended again. */
  extend: number
  rank?: string
  vesselType: string
  nationality?: string
  joiningDate: string
  /** US dollars a month. */
  proposedSalary: number
  proposedMaxSalary?: number
  negotiable: boolean
  expireDate?: string
}

/** Where a server says the id alone, that tells it from the others. */
export const jobName = ({ rank, id }: PostedJob) => rank || id

/** A job as its form sends it, and as the server answers it to whoever changes it. */
export interface JobForm {
  id?: string
  rankValueId: string
  vesselTyId: string
  /** Joined by commas. */
  preferredNationalityIds?: string
  /** "YYYY-MM-DD". */
  joiningDate: string
  proposedSalary: number | string
  proposedMaxSalary?: number | string
  negotiable: boolean
  validUsVisa: boolean
  jobDesc: string
}

/** An entry of the lists that a job's ranks, vessel types and nationalities come from. */
export interface JobChoice {
  id: string
  value: string
}

export interface RankChoice {
  job_rank_value: string
  job_rank_value_id: string
}
