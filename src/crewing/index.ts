import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import { homeEntryPoint } from '@/components/look/images/firstScreen'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import type { Line } from '@/rfq'
import { found } from './found'
import { lists } from './lists'
import { manningInChat } from './manning/dealchat/inChat'
import { CrewingRouters } from './routes'

/** For the lists of the home screen, which draw rows of all lines. */
export const CvCard = lazy(
  patiently(async () => {
    const module = await import('./cvs/CvCard')
    return { default: module.CvCard }
  }),
)

const { ManningAgency, ShipOwner } = BusinessType

export const crewing: Line = {
  code: Role.Crewing,
  bizType: 'CREWING',
  tile: {
    title: 'HM_crewing',
    icon: blue(homeEntryPoint[4]),
    route: 'CrewingNavigator',
    // The list of crew CVs, as home lists number it.
    params: { id: 10 },
  },
  routes: CrewingRouters,
  cards: { 'manning.service': manningInChat },
  permissions: {
    [FunctionName.CrewingTrainingCoursesAddToCart]: permission(
      [ShipOwner, ManningAgency],
      ['CW'],
      'lang_Permission_Required_contact_customer_support',
    ),
    [FunctionName.CrewingManningAgenciesRequestForQuotation]: permission(
      [ShipOwner],
      ['CW'],
      'lang_Permission_Required_rfq_ship_owner',
    ),
    [FunctionName.CrewingManningAgenciesSendEnquiry]: permission([ShipOwner], ['CW']),
    [FunctionName.CrewingManningAgenciesAddToEnquiryList]: permission([ShipOwner], ['CW']),
  },
  chats: () => import('./chats'),
  lists,
  found,
  trade: () => import('./trade'),
}
