import { images } from '@/components/look/images'
import { blue } from '@/components/look/images/paint'
import { Role } from '@/core/roles/roles'
import type { Line } from '@/rfq'

export const insurance: Line = {
  code: Role.Insurance,
  bizType: 'INSURANCE',
  tile: { title: 'HM_insurance', icon: blue(images.homeEntryPoint[7]), route: 'InsuranceHome' },
  trade: () => import('./trade'),
}
