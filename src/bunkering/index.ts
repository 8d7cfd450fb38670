import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import { homeEntryPoint } from '@/components/look/images/firstScreen'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role, RoleType, roleTypeInLine } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import type { Line } from '@/rfq'
import { found } from './found'
import { lists } from './lists'
import { BunkerRouters } from './routes'
import { taskCard, taskLink } from './taskCard'

const forShipOwners = (refusal?: string) => permission([BusinessType.ShipOwner], ['BU'], refusal)

export const bunkering: Line = {
  code: Role.Bunkering,
  bizType: 'BUNKERING',
  tile: { title: 'HM_bunkering', icon: blue(homeEntryPoint[2]), route: 'BunkerNavigator' },
  routes: BunkerRouters,
  permissions: {
    [FunctionName.BunkeringAddToCart]: forShipOwners('lang_Permission_Required_request'),
    [FunctionName.BunkeringAddToEnquiryList]: forShipOwners(
      'lang_Permission_Required_contact_customer_support',
    ),
    [FunctionName.BunkeringRequestForQuotation]: forShipOwners(),
    [FunctionName.BunkeringSendEnquiry]: forShipOwners(),
  },
  cards: {
    'bu.enquiry': {
      open: ({ id = '' }) =>
        roleTypeInLine(currentUser.userInformation, Role.Bunkering) === RoleType.Seller
          ? ['BunkerEnquiryDetailsScreen', { item: { rfqId: id } }]
          : ['SupplierOffersScreen', { item: { id } }],
    },
  },
  dealChats: {
    BUNKERING: {
      Bar: lazy(patiently(() => import('./dealchat/BunkerDealBar'))),
      Offer: lazy(patiently(() => import('./dealchat/BunkerOfferCard'))),
      offerText: async (message) => (await import('./dealchat/offerText')).offerText(message),
    },
  },
  task: (item) => taskLink(item),
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  lists,
  orders: {
    bought: {
      List: lazy(patiently(() => import('./orders/BunkerBuyOrdersScreen'))),
      search: ['BunkeringSearchScreen'],
    },
    sold: {
      List: lazy(patiently(() => import('./orders/BunkerSellOrdersScreen'))),
      search: ['BunkeringSellSearchScreen'],
      isForUsers: true,
    },
  },
  found,
  trade: () => import('./trade'),
}
