import { observer } from 'mobx-react-lite'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { List } from '@/components/lists/List'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { EmptyView, type EmptyViewProps, RequestErrorView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import type { Listings } from './Listings'

interface MatchesPageProps<Own, Match> {
  listings: Listings<Own, Match>
  strip: ReactNode
  /** "Matching Cargoes" */
  heading: string
  renderMatch(match: Match): ReactElement
  /** Nothing is on the market yet. */
  nothingOwn: EmptyViewProps
  nothingMatches: EmptyViewProps
}

/** Below what the user has on the market: all that matches the chosen one. */
export const MatchesPage = observer(function MatchesPage<Own, Match>({
  listings,
  strip,
  heading,
  renderMatch,
  nothingOwn,
  nothingMatches,
}: MatchesPageProps<Own, Match>) {
  const { own, matches } = listings
  if (own.list.length === 0)
    return own.status === 'failed' ? (
      <RequestErrorView onPress={() => void listings.load()} />
    ) : (
      <EmptyView {...nothingOwn} />
    )
  return (
    <View style={styles.page}>
      {strip}
      <LoadState store={matches}>
        {(found) => (
          <List
            data={found}
            ListHeaderComponent={
              found.length > 0 ? <Text style={styles.heading}>{`${heading} (${found.length})`}</Text> : null
            }
            renderItem={({ item }) => renderMatch(item)}
            contentContainerStyle={{ paddingBottom: AppDimens.space_small }}
            refreshing={matches.isReloading}
            onRefresh={() => void matches.reload()}
            empty={<EmptyView {...nothingMatches} />}
          />
        )}
      </LoadState>
    </View>
  )
}) as <Own, Match>(props: MatchesPageProps<Own, Match>) => ReactNode

const styles = StyleSheet.create({
  page: { flex: 1 },
  heading: { ...cardTitle, paddingTop: AppDimens.space_small, paddingHorizontal: AppDimens.space_small },
})
