import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { NoResultView, RequestErrorView } from './EmptyView'

export interface LoadStateProps<Data> {
  /** Most often a `Loaded`. */
  store: {
    data?: Data
    isLoading: boolean
    isError: boolean
    isEmpty: boolean
    errorMessage?: string
    reload(): unknown
  }
  /** In place of the usual "no results". */
  empty?: ReactNode
  /** Drawn once the record is there. */
  children: (data: Data) => ReactNode
}

/** Draws what its store has come to: loading, failed with a way to try again, empty, or the content. */
export const LoadState = observer(function LoadState<Data>({ store, empty, children }: LoadStateProps<Data>) {
  if (store.isLoading) return <ActivityIndicator style={styles.loading} color={AppColors.baseColor} />
  if (store.isError)
    return <RequestErrorView title={store.errorMessage} onPress={() => void store.reload()} />
  if (store.isEmpty) return empty ?? <NoResultView />
  return children(store.data as Data)
}) as <Data>(props: LoadStateProps<Data>) => ReactNode

const styles = StyleSheet.create({ loading: { flexGrow: 1 } })
