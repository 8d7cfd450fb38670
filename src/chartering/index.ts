import { lazy } from 'react'
import { whenDrawn } from '@/common/afterDrawing'
import { patiently } from '@/common/patiently'
import { homeEntryPoint } from '@/components/look/images/firstScreen'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import type { Line } from '@/rfq'
import { paths } from './endpoints'
import { found } from './found'
import { noticeLink, taskLink } from './links'
import { lists } from './lists'
import { CharteringRouters } from './routes'
import { taskCard } from './taskCard'

const { CargoOwner, ShipOwner } = BusinessType

const forCargoOwners = permission([CargoOwner], ['CH'], 'lang_Permission_Required_cargo_owner')
const forShipOwners = permission([ShipOwner], ['CH'], 'lang_Permission_Required_ship_owner')

export const chartering: Line = {
  code: Role.Chartering,
  bizType: 'CHARTERING',
  tile: { title: 'HM_chartering', icon: blue(homeEntryPoint[0]), route: 'CharteringNavigator' },
  routes: CharteringRouters,
  cards: {
    'chartering.cargo': {
      from: paths.charteringEnquiryTemplateMessage,
      open: ({ id = '' }) => ['FindCargoDetail', { enquiryId: id }],
    },
    'chartering.vessel': {
      from: paths.charteringVesselTemplateMessage,
      open: ({ id = '' }) => ['FindVesselDetail', { id }],
    },
    'chartering.aisVessel': { open: ({ id }) => ['MapVesselDetailsScreen', { vesselId: id }] },
    'chartering.order': {
      from: paths.charteringOfferTemplateMessage,
      // Charterers send it.
      open: ({ id = '' }, _, isOwn) => [
        'CharteringShipownerOfferTermsScreen',
        { offerId: id, isOrder: !isOwn },
      ],
    },
  },
  notifications: { Chartering_Updated: (extras) => noticeLink(extras) },
  permissions: {
    [FunctionName.CharteringAddCargo]: forCargoOwners,
    [FunctionName.CharteringInviteOffer]: forCargoOwners,
    [FunctionName.CharteringAddOffer]: forShipOwners,
    [FunctionName.CharteringOpenVessel]: forShipOwners,
  },
  task: (item) => taskLink(item),
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  dealChats: {
    CHARTERING: {
      Offer: lazy(patiently(() => import('./deal/CharteringOfferCard'))),
      offerText: async (message) => (await import('./deal/offerMessage')).offerText(message),
    },
  },
  negotiations: {
    CHARTERING: ({ messageInfo: { offerId, rfqId } = {} }) =>
      offerId ? ['NegotiateAndChatScreen', { offerId, enquiryId: rfqId }] : undefined,
  },
  lists,
  orders: {
    bought: { List: lazy(patiently(() => import('./lists/MyCargoScreen'))) },
    sold: { List: lazy(patiently(() => import('./home/CharteringMePage'))), isForUsers: true },
  },
  found,
  AtHome: lazy(whenDrawn(patiently(() => import('./ticker/MarketTicker')))),
  trade: () => import('./trade'),
}
