import { defineRoutes } from '@/core/navigation/defineRoutes'

export const PageRouters = defineRoutes({
  ComingSoonScreen: () => import('./ComingSoonScreen'),
  NoFunctionScreen: () => import('./NoFunctionScreen'),
  SendingEnquirySuccessScreen: () => import('./SendingEnquirySuccessScreen'),
})
