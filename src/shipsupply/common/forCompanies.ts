import { askForCompany } from '@/account'
import { Toast } from '@/core/feedback/Toast'
import type { Result } from '@/core/request/ErrorCode'

/** The user may have left the company since the sign-in: then the server says so first. */
export async function forCompanies<Data>(call: Promise<Result<Data>>) {
  const answer = await call
  if (answer.errorMessage === 'need.verify.company.first') {
    Toast.clear()
    void askForCompany()
  }
  return answer
}
