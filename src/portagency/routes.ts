import type { PickedVessel } from '@/components/named/VesselNameField'
import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { PortAgencyTabArray } from '@/core/status/tabs'
import type { CargoOperation, Purpose } from './records'

export interface PortAgencyParams {
  selectedTab?: keyof typeof PortAgencyTabArray
  /** Ticked from the start. */
  purpose?: Purpose
}

export interface PortCallParams {
  /** Changes that request. */
  rfqId?: string
  /** What is chosen already for a new one. */
  port?: { portId: string; name: string; display: string }
  purposes?: Purpose[]
  vessel?: PickedVessel
  /** A row for each waits for its cargo. */
  operations?: CargoOperation['operation'][]
  /** The agencies that are asked; without any, all at the port. */
  companyIds?: string[]
}

/** One agency's account for a call. */
export interface AccountParams {
  rfqId: string
  quotationId: string
}

/** A call that an agency was asked for, and what it has offered already. */
export interface JobParams {
  rfqId: string
  supplyId?: string
  quotationId?: string
}

interface PortAgencyRoutes {
  PortAgencyNavigator: PortAgencyParams | undefined

  // The owner asks agencies.
  PDARequestScreen: PortCallParams | undefined
  ContactDetailScreen: undefined

  // The owner chooses one, pays, and takes the final account.
  SOOfferListScreen: { rfqId: string }
  SOJobEnquirySearch: undefined

  // One page of an account, for both sides.
  PDADetailsScreen: AccountParams
  SOConfirmFDAScreen: AccountParams
  FDADetailsScreen: AccountParams
  PANegotiateScreen: { supplyId: string; quotationId?: string }

  // The agency estimates, and says what it has cost.
  PDASubmissionScreen: JobParams
  FDASubmissionScreen: AccountParams
  PDAJobSearch: undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<PortAgencyRoutes> {}
}

export const PortAgencyRouters = defineRoutes<PortAgencyRoutes>(
  {
    PortAgencyNavigator: () => import('./home/PortAgencyNavigator'),
    PDARequestScreen: () => import('./ask/PDARequestScreen'),
    ContactDetailScreen: () => import('./ask/ContactDetailScreen'),
    SOOfferListScreen: () => import('./calls/SOOfferListScreen'),
    SOJobEnquirySearch: () => import('./calls/SOJobEnquirySearch'),
    PDADetailsScreen: () => import('./account/AccountPage'),
    SOConfirmFDAScreen: () => import('./account/AccountPage'),
    FDADetailsScreen: () => import('./account/AccountPage'),
    PANegotiateScreen: () => import('./dealchat/PANegotiateScreen'),
    PDASubmissionScreen: () => import('./jobs/PDASubmissionScreen'),
    FDASubmissionScreen: () => import('./jobs/FDASubmissionScreen'),
    PDAJobSearch: () => import('./jobs/PDAJobSearch'),
  },
  {
    links: {
      PortAgencyNavigator: ['selectedTab', 'purpose'],
      PDARequestScreen: ['rfqId'],
      ContactDetailScreen: 'closed',
      SOOfferListScreen: ['rfqId'],
      PDADetailsScreen: ['rfqId', 'quotationId'],
      SOConfirmFDAScreen: ['rfqId', 'quotationId'],
      FDADetailsScreen: ['rfqId', 'quotationId'],
      PANegotiateScreen: ['supplyId', 'quotationId'],
      PDASubmissionScreen: ['rfqId', 'supplyId', 'quotationId'],
      FDASubmissionScreen: ['rfqId', 'quotationId'],
    },
    ids: {
      // One that has waited over an expired session goes on only for the same port, vessel and agencies.
      PDARequestScreen: ({ rfqId, port, purposes, vessel, companyIds }) =>
        rfqId ?? [port?.portId, purposes, vessel?.vesselId, companyIds].join(),
      SOOfferListScreen: ({ rfqId }) => rfqId,
      PDADetailsScreen: ({ quotationId }) => quotationId,
      SOConfirmFDAScreen: ({ quotationId }) => quotationId,
      FDADetailsScreen: ({ quotationId }) => quotationId,
      PANegotiateScreen: ({ supplyId }) => supplyId,
      PDASubmissionScreen: ({ rfqId }) => rfqId,
      FDASubmissionScreen: ({ quotationId }) => quotationId,
    },
  },
)
