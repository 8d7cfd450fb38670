import { base } from '@/core/api/calls'
import { Toast } from '@/core/feedback/Toast'
import { isRefused, isSessionOver, type Result } from '@/core/request/ErrorCode'
import * as paths from './endpoints'
import type {
  CargoEnquiry,
  HullEnquiry,
  LiabilityEnquiry,
  MedicalEnquiry,
  SecurityBondEnquiry,
  TowageEnquiry,
} from './records'

/** The desk has what has arrived there, unless it says otherwise: its reply need not have the envelope. */
async function send(path: string, enquiry: object): Promise<Result> {
  const { data, ...arrived } = await base.post<Partial<Result> | null>(path, enquiry, { raw: true })
  const answer = data?.errorCode ? { errorCode: data.errorCode, errorMessage: data.errorMessage } : arrived
  if (isRefused(answer) && !isSessionOver(answer)) Toast.fail(answer.errorMessage)
  return answer
}

/** The insurance desk answers outside of the application. */
export const InsuranceApi = {
  securityBond: (enquiry: SecurityBondEnquiry) => send(paths.securityBond, enquiry),
  medical: (enquiry: MedicalEnquiry) => send(paths.medical, enquiry),
  cargo: (enquiry: CargoEnquiry) => send(paths.cargo, enquiry),
  hullMachinery: (enquiry: HullEnquiry) => send(paths.hullMachinery, enquiry),
  protection: (enquiry: LiabilityEnquiry) => send(paths.protection, enquiry),
  towageEnquiry: (enquiry: TowageEnquiry) => send(paths.towageEnquiry, enquiry),
}
