import { openDialog } from '@/components/overlay/Dialog'
import { NavigationService } from '@/core/navigation/NavigationService'
import { sumOf } from '@/core/request/sendKey'
import type { LastSent } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/kit/sending/sent'
import type { PostingState } from '../records'
import { SNPApi } from '../SNPApi'
import { stateOf } from './PostingStatus'

interface Posting {
  id: string
  imo?: string
  newBuildingNum?: number
}

/** Vessels that are still to be built have no number yet, and a form of their own. */
export const formOf = ({ imo, newBuildingNum = 0 }: Posting) =>
  newBuildingNum > 0 && !imo ? 'NewBuilding' : 'VesselSaleForm'

/** Answers false where the platform has checked it meanwhile, so that it does not change any more. */
export async function openForm(id: string) {
  const page = NavigationService.getCurrentRoute()?.key
  const { data } = await SNPApi.vesselDetailNew(id)
  if (data?.publish) return false
  // Whoever has gone on stays there. What could not be read is asked for again by the form, which says why.
  if (NavigationService.getCurrentRoute()?.key === page)
    NavigationService.navigate(formOf({ id, ...data }), { id })
  return true
}

const ask = (question: string, onConfirm: () => unknown) =>
  openDialog({
    message: translate(question),
    buttons: [
      { text: translate('lang_Cancelled'), kind: 'cancel' },
      { text: translate('lang_Confirm'), onPress: () => void onConfirm() },
    ],
  })

/** What its seller may do with a posting now. `renew` shows what is true afterwards, whatever came of it. */
export function postingStep(posting: Posting, state: PostingState, renew: () => unknown) {
  const { id } = posting
  const step = (title: string, question: string, to: PostingState, call: typeof SNPApi.withdrawSellForm) => {
    /** Its page tells, where the answer got lost. The last one may have been the step before this. */
    const find = async ({ record }: LastSent) => {
      const { data } = await SNPApi.vesselDetailNew(id)
      return data && sumOf(stateOf(data)) === record
    }
    return {
      title: translate(title),
      onPress: () =>
        void ask(question, async () => {
          await sendStep(() => call(id), { thing: `posting ${id}`, record: sumOf(to), find })
          await renew()
        }),
    }
  }
  const steps = {
    pending: { title: translate('lang_edit'), onPress: async () => (await openForm(id)) || renew() },
    onsale: step('lang_Withdraw', 'SP_enquiry_withdraw_vessel', 'withdrawn', SNPApi.withdrawSellForm),
    sold: undefined,
    withdrawn: step('SP_repost', 'SP_enquiry_repost_vessel', 'onsale', SNPApi.repostSellForm),
  }
  return steps[state]
}
