// One enquiry for each kind of insurance.

import { named, post } from '@/core/settings/operations'

export const paths = named({
  cargo: post('base', 'insurance/cargo'),
  hullMachinery: post('base', 'insurance/hull-and-machinery'),
  medical: post('base', 'insurance/medical'),
  protection: post('base', 'insurance/protection-and-indemnity'),
  securityBond: post('base', 'insurance/security-bond'),
  towageEnquiry: post('base', 'insurance/towage'),
})
