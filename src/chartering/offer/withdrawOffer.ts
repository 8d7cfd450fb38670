import { openDialog } from '@/components/overlay/Dialog'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import type { Read } from '@/kit/sending/asRead'
import { sendStep } from '@/kit/sending/sent'
import { OfferApi } from '../api/OfferApi'
import { CargoStatus, type CharterOffer, MAY_OFFER } from '../records'

/** As long as the charterer can still choose among all offers. */
export const isWithdrawable = ({ offerStatus, deleted, cargoOfferStatus }: Partial<CharterOffer>) =>
  offerStatus === CargoStatus.STATUS_NEW_OFFER && deleted === 0 && MAY_OFFER.includes(cargoOfferStatus)

/** Asks its owner first. `read` is the offer as the page shows it. */
export function withdrawOffer(offerId: string, read: Read, onWithdrawn: () => unknown) {
  const withdraw = async () => {
    const find = async () =>
      (await OfferApi.findQuotation(offerId)).data?.offerStatus === CargoStatus.STATUS_CANCELLED
    // Its page may send another one, too.
    const sent = { thing: `withdrawal ${offerId}`, answers: read, find }
    if (!(await sendStep(() => OfferApi.soWithdrawOffer(offerId), sent))) return
    Toast.success(translate('CH_offer_withdrawn'))
    await onWithdrawn()
  }
  openDialog({
    message: translate('CH_withdraw_sure'),
    buttons: [
      { text: translate('lang_Cancelled'), kind: 'cancel' },
      { text: translate('lang_Withdraw'), kind: 'destructive', onPress: () => void withdraw() },
    ],
  })
}
