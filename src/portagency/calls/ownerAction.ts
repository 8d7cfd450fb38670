import type { Action } from '@/components/buttons/ActionBar'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { CallRow } from '../records'
import { callStep } from './callStep'
import { payAccount } from './payAccount'

type Call = Parameters<typeof callStep>[0] & Pick<CallRow, 'rfqNo' | 'companyId'>

/** The button with which an owner goes on with a call, the same everywhere. `renew`: there was nothing to pay after all. */
export function ownerAction(call: Call, renew?: () => unknown): Action {
  const { title, link, isToPay } = callStep(call)
  const { quotationId } = call
  return {
    title: translate(title),
    async onPress() {
      if (!isToPay || !quotationId) return NavigationService.open(link)
      if (!(await payAccount(NavigationService, { ...call, quotationId }))) await renew?.()
    },
  }
}
