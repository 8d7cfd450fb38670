import { reaction } from 'mobx'
import { useEffect, useRef } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { UserStore } from '../UserStore'
import { navigateByPreviousAction, navigateToUpdatePasswordOnce } from './afterSignIn'
import type { SignInParams } from './openSignIn'

export type SignInScreenProps = ScreenProps<SignInParams | undefined>

/** How many sign-in screens are open: one can come while the other is still leaving. */
let open = 0

/** The detour by way of a sign-in is no step of a funnel. */
function countOpen(change: 1 | -1) {
  open += change
  UsageReporter.homeData.disableNavigationStateChange = open > 0
}

/**
 * What the ways to sign in have in common: nobody is signed in while their screen is open, and a sign-in leads
 * back to what asked for it.
 */
export function useSignInScreen({ navigation, route }: SignInScreenProps, identifier: () => string) {
  const successCallback = useRef<SignInParams['successCallback']>(undefined)
  useEffect(() => {
    // Coming back to this screen from another can bring new parameters, without the callback.
    successCallback.current = route.params?.successCallback ?? successCallback.current
  }, [route.params])

  useEffect(() => {
    const leave = () => {
      UsageReporter.onAppLoginInLoginScreen()
      // Who has just registered has typed nothing here.
      if (identifier()) void UserStore.saveAccoutHistory(identifier())
      navigateByPreviousAction(navigation)
      navigateToUpdatePasswordOnce()
      successCallback.current?.()
    }
    // A registration above this screen signs in too: then it is done when this one shows again.
    const settle = () => {
      if (!UserStore.isLogin || !navigation.isFocused()) return
      stop()
      leave()
    }
    countOpen(1)
    // Whether this user has to prove to be a person, the server says anew.
    UserStore.dropVerification()
    void UserStore.getAccounHistory()
    void UserStore.logout()
    const stops = [reaction(() => UserStore.isLogin, settle), navigation.addListener('focus', settle)]
    const stop = () => {
      for (const end of stops) end()
    }
    return () => {
      stop()
      countOpen(-1)
      // Whoever goes back has changed their mind.
      if (open === 0 && !UserStore.isLogin) void UserStore.logout()
      UserStore.showAccountHistory(false)
      UserStore.setEmail('')
      UserStore.clearVerificationData()
    }
  }, [navigation, identifier])
}
