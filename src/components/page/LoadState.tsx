import { NavigationRouteContext } from '@react-navigation/native'
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, use, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { Spinner } from '@/components/display/Spinner'
import { NavigationService } from '@/core/navigation/NavigationService'
import { asksOnPage } from '@/core/session/announceExpiry'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { EmptyView, NoResultView, RequestErrorView } from './EmptyView'

export interface LoadStateProps<Data> {
  /** Most often a `Loaded`. */
  store: {
    data?: Data
    isLoading: boolean
    isError: boolean
    isEmpty: boolean
    errorMessage?: string
    needsSignIn?: boolean
    reload(): unknown
  }
  /** In place of the usual "no results". */
  empty?: ReactNode
  /** For a form that can do without the record: stands in for it once the call has failed. */
  blank?: Data
  /** Drawn once the record is there. */
  children: (data: Data) => ReactNode
}

/** A guest has followed a link to a page of users. */
const SignInView = observer(function SignInView({ reload }: { reload?(): unknown }) {
  const screen = use(NavigationRouteContext)?.key
  useEffect(() => asksOnPage(screen), [screen])
  useEffect(
    () =>
      reaction(
        () => currentUser.isLogin,
        (isLogin) => isLogin && void reload?.(),
      ),
    [reload],
  )
  return (
    <EmptyView
      text={translate('lang_sign_in_to_see')}
      action={translate('SignIn')}
      onAction={() => NavigationService.push('login')}
    />
  )
})

/** For lists of what a user has: a guest is asked to sign in instead. */
export const UsersOnly = observer(function UsersOnly({ children }: { children: ReactNode }) {
  return currentUser.isLogin ? children : <SignInView />
})

/** A quick answer brings its page without a flash of the wheel. */
const late = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDelay: 250,
  animationDuration: 150,
  animationFillMode: 'backwards',
} as const

/** Draws what its store has come to: loading, failed with a way to try again, empty, or the content. */
export const LoadState = observer(function LoadState<Data>({
  store,
  empty,
  blank,
  children,
}: LoadStateProps<Data>) {
  const needsSignIn = store.isError && store.needsSignIn && !currentUser.isLogin
  // The next try does not take away what is open since then.
  const [isBlank, setBlank] = useState(false)
  if (blank && store.isError && !needsSignIn && !isBlank) setBlank(true)
  if (blank && isBlank && !needsSignIn) return children(store.data ?? blank)
  if (store.isLoading)
    return (
      <Animated.View style={[styles.loading, late]}>
        <Spinner />
      </Animated.View>
    )
  if (needsSignIn) return <SignInView reload={store.reload} />
  if (store.isError)
    return <RequestErrorView title={store.errorMessage} onPress={() => void store.reload()} />
  if (store.isEmpty) return empty ?? <NoResultView />
  return children(store.data as Data)
}) as <Data>(props: LoadStateProps<Data>) => ReactNode

const styles = StyleSheet.create({ loading: { flexGrow: 1, justifyContent: 'center' } })
