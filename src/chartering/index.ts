import { lazy } from 'react'
import { whenDrawn } from '@/common/afterDrawing'
import { patiently } from '@/common/patiently'
import { images } from '@/components/look/images'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import type { Line } from '@/rfq'
import { toOffers } from '@/rfq/taskLinks'
import * as paths from './endpoints'
import { found } from './found'
import { lists } from './lists'
import { CharteringRouters } from './routes'
import { taskCard } from './taskCard'

export { enquiryListGuestStore } from './GuestEnquiries'
export { makeOffer, navigateByClickedEnquiry } from './makeOffer'

const { CargoOwner, ShipOwner } = BusinessType
const forCargoOwners = permission([CargoOwner], ['CH'], 'lang_Permission_Required_cargo_owner')
const forShipOwners = permission([ShipOwner], ['CH'], 'lang_Permission_Required_ship_owner')

export const chartering: Line = {
  code: Role.Chartering,
  bizType: 'CHARTERING',
  tile: { title: 'HM_chartering', icon: blue(images.homeEntryPoint[0]), route: 'CharteringNavigator' },
  routes: CharteringRouters,
  cards: {
    'chartering.cargo': { path: paths.charteringEnquiryTemplateMessage, open: 'request' },
    'chartering.vessel': {
      path: paths.charteringVesselTemplateMessage,
      open: ({ id = '' }) => ['FindVesselDetail', { id }],
    },
    'chartering.aisVessel': { open: ({ id }) => ['MapVesselDetailsScreen', { vesselId: id }] },
    'chartering.order': { path: paths.charteringOfferTemplateMessage, open: 'quotation' },
  },
  permissions: {
    [FunctionName.CharteringAddCargo]: forCargoOwners,
    [FunctionName.CharteringInviteOffer]: forCargoOwners,
    [FunctionName.CharteringAddOffer]: forShipOwners,
    [FunctionName.CharteringOpenVessel]: forShipOwners,
  },
  task: (item) => toOffers(Role.Chartering, item),
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  lists,
  found,
  AtHome: lazy(whenDrawn(patiently(() => import('./ticker/MarketTicker')))),
  trade: () => import('./trade'),
}
