import { defineRoutes, NEW } from '@/core/navigation/defineRoutes'
import type { CvParams } from './cvs/CVDetailScreen'
import type { PostedJobsParams } from './jobs/PostedJobsScreen'
import type { PostJobParams } from './jobs/PostJobScreen'
import type { CrewChoice } from './manning/enquiry/CrewRequest'
import type { MyOrdersParams } from './orders/CrewingMyOrderScreen'

export interface ManningParams {
  /** The type of ship that is chosen at first. */
  seletetvesselType?: string
}

export interface EnquiryParams {
  /** The id of the enquiry, as cards name it. */
  orderId: string
}

interface CrewingRoutes {
  CrewingNavigator: { id?: number } | undefined

  // From a whole crew to an agreement.
  CrewManningScreen: ManningParams | undefined
  CrewManningCustomizeScreen: CrewChoice
  CrewManningOrderDetail: EnquiryParams
  CrewManningUpdateOrderDetail: EnquiryParams

  // Seafarers, and the jobs for them.
  CVDetailScreen: CvParams
  SavedCVsScreen: undefined
  PostedJobsScreen: PostedJobsParams | undefined
  PostJobScreen: PostJobParams | undefined

  // What the user has there.
  MyCrewingScreen: undefined
  CrewingMyOrderScreen: MyOrdersParams | undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<CrewingRoutes> {}
}

export const CrewingRouters = defineRoutes<CrewingRoutes>(
  {
    CrewingNavigator: () => import('./CrewingNavigator'),
    CrewManningScreen: () => import('./manning/enquiry/CrewManningScreen'),
    CrewManningCustomizeScreen: () => import('./manning/enquiry/CrewManningCustomizeScreen'),
    CrewManningOrderDetail: () => import('./manning/order/CrewManningOrderDetail'),
    CrewManningUpdateOrderDetail: () => import('./manning/quotation/CrewManningUpdateOrderDetail'),
    CVDetailScreen: () => import('./cvs/CVDetailScreen'),
    SavedCVsScreen: () => import('./cvs/SavedCVsScreen'),
    PostedJobsScreen: () => import('./jobs/PostedJobsScreen'),
    PostJobScreen: () => import('./jobs/PostJobScreen'),
    MyCrewingScreen: () => import('./orders/MyCrewingScreen'),
    CrewingMyOrderScreen: () => import('./orders/CrewingMyOrderScreen'),
  },
  {
    links: {
      CrewingNavigator: ['id'],
      CrewManningScreen: ['seletetvesselType'],
      CrewManningCustomizeScreen: 'closed',
      CrewManningOrderDetail: ['orderId'],
      CrewManningUpdateOrderDetail: ['orderId'],
      CVDetailScreen: ['cv_id'],
      PostedJobsScreen: ['index', 'keyword'],
      PostJobScreen: ['data.id'],
      CrewingMyOrderScreen: ['training'],
    },
    ids: {
      CrewManningOrderDetail: ({ orderId }) => orderId,
      CrewManningUpdateOrderDetail: ({ orderId }) => orderId,
      CVDetailScreen: ({ cv_id }) => cv_id,
      PostJobScreen: ({ data }) => data?.id ?? NEW,
    },
  },
)
