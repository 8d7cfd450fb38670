import { images } from '@/components/look/images'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import { keepForOwner } from '@/core/user/userData'
import type { Line } from '@/rfq'
import { toConfirmed, toOffers, toPayment } from '@/rfq/taskLinks'
import { forgetGuests } from './ask/drafts'
import { found } from './found'
import { lists } from './lists'
import { PortAgencyRouters } from './routes'
import { taskCard } from './taskCard'

// Whoever signs out leaves nothing to the next guest.
keepForOwner(forgetGuests)

const forShipOwners = (refusal?: string) => permission([BusinessType.ShipOwner], ['PA'], refusal)

export const portAgency: Line = {
  code: Role.PortAgency,
  bizType: 'PORT_AGENCY',
  tile: { title: 'HM_port_agency', icon: blue(images.homeEntryPoint[3]), route: 'PortAgencyNavigator' },
  routes: PortAgencyRouters,
  cards: { 'pa.enquiry': { open: 'request' } },
  permissions: {
    [FunctionName.PortAgencyAddToCart]: forShipOwners('lang_Permission_Required_contact_customer_support'),
    [FunctionName.PortAgencyAddToEnquiryList]: forShipOwners(),
    [FunctionName.PortAgencyRequestForQuotation]: forShipOwners(),
    [FunctionName.PortAgencySendEnquiry]: forShipOwners(),
  },
  task(item) {
    if (item.status === 'O') return toOffers(Role.PortAgency, item)
    return item.status === 'A' ? toPayment(item) : toConfirmed(Role.PortAgency)
  },
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  lists,
  found,
  trade: () => import('./trade'),
}
