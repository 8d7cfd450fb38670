/*
 * Lets the user type a name and pick a vessel or a port from the hits. Text goes into the store at
 * once, while the search waits for a pause or for the submit key. The screen ends in one of three
 * ways: a hit goes to `naviCbfun`, a name as typed to `onTyped`, or, when the user just leaves,
 * the text to `onLeftPress`.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { useEvent } from '@/common/useEvent'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PagesList } from '@/components/lists/PagesList'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SectionHeader } from '@/kit/record/ExpandableSection'
import { handBack } from '../handBack'
import type { Hit } from './hits'
import { VesselPortResultRow } from './VesselPortResultRow'
import { type VesselPortSearch, VesselPortStore } from './VesselPortStore'

/**
 * The callbacks come with the route and are optional; `onTyped` also changes what the submit key
 * does.
 */
export interface VesselPortSearchParams extends VesselPortSearch {
  naviCbfun?(chosen: Record<string, unknown>): void
  /** Where a name that nobody knows will do too: gets it as it was typed. */
  onTyped?(name: string): void
  /** Gets the typed text when the user leaves without a choice. */
  onLeftPress?(text?: string): void
}

/** Typing has paused. */
const PAUSE = 800

/** Searches the vessel or the port of a form. */
export default observer(function VesselPortSearchScreen({
  navigation,
  route,
}: ScreenProps<VesselPortSearchParams | undefined>) {
  const params = route.params ?? {}
  const [store] = useState(() => new VesselPortStore(params))
  const { text, search, hits, canSearch } = store

  useEffect(() => {
    // Each change of the text cancels the timer before it, so letters typed less than 800 ms apart
    // cause one search. An empty text does not wait, which brings the own vessels at once on
    // opening. If the submit key searched first, the timer finds the same keyword and the store
    // asks nothing again.
    const timer = setTimeout(search, text ? PAUSE : 0)
    return () => clearTimeout(timer)
  }, [text, search])

  // A ref, not state: the cleanup at unmount must read the newest value, and nothing drawn depends
  // on it.
  const hasChosen = useRef(false)
  const leave = useEvent(() => {
    if (!hasChosen.current) params.onLeftPress?.(store.text)
  })
  // With no dependencies the cleanup runs at unmount only, whichever way the screen was left.
  useEffect(() => () => leave(), [])

  const end = (tell: () => void) =>
    handBack(navigation, () => {
      // Set before the caller is told, so that the unmount does not report the typed text as well.
      hasChosen.current = true
      tell()
    })
  const choose = async (hit: Hit) => {
    // The screen stays open until the missing fields have come, or the hit itself serves in their
    // place.
    const chosen = await store.withAllFields(hit)
    end(() => params.naviCbfun?.({ ...chosen }))
  }
  const { keyword } = store
  // Hands over the trimmed keyword, whereas leaving hands over the text with its spaces.
  const take = () => end(() => params.onTyped?.(keyword))
  // The total counts vessels on pages not yet loaded; without one, the loaded rows are counted.
  const fleet = `${translate('lang_My_Vessels')} (${hits.total ?? hits.list.length})`
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <SearchBar
            autoFocus
            value={text}
            hint={params.hint || translate('placeholder_searchbyname')}
            returnKeyType={params.onTyped ? 'done' : 'search'}
            onValueChange={store.type}
            onSubmitEditing={params.onTyped && keyword ? take : search}
          />
        )}
      />
      <PageContainer avoidKBcover safeArea={false}>
        {params.onTyped && keyword ? (
          <FieldRow
            frame="line"
            value={translate('lang_use_as_typed').replace('{0}', () => keyword)}
            onPress={take}
          />
        ) : null}
        <PagesList
          pages={hits}
          ListHeaderComponent={
            store.showsFleet && hits.list.length > 0 ? <SectionHeader>{fleet}</SectionHeader> : null
          }
          renderItem={(hit) => <VesselPortResultRow hit={hit} onPress={() => void choose(hit)} />}
          keyboardShouldPersistTaps="handled"
          emptyIcon={images.icon.noResult}
          emptyText={translate(
            canSearch ? 'lang_text_noresult' : 'Search_HomeSaerchResult_commonheader_title',
          )}
        />
      </PageContainer>
    </>
  )
})
