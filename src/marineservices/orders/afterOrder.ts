import { Role } from '@/core/roles/roles'
import type { OrderKind } from './kinds'

interface After {
  /** What the page recommends. */
  showBuType: string
  /** What reports call it, once the work is confirmed and once it is reviewed. */
  completed: string
  reviewed: string
}

const services: After = {
  showBuType: Role.MarlineService,
  completed: 'marineServiceCompleted',
  reviewed: 'marineServiceReview',
}

const OTHERS: { [Kind in OrderKind]?: After } = {
  cash: { showBuType: 'CTM', completed: 'ctmCompeleted', reviewed: 'ctmReview' },
  endorsement: { ...services, showBuType: 'CE', reviewed: 'panamaReview' },
}

/** What the success pages are told after an order of this kind. */
export const afterOrder = (kind: OrderKind) => OTHERS[kind] ?? services
