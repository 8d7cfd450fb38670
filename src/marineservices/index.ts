/*
 * Describes marine services to the rest of the app as one Line object: its tile, routes, cards,
 * notifications, permissions, tasks and orders. Links are plain functions that turn a record into
 * a route with its parameters, so nothing is navigated here. Chats, trade and the order list are
 * imported on demand and stay out of the first load.
 */
import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import { homeEntryPoint } from '@/components/look/images/firstScreen'
import { blue } from '@/components/look/images/paint'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import { marineOrderTypes } from '@/core/settings/codes'
import type { Line, LineTask } from '@/rfq'
import { idOf, isGeneral, toOffers, toPayment } from '@/rfq/taskLinks'
import { found } from './found'
import { lists } from './lists'
import { MarineServiceRouters } from './routes'
import { taskCard } from './taskCard'

/**
 * Without an id there is no order to open, so the result is undefined rather than a route with an
 * empty parameter.
 */
const order = ({ id }: { id?: string }): RouteLink | undefined =>
  id ? ['OrderDetails', { rfqId: id }] : undefined

/**
 * General tasks go by their status, to payment or to the offers; the others open an order page
 * chosen by their type.
 */
function task(item: LineTask): RouteLink {
  const { orderStatus } = item
  if (!isGeneral(item)) {
    // A type that is missing, zero or not a number becomes undefined: '3' gives 3, while 'abc'
    // gives NaN and then undefined.
    const type = Number(item.type) || undefined
    const page = type === marineOrderTypes.firstReadOnly ? 'MarineOrderDetailScreen' : 'OrderDetails'
    return [page, { rfqId: idOf(item, 'rfqId'), type }]
  }
  return orderStatus === 'Unpaid' ? toPayment(item) : toOffers(Role.MarlineService, item)
}

/**
 * Every role except PremiumMatch; the permission below combines this list with ship owners.
 */
const anyLine = Object.values(Role).filter((line) => line !== Role.PremiumMatch)

export const marineServices: Line = {
  code: Role.MarlineService,
  bizType: 'MARINE_SERVICE',
  tile: {
    title: 'HM_marine_services',
    icon: blue(homeEntryPoint[6]),
    route: 'MarineServiceNavigator',
    onCard: () => UsageReporter.appHomeClickMS('F1'),
  },
  routes: MarineServiceRouters,
  cards: { 'marine.service': { open: order } },
  notifications: {
    MS_Site_ms_enquiry_quoted: order,
    MS_Site_ms_enquiry_paid: order,
    MS_Site_ms_enquiry_completed: order,
    MS_Site_ms_enquiry_closed: order,
  },
  permissions: { [FunctionName.MarineService]: permission([BusinessType.ShipOwner], anyLine) },
  task,
  taskCard: (item) => taskCard(item),
  chats: () => import('./chats'),
  lists,
  orders: {
    bought: {
      List: lazy(patiently(() => import('./orders/list/OrderList'))),
      search: ['MarineServiceSearchScreen'],
    },
  },
  found,
  trade: () => import('./trade'),
}
