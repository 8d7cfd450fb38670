import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import { homeEntryPoint } from '@/components/look/images/firstScreen'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import { keepForOwner } from '@/core/user/userData'
import type { Line } from '@/rfq'
import { forgetGuests } from './ask/drafts'
import { found } from './found'
import { lists } from './lists'
import { PortAgencyRouters } from './routes'
import { taskCard, taskLink } from './taskCard'

// Whoever signs out leaves nothing to the next guest.
keepForOwner(forgetGuests)

const forShipOwners = (refusal?: string) => permission([BusinessType.ShipOwner], ['PA'], refusal)

export const portAgency: Line = {
  code: Role.PortAgency,
  bizType: 'PORT_AGENCY',
  tile: { title: 'HM_port_agency', icon: blue(homeEntryPoint[3]), route: 'PortAgencyNavigator' },
  routes: PortAgencyRouters,
  cards: { 'pa.enquiry': { open: ({ id: rfqId = '' }) => ['SOOfferListScreen', { rfqId }] } },
  dealChats: {
    PORT_AGENCY: {
      Bar: lazy(patiently(() => import('./dealchat/PADealBar'))),
      Offer: lazy(patiently(() => import('./dealchat/PAQuotationCard'))),
      offerText: async (message) => (await import('./dealchat/accountMessage')).accountText(message),
    },
  },
  permissions: {
    [FunctionName.PortAgencyAddToCart]: forShipOwners('lang_Permission_Required_contact_customer_support'),
    [FunctionName.PortAgencyAddToEnquiryList]: forShipOwners(),
    [FunctionName.PortAgencyRequestForQuotation]: forShipOwners(),
    [FunctionName.PortAgencySendEnquiry]: forShipOwners(),
  },
  task: (item) => taskLink(item),
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  lists,
  orders: {
    bought: {
      List: lazy(patiently(() => import('./calls/CallList'))),
      search: ['SOJobEnquirySearch'],
    },
    sold: {
      List: lazy(patiently(() => import('./jobs/JobList'))),
      search: ['PDAJobSearch'],
      isForUsers: true,
    },
  },
  found,
  trade: () => import('./trade'),
}
