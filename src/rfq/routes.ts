import { defineRoutes } from '@/core/navigation/defineRoutes'
import { RoleType } from '@/core/roles/roles'
import { keepForOwner } from '@/core/user/userData'
import type { CreatedRequest } from './build/AfterCreation'
import type { BuildRFQParams } from './build/BuildRFQ'
import type { PaymentChoiceParams } from './build/payment/PaymentMethodView'
import type { DealReviewParams } from './closing/DealReviewScreen'
import type { FeedbackParams } from './closing/feedback/FeedbackScreen'
import type { DetailsParams } from './details/OrderManagementDetailsScreen'
import type { CompanyOrdersParams } from './orders/CompanyOrdersScreen'
import type { OrderManagementParams } from './orders/OrderManagementScreen'
import type { CargoOperationParams } from './pickers/lines/CargoOperationScreen'
import type { FuelRankParams } from './pickers/lines/FuelRankAlterScreen'
import type { CompanyChoiceParams } from './pickers/suppliers/CompanyChoice'
import type { MatchParams } from './pickers/suppliers/MatchSelectionStore'
import type { VesselPortSearchParams } from './pickers/vesselPort/VesselPortSearchScreen'
import type { AdditionalCost } from './quotation/lines/AdditionalItemStore'
import type { LineParams } from './quotation/lines/LineForm'
import type { QuotationEditParams } from './quotation/QuotationEditScreen'
import type { QuotationParams } from './quotation/QuotationPage'
import type { QuotationListParams } from './quotations/QuotationListScreen'
import type { AttachmentManagementParams } from './timeline/AttachmentManagementScreen'
import { forgetDrafts } from './timeline/drafts'

// Also those that nobody has looked at since the start.
keepForOwner(() => void forgetDrafts())

interface RfqRoutes {
  AfterCreation: CreatedRequest
  BuildRFQScreen: BuildRFQParams
  ComprehensiveFeedback: FeedbackParams | undefined
  GuestEnquirySentScreen: undefined
  PaymentMethodView: PaymentChoiceParams
  CargoOperation: CargoOperationParams
  FuelRankAlter: FuelRankParams
  SupplierSearching: MatchParams
  SupplierSelecting: CompanyChoiceParams
  VesselPortSearch: VesselPortSearchParams
  orderManagement: OrderManagementParams
  orderManagementDetails: DetailsParams
  DealReviewScreen: DealReviewParams
  /** What companies sell by themselves, as its buyer has ordered it, or as its seller gets it. */
  MyOrderTabsListPage: CompanyOrdersParams | undefined
  /** The same, as links of the crewing business name it. */
  TransactionOrderTabsScreen: CompanyOrdersParams | undefined
  attachmentManagement: AttachmentManagementParams
  quotationList: QuotationListParams
  quotation: QuotationParams
  quotationEdit: QuotationEditParams
  AdditionalCostScreen: LineParams<AdditionalCost>
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<RfqRoutes> {}
}

/** What a link says of the deal that it leads to. */
const dealIn = <Name extends string>(name: Name) => [
  `${name}.role` as const,
  `${name}.roleType` as const,
  `${name}.subCategory` as const,
  `${name}.rfqId` as const,
  `${name}.quotationId` as const,
  `${name}.orderStatus` as const,
  `${name}.quotationStatus` as const,
]

