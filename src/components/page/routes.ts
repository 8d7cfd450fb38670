import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { SuccessParams } from './SendingEnquirySuccessScreen'

interface PageRoutes {
  ComingSoonScreen: undefined
  NoFunctionScreen: undefined
  SendingEnquirySuccessScreen: SuccessParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<PageRoutes> {}
}

export const PageRouters = defineRoutes<PageRoutes>(
  {
    ComingSoonScreen: () => import('./ComingSoonScreen'),
    NoFunctionScreen: () => import('./NoFunctionScreen'),
    SendingEnquirySuccessScreen: () => import('./SendingEnquirySuccessScreen'),
  },
  { links: { SendingEnquirySuccessScreen: 'closed' } },
)
