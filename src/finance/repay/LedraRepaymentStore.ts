import { comparer, makeAutoObservable, observable } from 'mobx'
import { images } from '@/components/look/images'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { keepForOwner } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import type { UnpaidBill } from '../LedraApi'
import { Repayment } from './Repayment'

const SCREENS = ['RepaymentConfirmationPreparationScreen', 'RepaymentDetailsScreen'] as const

const dueOf = ({ bills, accountNumber }: Pick<Repayment, 'bills' | 'accountNumber'>) => [
  accountNumber,
  ...bills.map(({ paymentId, totalAmount }) => [paymentId, totalAmount]),
]

const nothing = () => new Repayment([], undefined, () => {})

/** The repayment that the user is making. Its screens share it. */
class LedraRepayments {
  repayment = nothing()
  private onRepaid = () => {}

  constructor() {
    makeAutoObservable<this, 'onRepaid'>(
      this,
      { repayment: observable.ref, onRepaid: false },
      { autoBind: true },
    )
    keepForOwner(this.clear)
  }

  /** `accountNumber`: of the credit line. `onRepaid`: these bills are no longer to be paid. */
  start(bills: readonly UnpaidBill[], accountNumber: string | undefined, onRepaid: () => void) {
    this.onRepaid = onRepaid
    this.repayment.isOutdated = false
    // Whoever has looked at the bills again, or has signed in again, finds the form as it was.
    if (comparer.structural(dueOf({ bills, accountNumber }), dueOf(this.repayment))) return
    const repayment = new Repayment(bills, accountNumber, () => this.finish(repayment))
    this.repayment = repayment
  }

  clear() {
    this.repayment = nothing()
  }

  private finish(repayment: Repayment) {
    this.onRepaid()
    const isCurrent = repayment === this.repayment
    if (isCurrent && SCREENS.some(NavigationService.isInRouteStackTop)) this.goToSuccessScreen()
    else Toast.success(translate('CD_submission_successful'), Toast.LONG)
    // Whoever comes back to its screens, or to the bills after a refusal by the desk, finds nothing to send again.
    if (isCurrent) this.clear()
  }

  /** The page takes the place of the whole repayment: going back leads to the bills that are left. */
  private goToSuccessScreen() {
    Toast.clear()
    NavigationService.navigateSingle({
      routeName: 'SendingEnquirySuccessScreen',
      // A session that was over has closed the first one.
      replacedRouteName: SCREENS.find(NavigationService.isInRouteStack),
      params: {
        icon: images.icon.icon_submission_successful(),
        subtitle: translate('CD_submission_successful'),
        showHint: true,
        hintText: translate('CD_repayment_hint_success'),
        buttonText: translate('CD_view_transactions'),
        onButtonPress: () =>
          NavigationService.navigateSingle({
            routeName: 'TransactionsScreen',
            replacedRouteName: 'SendingEnquirySuccessScreen',
          }),
      },
    })
  }
}

export const LedraRepaymentStore = new LedraRepayments()
