import type { Port } from '@/core/api/ports'
import { defineRoutes, NEW } from '@/core/navigation/defineRoutes'
import type { OfferKey } from './offers/BunkeringOfferEditorStore'
import type { EnquiryRecord, InvitationRecord, OfferEntry } from './records'
import type { OrderReviewParams } from './review/BunkerOrderReviewScreen'

export interface EnquiryParams {
  /** Changes the enquiry `enquiryId`. */
  isEditing?: boolean
  enquiryId?: string
  /** What is chosen already, when it comes from a price. */
  port?: Partial<Port>
  grades?: readonly string[]
  /** Is told of each port that is picked in the form. */
  portStore?: { onPortSelect(port: Partial<Port>): unknown }
}

export interface AddEnquiryParams {
  port?: Partial<Port>
  /** Ticked from the start. */
  grades?: string[]
}

export interface PortListParams {
  selectCallBack?(port: Port): void
  /** Ship supply does not deliver everywhere. */
  isShipSupply?: boolean
  /** Of a button that closes the list. */
  rightText?: string
  /** Runs after each change of what is searched for. */
  reloadAll?(): void
}

export interface SelectedPortsParams {
  /** Gets the ports when the user leaves. */
  checkCallBack?(ports: Port[]): void
}

export interface NavigatorParams {
  /** A status: the orders that were bought open at its tab. */
  currentTab?: string
  /** Some callers send it. The lists go by what they know. */
  noRefresh?: boolean
}

export interface OfferTermsParams {
  offerDetailsParams: {
    /** What the buyer can do; empty once the offer has run out. */
    offerStatus: 'Confirm' | 'PayNow' | 'View' | ''
    enquiryDetails?: EnquiryRecord
    /** Rows of orders know nothing but its id. Without one, the page looks for an offer itself. */
    offerDetails?: Partial<OfferEntry>
  }
}

/** 0: to be recorded or confirmed, 1: recorded, 2: seen by the buyer, 3: closed. Some callers send it as a text. */
type DeliveryPage = 0 | 1 | 2 | 3 | '0' | '1' | '2' | '3'

export interface DeliveryParams {
  item: Partial<InvitationRecord>
  pageType: DeliveryPage
  /** Opens it to be changed, whatever its page is. */
  editable?: boolean
  status?: string
}

export interface DeliveryRecordParams {
  item: Partial<EnquiryRecord>
  pageType: DeliveryPage
  status?: string
}

interface BunkerRoutes {
  BunkerNavigator: NavigatorParams | undefined

  // From a price to an enquiry.
  BunkeringPrices: undefined
  BunkerSelectedPortsScreen: SelectedPortsParams | undefined
  BunkeringAddEnquiry: AddEnquiryParams | undefined
  BunkerPortSelectList: PortListParams | undefined
  SendingBunkeringEnquiryScreen: EnquiryParams | undefined

  // The buyer's offers and orders.
  SupplierOffersScreen: { item: Partial<EnquiryRecord>; status?: string }
  SupplierOfferTermsScreen: OfferTermsParams
  BunkeringSearchScreen: undefined

  // The supplier, and the delivery.
  BunkerEnquiryDetailsScreen: { item: OfferKey }
  BunkeringOfferEditor: { item: OfferKey }
  BunkeringSellSearchScreen: undefined
  BunkerNegotiateScreen: { supplyId: string; quotationId?: string }
  BunkeringOrderDeliveryRecordScreen: DeliveryRecordParams
  BunkeringUpdateDeliveryOrderScreen: DeliveryParams
  BunkerOrderReviewScreen: OrderReviewParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<BunkerRoutes> {}
}

export const BunkerRouters = defineRoutes<BunkerRoutes>(
  {
    BunkerNavigator: () => import('./BunkerNavigator'),
    BunkeringPrices: () => import('./prices/BunkeringPrices'),
    BunkerSelectedPortsScreen: () => import('./prices/BunkerSelectedPortsScreen'),
    BunkeringAddEnquiry: () => import('./enquiry/BunkeringAddEnquiry'),
    BunkerPortSelectList: () => import('./enquiry/BunkerPortSelectList'),
    SendingBunkeringEnquiryScreen: () => import('./enquiry/SendingBunkeringEnquiryScreen'),
    SupplierOffersScreen: () => import('./terms/SupplierOffersScreen'),
    SupplierOfferTermsScreen: () => import('./terms/SupplierOfferTermsScreen'),
    BunkeringSearchScreen: () => import('./orders/BunkeringSearchScreen'),
    BunkerEnquiryDetailsScreen: () => import('./offers/BunkerEnquiryDetailsScreen'),
    BunkeringOfferEditor: () => import('./offers/BunkeringOfferEditor'),
    BunkeringSellSearchScreen: () => import('./orders/BunkeringSellSearchScreen'),
    BunkerNegotiateScreen: () => import('./dealchat/BunkerNegotiateScreen'),
    BunkeringOrderDeliveryRecordScreen: () => import('./delivery/BunkeringOrderDeliveryRecordScreen'),
    BunkeringUpdateDeliveryOrderScreen: () => import('./delivery/BunkeringUpdateDeliveryOrderScreen'),
    BunkerOrderReviewScreen: () => import('./review/BunkerOrderReviewScreen'),
  },
  {
    links: {
      BunkerNavigator: ['currentTab'],
      BunkerSelectedPortsScreen: [],
      BunkeringAddEnquiry: ['port.portId'],
      BunkerPortSelectList: 'closed',
      SendingBunkeringEnquiryScreen: ['isEditing', 'enquiryId'],
      SupplierOffersScreen: ['item.id', 'status'],
      SupplierOfferTermsScreen: [
        'offerDetailsParams.offerStatus',
        'offerDetailsParams.offerDetails.quotationId',
      ],
      BunkerEnquiryDetailsScreen: ['item.rfqId', 'item.quotationId'],
      BunkeringOfferEditor: ['item.rfqId', 'item.quotationId'],
      // One id: a link that names two could show the offer of one supplier above the chat with another.
      BunkerNegotiateScreen: ['supplyId'],
      BunkeringOrderDeliveryRecordScreen: ['item.quotationId', 'pageType', 'status'],
      BunkeringUpdateDeliveryOrderScreen: ['item.quotationId', 'pageType', 'status'],
      BunkerOrderReviewScreen: 'own',
    },
    ids: {
      SendingBunkeringEnquiryScreen: (params) => (params.isEditing ? params.enquiryId : NEW),
      SupplierOffersScreen: ({ item }) => item?.id,
      SupplierOfferTermsScreen: ({ offerDetailsParams: { offerDetails, enquiryDetails } = {} }) =>
        offerDetails?.quotationId || enquiryDetails?.id,
      BunkerEnquiryDetailsScreen: ({ item }) => item?.rfqId,
      BunkeringOfferEditor: ({ item }) => item?.rfqId,
      BunkerNegotiateScreen: ({ supplyId }) => supplyId,
      BunkeringOrderDeliveryRecordScreen: ({ item }) => item?.quotationId,
      BunkeringUpdateDeliveryOrderScreen: ({ item }) => item?.quotationId,
      BunkerOrderReviewScreen: ({ params }) => params?.orderInfo.id,
    },
  },
)
