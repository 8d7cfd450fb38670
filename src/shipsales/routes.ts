import { defineRoutes, NEW } from '@/core/navigation/defineRoutes'
import { itemOf } from '@/core/navigation/secondNames'
import { SNPTabArray } from '@/core/status/tabs'
import type { EnquiryParams } from './enquiries/AddEnquiryScreen'
import type { NewBuildingEnquiryParams } from './enquiries/NewBuildingEnquiryScreen'
import { wishIn } from './enquiries/presets'
import type { ShipSalesParams } from './home/SNPNavigator'
import type { PastTransactionsParams } from './market/PastTransactionsScreen'
import type { VesselsParams } from './market/VesselsForSale'
import type { OwnRecordsParams } from './own/SNPScreen'
import type { UploadPhotosParams } from './sell/UploadPhotosScreen'
import type { VesselSaleParams } from './sell/VesselSaleForm'
import type { PicturesParams } from './vessel/AllPicturesScreen'
import type { VesselParams } from './vessel/VesselPage'

interface ShipSalesRoutes {
  SNPNavigator: ShipSalesParams | undefined

  // Vessels for sale, and what others were sold for.
  VesselOnSale: VesselsParams | undefined
  VesselOnSaleSearch: undefined
  PastTransactions: PastTransactionsParams | undefined

  SNPVessselDetailScreenNew: VesselParams
  AllPictures: { id: string }
  VesselPictures: PicturesParams | undefined

  // Who wants one asks for it.
  /** About a vessel, or with what the filters of a list have named. */
  AddEnquriyScreen: EnquiryParams | undefined
  NewBuildingEnquiry: NewBuildingEnquiryParams | undefined
  MyEnquriyDetailScreen: { id: string }

  // Who sells one.
  SellShips: undefined
  VesselSaleForm: VesselSaleParams | undefined
  EditVesselSaleForm: { id: string }
  NewBuilding: { id?: string } | undefined
  UploadPhotos: UploadPhotosParams | undefined

  // What a user has written of a vessel to sell or to buy. The forms change it, when they get its `id`.
  SNPScreen: OwnRecordsParams | undefined
  SNPSellDetailScreen: { id: string }
  SNPPurchaseDetailScreen: { id: string }
  AddSaleScreen: { id?: string } | undefined
  AddPurchaseScreen: { id?: string } | undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ShipSalesRoutes> {}
}

export const SNPRouters = defineRoutes<ShipSalesRoutes>(
  {
    SNPNavigator: () => import('./home/SNPNavigator'),
    VesselOnSale: () => import('./market/VesselOnSaleScreen'),
    VesselOnSaleSearch: () => import('./market/VesselOnSaleSearchScreen'),
    PastTransactions: () => import('./market/PastTransactionsScreen'),
    SNPVessselDetailScreenNew: () => import('./vessel/VesselPage'),
    AllPictures: () => import('./vessel/AllPicturesScreen'),
    VesselPictures: () => import('./vessel/AllPicturesScreen'),
    AddEnquriyScreen: () => import('./enquiries/AddEnquiryScreen'),
    NewBuildingEnquiry: () => import('./enquiries/NewBuildingEnquiryScreen'),
    MyEnquriyDetailScreen: () => import('./enquiries/EnquiryPage'),
    SellShips: () => import('./sell/SellShipsScreen'),
    VesselSaleForm: () => import('./sell/VesselSaleForm'),
    EditVesselSaleForm: () => import('./sell/EditVesselSaleForm'),
    NewBuilding: () => import('./sell/NewBuildingScreen'),
    UploadPhotos: () => import('./sell/UploadPhotosScreen'),
    SNPScreen: () => import('./own/SNPScreen'),
    SNPSellDetailScreen: () => import('./own/SNPSellDetailScreen'),
    SNPPurchaseDetailScreen: () => import('./own/SNPPurchaseDetailScreen'),
    AddSaleScreen: () => import('./own/AddSaleScreen'),
    AddPurchaseScreen: () => import('./own/AddPurchaseScreen'),
  },
  {
    links: {
      SNPNavigator: ['page', 'kept'],
      VesselOnSale: ['keyword'],
      PastTransactions: [],
      SNPVessselDetailScreenNew: ['id'],
      AllPictures: ['id'],
      VesselPictures: 'closed',
      UploadPhotos: 'closed',
      AddEnquriyScreen: ['id'],
      NewBuildingEnquiry: [],
      MyEnquriyDetailScreen: ['id'],
      VesselSaleForm: ['id'],
      EditVesselSaleForm: ['id'],
      NewBuilding: ['id'],
      SNPScreen: ['purchases'],
      SNPSellDetailScreen: ['id'],
      SNPPurchaseDetailScreen: ['id'],
      AddSaleScreen: ['id'],
      AddPurchaseScreen: ['id'],
    },
    secondNames: {
      RecentlyViewed: () => ['SNPNavigator', { page: SNPTabArray.favoritesTabSNP, kept: 'viewed' }],
      AddEnquriyScreen: ({ titleData, ...given }) => [
        'AddEnquriyScreen',
        { ...wishIn(titleData), ...itemOf<EnquiryParams>(given) },
      ],
      MyEnquriyDetailScreen: (given) => ['MyEnquriyDetailScreen', itemOf<{ id: string }>(given)],
      VesselSaleForm: ({ snpId, ...given }) => ['VesselSaleForm', { id: snpId as string, ...given }],
      AddSaleScreen: (given) => ['AddSaleScreen', itemOf<{ id?: string }>(given)],
      AddPurchaseScreen: (given) => ['AddPurchaseScreen', itemOf<{ id?: string }>(given)],
    },
    ids: {
      // Her seller comes from it to what he previews, and goes back there.
      SNPVessselDetailScreenNew: ({ id, preview }) => (preview ? `${id} preview` : id),
      AllPictures: ({ id }) => id,
      // Without a vessel, it is about what is looked for.
      AddEnquriyScreen: ({ id, vesselType, dwt, age, builtCountry }) =>
        id ?? [NEW, vesselType, dwt, age, builtCountry].join(),
      MyEnquriyDetailScreen: ({ id }) => id,
      VesselSaleForm: ({ id, selectedVessel }) => id ?? [NEW, selectedVessel?.vesselName].join(),
      EditVesselSaleForm: ({ id }) => id,
      NewBuilding: ({ id = NEW }) => id,
      SNPSellDetailScreen: ({ id }) => id,
      SNPPurchaseDetailScreen: ({ id }) => id,
      AddSaleScreen: ({ id = NEW }) => id,
      AddPurchaseScreen: ({ id = NEW }) => id,
    },
  },
)
