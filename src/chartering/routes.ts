import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { EditSendOfferParams } from './offer/EditSendOfferScreen'

interface CharteringRoutes {
  EditSendOfferScreen: EditSendOfferParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<CharteringRoutes> {}
}

export const CharteringRouters = defineRoutes<CharteringRoutes>(
  { EditSendOfferScreen: () => import('./offer/EditSendOfferScreen') },
  {
    links: { EditSendOfferScreen: ['quotationId', 'rfqId'] },
    ids: { EditSendOfferScreen: ({ quotationId }) => quotationId },
  },
)
