import { action, makeObservable, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { NoResultView, RequestErrorView } from './EmptyView'

/** For stores that load what a screen shows. */
export class LoadStateStore {
  isLoading = false
  isError = false
  isEmpty = false

  constructor() {
    makeObservable(this, {
      isLoading: observable,
      isError: observable,
      isEmpty: observable,
      setLoading: action.bound,
      setError: action.bound,
      setEmpty: action.bound,
      reload: action,
    })
  }

  setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }

  setError(isError: boolean) {
    this.isError = isError
  }

  setEmpty(isEmpty: boolean) {
    this.isEmpty = isEmpty
  }

  /** Loads again. Each store does it in its own way. */
  reload(): unknown {
    return undefined
  }
}

export interface LoadStateProps {
  store: Pick<LoadStateStore, 'isLoading' | 'isError' | 'isEmpty' | 'reload'>
  /** In place of the usual "no results". */
  empty?: ReactNode
  /** Drawn once the store has loaded. */
  children: () => ReactNode
}

/** Draws what its store has come to: loading, failed, empty, or the content. */
export const LoadState = observer(function LoadState({ store, empty, children }: LoadStateProps) {
  if (store.isLoading) return <ActivityIndicator style={styles.loading} color={AppColors.baseColor} />
  if (store.isError) return <RequestErrorView onPress={() => void store.reload()} />
  if (store.isEmpty) return empty ?? <NoResultView />
  return children()
})

export { LoadState as LoadingScreenBase }

const styles = StyleSheet.create({ loading: { flexGrow: 1 } })
