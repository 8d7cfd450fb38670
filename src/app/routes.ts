import type { ComponentType } from 'react'
import { AccountRouters } from '@/account/routes'
import { ChatRouters } from '@/chat/routes'
import { MediaRouters } from '@/components/media/routes'
import { PageRouters } from '@/components/page/routes'
import { SelectRouters } from '@/components/select/routes'
import { WebRouters } from '@/components/web/routes'
import type { RouteName, RouteParams } from '@/core/navigation/AppRoutes'
import { defineRoutes } from '@/core/navigation/defineRoutes'
import { FinanceRouters } from '@/finance/routes'
import { HomeRouters } from '@/home/routes'
import { RfqRouters } from '@/rfq/routes'
import { lines } from './lines'
import HomeNavigator from './tabs/HomeNavigator'

interface FirstRoutes {
  Home: undefined
  HomeToolsScreen: undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<FirstRoutes> {}
}

const FirstRouters = {
  // The first screen of every start does not load apart.
  Home: HomeNavigator as ComponentType,
  ...defineRoutes<Omit<FirstRoutes, 'Home'>>({
    HomeToolsScreen: () => import('./tabs/ToolsScreen'),
  }),
}

/** Every screen that a route name opens. Each business brings its own table. */
export const routes: Record<string, ComponentType> = Object.assign(
  {},
  FirstRouters,
  MediaRouters,
  PageRouters,
  SelectRouters,
  WebRouters,
  AccountRouters,
  ChatRouters,
  FinanceRouters,
  HomeRouters,
  RfqRouters,
  ...lines.map((line) => line.routes),
)

type IdOf = (route: { params?: object }) => string | undefined

/** What tells two of a screen apart, by the parameters that it is opened with. */
const idBy =
  <Name extends RouteName>(
    read: (params: Partial<NonNullable<RouteParams<Name>>>) => string | undefined,
  ): IdOf =>
  ({ params = {} }) =>
    read(params as Partial<NonNullable<RouteParams<Name>>>)

/** Screens that can be open several times, each for a thing of its own, and what tells them apart. */
export const routeIds: Record<string, IdOf | undefined> = {
  BuildRFQScreen: idBy<'BuildRFQScreen'>(({ Role, subRole, rfqId, selectedItem }) =>
    [Role, subRole, rfqId, selectedItem?.id].join(' '),
  ),
  ChatScreen: idBy<'ChatScreen'>(({ conversationId }) => conversationId),
  EditSendOfferScreen: idBy<'EditSendOfferScreen'>(({ quotationId }) => quotationId),
  orderManagement: idBy<'orderManagement'>(({ Role, RoleType, PageIndex }) =>
    [Role, RoleType, PageIndex?.name].join(' '),
  ),
  orderManagementDetails: idBy<'orderManagementDetails'>(
    ({ PARAMS_DATA, PARAMS_TAB_SELECTED }) => `${PARAMS_DATA?.rfqId} ${PARAMS_TAB_SELECTED}`,
  ),
  quotation: idBy<'quotation'>(({ QuotationId }) => QuotationId),
  quotationEdit: idBy<'quotationEdit'>(({ DetailsStore }) => DetailsStore?.rfqId),
  quotationList: idBy<'quotationList'>(({ Data }) => Data?.rfqId),
}
