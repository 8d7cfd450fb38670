import type { NotificationTarget } from '@/chat'
import { images } from '@/components/look/images'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import type { Line } from '@/rfq'
import { toOffers, toPayment } from '@/rfq/taskLinks'
import { found } from './found'
import { lists } from './lists'
import { taskCard } from './taskCard'

const order: NotificationTarget = ({ id }) => (id ? ['OrderDetails', { rfqId: id }] : undefined)

const anyLine = Object.values(Role).filter((line) => line !== Role.PremiumMatch)

export const marineServices: Line = {
  code: Role.MarlineService,
  bizType: 'MARINE_SERVICE',
  tile: {
    title: 'HM_marine_services',
    icon: blue(images.homeEntryPoint[6]),
    route: 'MarineServiceNavigator',
  },
  cards: { 'marine.service': { open: 'request' } },
  notifications: {
    MS_Site_ms_enquiry_quoted: order,
    MS_Site_ms_enquiry_paid: order,
    MS_Site_ms_enquiry_completed: order,
    MS_Site_ms_enquiry_closed: order,
  },
  permissions: { [FunctionName.MarineService]: permission([BusinessType.ShipOwner], anyLine) },
  task: (item) => (item.orderStatus === 'Unpaid' ? toPayment(item) : toOffers(Role.MarlineService, item)),
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  lists,
  found,
  trade: () => import('./trade'),
}
