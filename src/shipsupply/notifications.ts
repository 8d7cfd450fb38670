import type { LineInChat, NotificationTarget } from '@/chat'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { RoleType, userRole } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'

const home: NotificationTarget = () => ['SSHomeScreen']

/** An order from the catalogue. */
const order: NotificationTarget = ({ categoryCode: role, orderId: id, roleType: side }) => {
  const roleType = side ?? userRole(currentUser.userInformation)?.RoleType ?? RoleType.Buyer
  return ['MyOrderDetails', { role, id, roleParams: { role, roleType }, roleType }]
}

/** A request for supplies, and the order that it becomes. */
const supply: NotificationTarget = ({ application, orderType, quotationId: id = '', orderId = '' }) => {
  if (application !== 'ERP') return undefined
  const routes: Record<string, RouteLink> = {
    quotation: ['RFQDetailsScreen', { id }],
    order: ['OrderDetailScreen', { orderId }],
    enquiry: ['RequestForQuotationScreen', { id }],
  }
  return routes[orderType ?? '']
}

export const notifications: LineInChat['notifications'] = {
  Order_Confirmed: order,
  Order_Updated: order,
  Order_Checkout: order,
  Supplier_Registration_Verified: home,
  Buyer_Registration_Verified: home,
  Ship_Supply_Accept_Quotation_Verified: supply,
  Ship_Supply_Enquiry_Verified: supply,
  Ship_Supply_Quotation_Verified: supply,
  Ship_Supply_start_order: supply,
}
