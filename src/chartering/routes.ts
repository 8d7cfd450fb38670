import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { DealParams } from './deal/DealScreen'
import type { NegotiationParams } from './deal/NegotiateAndChatScreen'
import type { OffersParams } from './deal/OffersScreen'
import type { MapVesselListParams } from './fleet/MapVesselListScreen'
import type { FleetParams } from './fleet/MyFleetScreen'
import type { SearchableVesselParams } from './fleet/SearchableVesselList'
import type { CharteringParams } from './home/CharteringNavigator'
import type { MyDealSearchParams } from './lists/MyCargoSearchScreen'
import type { FindCargoDetailParams } from './market/details/FindCargoDetailScreen'
import type { OpenCargoFilterParams } from './market/OpenCargoFilterScreen'
import type { EditSendOfferParams } from './offer/EditSendOfferScreen'
import type { MakeOfferParams } from './offer/MakeOfferScreen'
import type { MatchedVesselsParams } from './post/MatchedVesselsScreen'
import type { EnquiryFilterParams } from './quotations/EnquiryFilterScreen'
import type { QuotationParams } from './quotations/QuotationDetailsScreen'
import type { QuotationsParams } from './quotations/QuotationManagementScreen'

interface CharteringRoutes {
  CharteringNavigator: CharteringParams | undefined

  // The market.
  FindVessel: undefined
  FindVesselDetail: { id: string }
  FindCargo: undefined
  FindCargoDetail: FindCargoDetailParams
  FindCargoAndVessel: undefined
  YachtCharteringScreen: undefined
  OpenCargoFilterScreen: OpenCargoFilterParams | undefined

  // A cargo is posted, and owners are invited.
  MatchedVesselsScreen: MatchedVesselsParams

  // Vessels of the company.
  MyFleetScreen: FleetParams | undefined
  FleetManagementScreen: undefined
  PostVesselScreen: undefined
  CharteringOpenCargoScreen: { vesselType?: string } | undefined
  MapVesselListScreen: MapVesselListParams | undefined
  SearchableVesselList: SearchableVesselParams | undefined

  EditSendOfferScreen: EditSendOfferParams
  MakeOfferScreen: MakeOfferParams

  // From the offers for a cargo to the fixed deal. Whichever step they name, the page shows the one that is due. Recap and
  // subjects are pages of the owner; the others are the charterer's, unless `isOrder` says otherwise.
  CharteringShipownerOffersScreen: OffersParams
  CharteringShipownerOfferTermsScreen: DealParams
  CharteringUploadRecapScreen: DealParams
  CharteringOnSubScreen: DealParams
  LiftSubScreen: DealParams
  MyOrderFixedScreen: DealParams
  NegotiateAndChatScreen: NegotiationParams

  // What the user has asked for, and what the company can offer on or has offered.
  MyCargoScreen: undefined
  MyCargoSearchScreen: MyDealSearchParams | undefined
  EnquiryManagementScreen: undefined
  EnquiryManagementGuestScreen: undefined
  EnquiryFilterScreen: EnquiryFilterParams | undefined
  QuotationManagementScreen: QuotationsParams | undefined
  QuotationDetailsScreen: QuotationParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<CharteringRoutes> {}
}

/** The offer says for which cargo it is: a stranger's link could show it beside another one. */
const DEAL = ['offerId', 'isOrder'] as const
const offerOf = ({ offerId }: Partial<DealParams>) => offerId

