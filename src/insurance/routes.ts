import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { EnquiryParams } from './enquiry/InsuranceInfo'

interface InsuranceRoutes {
  InsuranceHome: undefined
  InsuranceInfo: EnquiryParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<InsuranceRoutes> {}
}

export const InsuranceRouters = defineRoutes<InsuranceRoutes>(
  {
    InsuranceHome: () => import('./home/InsuranceHome'),
    InsuranceInfo: () => import('./enquiry/InsuranceInfo'),
  },
  {
    links: { InsuranceInfo: 'closed' },
    ids: { InsuranceInfo: ({ insuranceType }) => insuranceType },
  },
)
