/*
 * Ties route names to their params and to screens that load when their import function is called,
 * and adds the names to the application's AppRoutes type.
 */
import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { OrderSuccessParams, SuccessParams } from './SendingEnquirySuccessScreen'

interface PageRoutes {
  ComingSoonScreen: undefined
  NoFunctionScreen: undefined
  SendingEnquirySuccessScreen: SuccessParams
  SendingOrderSuccessScreen: OrderSuccessParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<PageRoutes> {}
}

export const PageRouters = defineRoutes<PageRoutes>(
  {
    ComingSoonScreen: () => import('./ComingSoonScreen'),
    NoFunctionScreen: () => import('./NoFunctionScreen'),
    SendingEnquirySuccessScreen: () => import('./SendingEnquirySuccessScreen'),
    // The same screen under another name; its params type also allows the left button.
    SendingOrderSuccessScreen: () => import('./SendingEnquirySuccessScreen'),
  },
  {
    links: { SendingEnquirySuccessScreen: 'closed', SendingOrderSuccessScreen: 'closed' },
    secondNames: {
      // Leads to SendingEnquirySuccessScreen with its params passed on as they are; the cast
      // checks nothing.
      BunkerSupplierSendingSuccessScreen: (given) => [
        'SendingEnquirySuccessScreen',
        given as unknown as SuccessParams,
      ],
    },
  },
)
