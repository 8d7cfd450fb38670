import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import { homeEntryPoint } from '@/components/look/images/firstScreen'
import { blue } from '@/components/look/images/paint'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import type { Line, LineTask } from '@/rfq'
import { idOf, isGeneral, toOffers, toPayment } from '@/rfq/taskLinks'
import { pageOfProduct } from './common/openProduct'
import { paths } from './endpoints'
import { found } from './found'
import { lists } from './lists'
import { notifications } from './notifications'
import { ShipSupplyRouters } from './routes'
import { taskCard } from './taskCard'

const forShipOwners = permission([BusinessType.ShipOwner], ['SS'])

const textIn = (value: unknown) => (typeof value === 'string' ? value : undefined)

function toTask(task: LineTask): RouteLink {
  const isUnpaid = task.orderStatus === 'Unpaid'
  if (isGeneral(task)) return isUnpaid ? toPayment(task) : toOffers(Role.ShipSupply, task)
  return isUnpaid
    ? ['OrderDetailScreen', { orderId: idOf(task, 'orderId') }]
    : ['RFQDetailsScreen', { id: idOf(task, 'rfqId') }]
}

export { openProduct } from './common/openProduct'

export const shipSupply: Line = {
  code: Role.ShipSupply,
  bizType: 'SUPPLY',
  tile: { title: 'HM_ship_supply', icon: blue(homeEntryPoint[1]), route: 'ShipSupplyNavigator' },
  routes: ShipSupplyRouters,
  // Buyers bring the card along when they open the chat. Sellers have the pages that all lines share.
  cards: {
    'supply.rfq': {
      from: paths.supplyRFQTemplateMessage,
      open: ({ id = '' }, _, isOwn) => (isOwn ? ['RFQDetailsScreen', { id }] : 'request'),
    },
    'supply.order': {
      from: paths.supplyOrderTemplateMessage,
      open: ({ id: orderId = '' }, _, isOwn) => (isOwn ? ['OrderDetailScreen', { orderId }] : 'quotation'),
    },
    'supply.product': {
      open: ({ id = '', title, routeParams: { storeId, priceId } = {} }) =>
        pageOfProduct({ id, storeId: textIn(storeId), priceId: textIn(priceId), name: title?.text }),
    },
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
  task: toTask,
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  lists,
  orders: {
    bought: { List: lazy(patiently(() => import('./orders/MyOrderScreen'))), isForUsers: true },
  },
  found,
  trade: () => import('./trade'),
}

export const addToCompanyCart = async (id: string) => {
  const module = await import('./companycart/addToCompanyCart')
  await module.addToCompanyCart(id)
}
