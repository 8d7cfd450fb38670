import { send } from '@/core/api/calls'
import { Toast } from '@/core/feedback/Toast'
import { reasonIn, type Told } from '@/core/request/ApiRequest'
import { isRefused, isSessionOver, type Result } from '@/core/request/ErrorCode'
import type { Operation } from '@/core/settings/operations'
import { paths } from './endpoints'
import type {
  CargoEnquiry,
  HullEnquiry,
  LiabilityEnquiry,
  MedicalEnquiry,
  SecurityBondEnquiry,
  TowageEnquiry,
} from './records'

/** Of a call that a server does not take, whoever makes it. */
const BAD_REQUEST = 400

/**
 * The desk has what has arrived there, unless it says otherwise: its reply need not have the envelope. It takes enquiries of
 * guests too, so that no refusal of its own ends a session.
 */
async function tell(desk: Operation<'POST'>, enquiry: object): Promise<Result> {
  type Reply = Told & { errorCode?: number | string }
  const { data, ...arrived } = await send<Reply | null>(desk, enquiry, { raw: true })
  // Some servers write the code as text.
  const errorCode = Number(data?.errorCode ?? 0)
  const told = errorCode === 0 ? arrived : { ...arrived, errorCode, errorMessage: reasonIn(data ?? {}) }
  const answer = isSessionOver(told) ? { ...told, errorCode: BAD_REQUEST } : told
  if (isRefused(answer)) Toast.fail(answer.errorMessage)
  return answer
}

/** The insurance desk answers outside of the application. */
export const InsuranceApi = {
  securityBond: (enquiry: SecurityBondEnquiry) => tell(paths.securityBond, enquiry),
  medical: (enquiry: MedicalEnquiry) => tell(paths.medical, enquiry),
  cargo: (enquiry: CargoEnquiry) => tell(paths.cargo, enquiry),
  hullMachinery: (enquiry: HullEnquiry) => tell(paths.hullMachinery, enquiry),
  protection: (enquiry: LiabilityEnquiry) => tell(paths.protection, enquiry),
  towageEnquiry: (enquiry: TowageEnquiry) => tell(paths.towageEnquiry, enquiry),
}