/** What all lines of business open when they trade. */
export const RfqRouters = defineRoutes<RfqRoutes>(
  {
    AfterCreation: () => import('./build/AfterCreation'),
    BuildRFQScreen: () => import('./build/BuildRFQScreen'),
    ComprehensiveFeedback: () => import('./closing/feedback/FeedbackScreen'),
    GuestEnquirySentScreen: () => import('./build/GuestEnquirySentScreen'),
    PaymentMethodView: () => import('./build/payment/PaymentMethodView'),
    CargoOperation: () => import('./pickers/lines/CargoOperationScreen'),
    FuelRankAlter: () => import('./pickers/lines/FuelRankAlterScreen'),
    SupplierSearching: () => import('./pickers/suppliers/SupplierSearchingScreen'),
    SupplierSelecting: () => import('./pickers/suppliers/SupplierSelectingScreen'),
    VesselPortSearch: () => import('./pickers/vesselPort/VesselPortSearchScreen'),
    orderManagement: () => import('./orders/OrderManagementScreen'),
    attachmentManagement: () => import('./timeline/AttachmentManagementScreen'),
    orderManagementDetails: () => import('./details/OrderManagementDetailsScreen'),
    DealReviewScreen: () => import('./closing/DealReviewScreen'),
    MyOrderTabsListPage: () => import('./orders/CompanyOrdersScreen'),
    TransactionOrderTabsScreen: () => import('./orders/CompanyOrdersScreen'),
    quotationList: () => import('./quotations/QuotationListScreen'),
    quotation: () => import('./quotation/QuotationPage'),
    quotationEdit: () => import('./quotation/QuotationEditScreen'),
    AdditionalCostScreen: () => import('./quotation/lines/AdditionalCostScreen'),
  },
  {
    links: {
      AfterCreation: 'closed',
      BuildRFQScreen: [
        'Role',
        'subRole',
        'rfqEditType',
        'rfqId',
        'orderStatus',
        'selectedItem.id',
        'selectedItem.categoryCode',
      ],
      ComprehensiveFeedback: ['bizType'],
      PaymentMethodView: 'closed',
      CargoOperation: 'closed',
      FuelRankAlter: 'closed',
      SupplierSearching: 'closed',
      SupplierSelecting: 'closed',
      VesselPortSearch: 'closed',
      orderManagement: ['Role', 'RoleType', 'PageIndex.name', 'hasQtn'],
      orderManagementDetails: [...dealIn('PARAMS_DATA'), 'PARAMS_TAB_SELECTED'],
      DealReviewScreen: 'own',
      MyOrderTabsListPage: ['Role', 'RoleType'],
      TransactionOrderTabsScreen: ['Role', 'RoleType'],
      attachmentManagement: 'closed',
      quotationList: dealIn('Data'),
      quotation: [...dealIn('Data'), 'QuotationId'],
      quotationEdit: 'closed',
      AdditionalCostScreen: 'closed',
    },
    secondNames: { Feedback: () => ['ComprehensiveFeedback', { bizType: 'me' }] },
    ids: {
      BuildRFQScreen: ({ Role, subRole, rfqId, selectedItem, suppliers = [] }) =>
        [Role, subRole, rfqId, selectedItem?.id, ...suppliers.map(({ id }) => id).sort()].join(' '),
      ComprehensiveFeedback: ({ bizType }) => bizType,
      DealReviewScreen: ({ order }) => order?.rfqId,
      MyOrderTabsListPage: (params) => [params?.Role, params?.RoleType].join(' '),
      TransactionOrderTabsScreen: (params) => [params?.Role, params?.RoleType].join(' '),
      orderManagement: ({ Role, RoleType, PageIndex }) => [Role, RoleType, PageIndex?.name].join(' '),
      // One page has all tabs of an order, with what is written under them. A buyer has a quotation of each seller, though.
      orderManagementDetails: ({ PARAMS_DATA: deal = {}, PARAMS_TAB_SELECTED: tab }) => {
        const isOneOfMany = tab === 'Quotation' && deal.roleType !== RoleType.Seller
        // Sellers know an order by their quotation, too, and may be told of that alone.
        return [deal.roleType, deal.rfqId || deal.quotationId, isOneOfMany && deal.quotationId].join(' ')
      },
      quotation: ({ QuotationId, Data }) => QuotationId ?? Data?.quotationId,
      quotationEdit: ({ DetailsStore }) => DetailsStore?.rfqId,
      quotationList: ({ Data }) => Data?.rfqId,
    },
  },
)
