import type { PickedVessel } from '@/components/named/VesselNameField'
import type { Port } from '@/core/api/ports'
import { defineRoutes, NEW } from '@/core/navigation/defineRoutes'
import { itemOf } from '@/core/navigation/secondNames'
import type { PortAgencyTabArray } from '@/core/status/tabs'
import type { FixedPortParams } from './ask/FixedPortList'
import type { HusbandryServicesParams } from './ask/HusbandryServicesScreen'
import type { PASuccessParams } from './ask/SendingPAEnquirySuccessScreen'
import type { CargoOperation, Purpose } from './records'

export interface PortAgencyParams {
  selectedTab?: keyof typeof PortAgencyTabArray
  /** Ticked from the start. */
  purpose?: Purpose
  /** The port of call from the start. */
  portInfo?: Partial<Port>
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
  /** Links leave it out. */
  rfqId?: string
  quotationId: string
  /** Only to be read: without its buttons, but for the payment of a final account. */
  noBotton?: boolean
}

/** A call that an agency was asked for, and what it has offered already. */
export interface JobParams {
  rfqId: string
  supplyId?: string
  quotationId?: string
}

export interface NegotiationParams {
  supplyId: string
  quotationId?: string
  /** What the chat begins with. */
  draft?: string
}

interface PortAgencyRoutes {
  PortAgencyNavigator: PortAgencyParams | undefined

  // The owner asks agencies.
  PDARequestScreen: PortCallParams | undefined
  ContactDetailScreen: undefined
  HusbandryServicesScreen: HusbandryServicesParams | undefined
  FixedPortList: FixedPortParams | undefined
  SendingPAEnquirySuccessScreen: PASuccessParams | undefined

  // The owner chooses one, pays, and takes the final account.
  SOOfferListScreen: { rfqId: string }
  SOJobEnquirySearch: undefined

  // One page of an account, for both sides.
  PDADetailsScreen: AccountParams
  PANegotiateScreen: NegotiationParams

  // The agency estimates, and says what it has cost.
  PDASubmissionScreen: JobParams
  FDASubmissionScreen: AccountParams
  PDAJobSearch: undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<PortAgencyRoutes> {}
}

const accountIn = (given: Record<string, unknown>) =>
  ['PDADetailsScreen', itemOf<AccountParams>(given)] as const

export const PortAgencyRouters = defineRoutes<PortAgencyRoutes>(
  {
    PortAgencyNavigator: () => import('./home/PortAgencyNavigator'),
    PDARequestScreen: () => import('./ask/PDARequestScreen'),
    ContactDetailScreen: () => import('./ask/ContactDetailScreen'),
    HusbandryServicesScreen: () => import('./ask/HusbandryServicesScreen'),
    FixedPortList: () => import('./ask/FixedPortList'),
    SendingPAEnquirySuccessScreen: () => import('./ask/SendingPAEnquirySuccessScreen'),
    SOOfferListScreen: () => import('./calls/SOOfferListScreen'),
    SOJobEnquirySearch: () => import('./calls/SOJobEnquirySearch'),
    PDADetailsScreen: () => import('./account/AccountPage'),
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
      HusbandryServicesScreen: 'closed',
      FixedPortList: 'closed',
      SendingPAEnquirySuccessScreen: 'closed',
      SOOfferListScreen: ['rfqId'],
      // One id each: a link that names two could show the account of one agency beside the call or chat of another.
      PDADetailsScreen: ['quotationId'],
      PANegotiateScreen: ['supplyId'],
      PDASubmissionScreen: ['rfqId'],
      FDASubmissionScreen: ['quotationId'],
    },
    secondNames: {
      SOOfferListScreen: (given) => ['SOOfferListScreen', itemOf<{ rfqId: string }>(given)],
      PDADetailsScreen: accountIn,
      SOConfirmFDAScreen: accountIn,
      FDADetailsScreen: accountIn,
      PDASubmissionScreen: (given) => ['PDASubmissionScreen', itemOf<JobParams>(given)],
      FDASubmissionScreen: (given) => ['FDASubmissionScreen', itemOf<AccountParams>(given)],
      PANegotiateScreen: ({ data, ...given }) => [
        'PANegotiateScreen',
        itemOf<NegotiationParams>({ item: data, ...given }),
      ],
    },
    ids: {
      // A new one is for its port, vessel and agencies.
      PDARequestScreen: ({ rfqId, port, purposes, vessel, companyIds }) =>
        rfqId ?? [NEW, port?.portId, purposes, vessel?.vesselId, companyIds].join(),
      SOOfferListScreen: ({ rfqId }) => rfqId,
      PDADetailsScreen: ({ quotationId }) => quotationId,
      PANegotiateScreen: ({ supplyId }) => supplyId,
      PDASubmissionScreen: ({ rfqId }) => rfqId,
      FDASubmissionScreen: ({ quotationId }) => quotationId,
    },
  },
)
