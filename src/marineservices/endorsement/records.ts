import type { ContactInfo, ServiceFile } from '../orders/records'

/** Whose certificates are to be endorsed, and where the endorsements go. */
export interface EndorsementInfo {
  crewName: string
  crewRankId: string
  endorsementTypeIds: string[]
  /** The vessel is a tanker. */
  vesselType: 0 | 1
  indianOrFilipino: 0 | 1
  mailingAddress: string
  mailingType: string
  billingSameToMailing: 0 | 1
  billingAddress: string
}

/** One of the papers that go with an application. */
export interface EndorsementPaper {
  /** The `id` of `documentsData`. */
  requirementId: string
  requirementTitle?: string
  attachments: ServiceFile[]
}

/** What one endorsement costs. */
export interface EndorsementFee {
  feeName?: string
  currency?: string
  feeAmount?: number
}

export interface EndorsementRequest {
  platform: 'MOBILE'
  channel: 'OTHERS'
  details: {
    /** `rfqId` is empty in a new application. */
    orderInfo: EndorsementInfo & { rfqId: string }
    contactInfo: ContactInfo
    endorsementRequirements: EndorsementPaper[]
  }
}
