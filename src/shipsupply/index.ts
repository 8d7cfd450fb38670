import { images } from '@/components/look/images'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import type { Line } from '@/rfq'
import { toOffers, toPayment } from '@/rfq/taskLinks'
import * as paths from './endpoints'
import { found } from './found'
import { lists } from './lists'
import { notifications } from './notifications'
import { ShipSupplyRouters } from './routes'
import { taskCard } from './taskCard'

export { homeListObs, premiumMatchScreenStore } from './stores'

const forShipOwners = permission([BusinessType.ShipOwner], ['SS'])

export const shipSupply: Line = {
  code: Role.ShipSupply,
  bizType: 'SUPPLY',
  tile: { title: 'HM_ship_supply', icon: blue(images.homeEntryPoint[1]), route: 'ShipSupplyNavigator' },
  routes: ShipSupplyRouters,
  cards: {
    'supply.rfq': { path: paths.supplyRFQTemplateMessage, open: 'request' },
    'supply.order': { path: paths.supplyOrderTemplateMessage, open: 'quotation' },
    'supply.product': { open: ({ id = '' }) => ['productDetailNew', { product_id: id }] },
  },
  notifications,
  permissions: {
    [FunctionName.ShipSupplyAddToCart]: permission(
      [BusinessType.ShipOwner],
      ['SS'],
      'lang_Permission_Required_contact_customer_support',
    ),
    [FunctionName.ShipSupplySendEnquiry]: forShipOwners,
    [FunctionName.ShipSupplySendRFQ]: forShipOwners,
  },
  task: (item) => (item.orderStatus === 'Unpaid' ? toPayment(item) : toOffers(Role.ShipSupply, item)),
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  lists,
  found,
  trade: () => import('./trade'),
}