export const CharteringRouters = defineRoutes<CharteringRoutes>(
  {
    CharteringNavigator: () => import('./home/CharteringNavigator'),
    FindVessel: () => import('./market/FindVesselScreen'),
    FindVesselDetail: () => import('./market/details/FindVesselDetailScreen'),
    FindCargo: () => import('./market/FindCargoScreen'),
    FindCargoDetail: () => import('./market/details/FindCargoDetailScreen'),
    FindCargoAndVessel: () => import('./market/FindCargoAndVesselScreen'),
    YachtCharteringScreen: () => import('./market/yachts/YachtCharteringScreen'),
    OpenCargoFilterScreen: () => import('./market/OpenCargoFilterScreen'),

    MatchedVesselsScreen: () => import('./post/MatchedVesselsScreen'),
    MyFleetScreen: () => import('./fleet/MyFleetScreen'),
    FleetManagementScreen: () => import('./fleet/FleetManagementScreen'),
    PostVesselScreen: () => import('./fleet/PostVesselScreen'),
    CharteringOpenCargoScreen: () => import('./fleet/CharteringOpenCargoScreen'),
    MapVesselListScreen: () => import('./fleet/MapVesselListScreen'),
    SearchableVesselList: () => import('./fleet/SearchableVesselList'),
    EditSendOfferScreen: () => import('./offer/EditSendOfferScreen'),
    MakeOfferScreen: () => import('./offer/MakeOfferScreen'),
    CharteringShipownerOffersScreen: () => import('./deal/OffersScreen'),
    CharteringShipownerOfferTermsScreen: () => import('./deal/DealScreen'),
    CharteringUploadRecapScreen: () => import('./deal/OrderScreen'),
    CharteringOnSubScreen: () => import('./deal/OrderScreen'),
    LiftSubScreen: () => import('./deal/DealScreen'),
    MyOrderFixedScreen: () => import('./deal/DealScreen'),
    NegotiateAndChatScreen: () => import('./deal/NegotiateAndChatScreen'),
    MyCargoScreen: () => import('./lists/MyCargoScreen'),
    MyCargoSearchScreen: () => import('./lists/MyCargoSearchScreen'),
    EnquiryManagementScreen: () => import('./quotations/EnquiryManagementScreen'),
    EnquiryManagementGuestScreen: () => import('./quotations/EnquiryManagementGuestScreen'),
    EnquiryFilterScreen: () => import('./quotations/EnquiryFilterScreen'),
    QuotationManagementScreen: () => import('./quotations/QuotationManagementScreen'),
    QuotationDetailsScreen: () => import('./quotations/QuotationDetailsScreen'),
  },
  {
    links: {
      CharteringNavigator: ['selectedTab', 'defaultVesselId'],
      FindVesselDetail: ['id'],
      FindCargoDetail: ['enquiryId'],
      OpenCargoFilterScreen: 'closed',
      MyFleetScreen: ['showAll'],
      MatchedVesselsScreen: ['vesselType'],
      CharteringOpenCargoScreen: ['vesselType'],
      MapVesselListScreen: 'closed',
      SearchableVesselList: 'closed',
      EditSendOfferScreen: ['quotationId', 'rfqId'],
      MakeOfferScreen: ['enquiryId', 'offerId'],
      CharteringShipownerOffersScreen: ['enquiryId'],
      CharteringShipownerOfferTermsScreen: DEAL,
      CharteringUploadRecapScreen: DEAL,
      CharteringOnSubScreen: DEAL,
      LiftSubScreen: DEAL,
      MyOrderFixedScreen: DEAL,
      NegotiateAndChatScreen: [...DEAL, 'chatType', 'chatResource'],
      MyCargoSearchScreen: ['isOrder'],
      EnquiryFilterScreen: 'closed',
      QuotationManagementScreen: ['tab'],
      QuotationDetailsScreen: ['offerId'],
    },
    onePage: [
      'CharteringShipownerOfferTermsScreen',
      'CharteringUploadRecapScreen',
      'CharteringOnSubScreen',
      'LiftSubScreen',
      'MyOrderFixedScreen',
    ],
    secondNames: {
      MyFleetNavigator: () => ['MyFleetScreen', { showAll: true }],
      MyCargoScreenNew: () => ['MyCargoScreen'],
      PostCargoScreen: () => ['MatchedVesselsScreen', { vesselType: '' }],
    },
    ids: {
      // What was written about a cargo waits there, whichever sector the next way to it names.
      MatchedVesselsScreen: () => 'cargo',
      FindVesselDetail: ({ id }) => id,
      FindCargoDetail: ({ enquiryId }) => enquiryId,
      EditSendOfferScreen: ({ quotationId }) => quotationId,
      // A company has one offer for a cargo, which not every way there knows.
      MakeOfferScreen: ({ enquiryId, offerId }) => enquiryId || offerId,
      CharteringShipownerOffersScreen: ({ enquiryId }) => enquiryId,
      CharteringShipownerOfferTermsScreen: offerOf,
      CharteringUploadRecapScreen: offerOf,
      CharteringOnSubScreen: offerOf,
      LiftSubScreen: offerOf,
      MyOrderFixedScreen: offerOf,
      NegotiateAndChatScreen: offerOf,
      QuotationDetailsScreen: offerOf,
    },
  },
)
