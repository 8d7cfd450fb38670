/*
 * Importing this module also registers the clean-up of guests' drafts, beside exporting what the
 * application needs to offer insurance.
 */
import { homeEntryPoint } from '@/components/look/images/firstScreen'
import { blue } from '@/components/look/images/paint'
import { Role } from '@/core/roles/roles'
import { keepForOwner } from '@/core/user/userData'
import type { Line } from '@/rfq'
import { drafts } from './enquiry/drafts'
import { InsuranceRouters } from './routes'

// Whoever signs out leaves nothing to the next guest.
keepForOwner(() => void drafts.forgetGuests())

export const insurance: Line = {
  code: Role.Insurance,
  bizType: 'INSURANCE',
  tile: { title: 'HM_insurance', icon: blue(homeEntryPoint[7]), route: 'InsuranceHome' },
  routes: InsuranceRouters,
  // Loaded on the first call, which keeps it out of start-up.
  trade: () => import('./trade'),
}
