import { UserStore } from '@/account'
import { once } from '@/common/once'
import { openDialog } from '@/components/overlay/Dialog'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isLost, isSessionOver } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { sendOwn } from '@/kit/sending/sent'

/** Nothing where that cannot be found out either. */
async function isClosed() {
  const answer = await REVIZERodirad.usercenterCancellationStatus({})
  return isDone(answer) ? answer.data?.status === 'APPLIED' : undefined
}

const close = once(async () => {
  const answer = await sendOwn(() => REVIZERodirad.usercenterApplyCancellation({}), { find: isClosed })
  if (isSessionOver(answer) || answer.errorCode === ErrorCode.REPEATED) return
  // What the record does not show yet may still come.
  const success = isLost(answer) ? (await isClosed()) || undefined : isDone(answer)
  if (success === undefined) {
    Toast.fail(translate('lang_maybe_sent'), Toast.LONG)
    return
  }
  // This closes the pages of the account too.
  if (success) await UserStore.logout()
  NavigationService.navigate('AccountTerminationResultScreen', {
    success,
    title: translate(success ? 'Account_write_off' : 'Account_Termination_Unsuccessful'),
  })
})

const askToClose = () =>
  openDialog({
    title: translate('Account_write_off'),
    message: `${translate('Account_write_off_term_1')}\n${translate('Account_write_off_term_2')}`,
    buttons: [
      { text: translate('lang_Cancel'), kind: 'cancel' },
      { text: translate('lang_Confirm'), onPress: () => void close() },
    ],
  })

/** Whoever only has the phone in hand may not do that. */
export const closeAccount = () =>
  NavigationService.navigate('AccountVerificationScreen', {
    editTitle: translate('Account_write_off'),
    onPassed: askToClose,
  })
