import { base } from '@/core/api/calls'
import * as paths from './endpoints'
import type {
  CargoEnquiry,
  HullEnquiry,
  LiabilityEnquiry,
  MedicalEnquiry,
  SecurityBondEnquiry,
  TowageEnquiry,
} from './records'

/** The insurance desk answers outside of the application. */
export const InsuranceApi = {
  securityBond: (enquiry: SecurityBondEnquiry) => base.post(paths.securityBond, enquiry),
  medical: (enquiry: MedicalEnquiry) => base.post(paths.medical, enquiry),
  cargo: (enquiry: CargoEnquiry) => base.post(paths.cargo, enquiry),
  hullMachinery: (enquiry: HullEnquiry) => base.post(paths.hullMachinery, enquiry),
  protection: (enquiry: LiabilityEnquiry) => base.post(paths.protection, enquiry),
  towageEnquiry: (enquiry: TowageEnquiry) => base.post(paths.towageEnquiry, enquiry),
}
