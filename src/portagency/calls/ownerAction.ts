import type { Action } from '@/components/buttons/ActionBar'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ownersStep, type Staged } from '../callStage'
import type { CallRow } from '../records'
import { payAccount } from './payAccount'

type Call = Staged & Pick<CallRow, 'rfqId' | 'rfqNo' | 'companyId'>

/** The button with which an owner goes on with a call, the same everywhere. `renew`: there was nothing to pay after all. */
export function ownerAction(call: Call, renew?: () => unknown): Action {
  const { title, link, acts } = ownersStep(call)
  const { quotationId } = call
  return {
    title: translate(title),
    async onPress() {
      if (!acts.includes('pay') || !quotationId) return NavigationService.open(link)
      if (!(await payAccount(NavigationService, { ...call, quotationId }))) await renew?.()
    },
  }
}
