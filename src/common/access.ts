import { observable } from 'mobx'
import { SingleAlert } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { getFunctionMap } from '@/core/roles/permissions'
import { lineOf } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'

export const getIsLogin = () => currentUser.isLogin

/** Lets the user go on, or a guest sign in first. */
export function isLogin(navigation?: { navigate(routeName: string): void } | null) {
  if (!currentUser.isLogin) (navigation ?? NavigationService).navigate('login')
  return currentUser.isLogin
}

/** Whether the roles of the user's company allow an action; a refusal says so when asked to. */
export function functionAccess(action: string, showAlert = false) {
  const { bizType, categories } = currentUser.userInformation
  const rule = getFunctionMap()[action]
  const isGranted =
    rule?.BusinessType.includes(bizType) &&
    categories.some((category) => rule.SubCategory.includes(lineOf(category)))
  if (!isGranted && showAlert)
    SingleAlert.show({
      title: translate('lang_sorry'),
      msg: rule?.errorMessage || translate('lang_permission_toast'),
    })
  return Boolean(isGranted)
}

export const functionAccessWithoutVerifyUser = (action: string) => functionAccess(action)

/** Whether the user has accepted the privacy policy. */
export const AlertConfirmStatus = observable({
  policy: false,
  setPolicy(accepted: boolean) {
    AlertConfirmStatus.policy = accepted
  },
})
