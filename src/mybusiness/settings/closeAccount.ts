import { UserStore } from '@/account'
import { once } from '@/common/once'
import { openDialog } from '@/components/overlay/Dialog'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'

/** The answer to the request itself may have been lost. */
async function isClosed() {
  const answer = await REVIZERodirad.usercenterCancellationStatus({})
  return isDone(answer) && answer.data?.status === 'APPLIED'
}

const close = once(async () => {
  const success = isDone(await REVIZERodirad.usercenterApplyCancellation({})) || (await isClosed())
  // This closes the pages of the account too.
  if (success) await UserStore.logout()
  NavigationService.navigate('AccountTerminationResultScreen', {
    success,
    title: translate(success ? 'Account_write_off' : 'Account_Termination_Unsuccessful'),
  })
})

export const askToCloseAccount = () =>
  openDialog({
    title: translate('Account_write_off'),
    message: translate('Account_write_off_term_2'),
    buttons: [
      { text: translate('lang_Cancel'), kind: 'cancel' },
      { text: translate('lang_Confirm'), onPress: () => void close() },
    ],
  })
