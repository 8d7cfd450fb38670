/*
 * Lets a form pick one ship by its name. The store's search feeds the list page, each hit is drawn
 * as a VesselRow, and a press closes the screen and hands the ship to the callback from the route
 * parameters.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import type { VesselRecord } from '../records'
import { AllVesselSearchStore } from './AllVesselSearchStore'
import { VesselRow } from './VesselRow'

export interface SearchableAllVesselParams {
  /** Gets the ship once this screen has gone. */
  onVesselSelect?(vessel: VesselRecord): void
  hint?: string
}

/** A ship of the register, for the form that asks for it. */
export default observer(function SearchableAllVesselList({
  navigation,
  route,
}: ScreenProps<SearchableAllVesselParams | undefined>) {
  const { onVesselSelect, hint } = route.params ?? {}
  // The initializer runs once for each mounted screen, so text and results outlive a render.
  const [{ search }] = useState(() => new AllVesselSearchStore())
  const select = (vessel: VesselRecord) => {
    // Going back comes first, so a callback that navigates starts from the form and not from this
    // screen.
    navigation.goBack()
    onVesselSelect?.(vessel)
  }
  return (
    <ListSearchPage
      navigation={navigation}
      hint={hint}
      search={search}
      renderItem={(vessel) => <VesselRow vessel={vessel} onPress={select} />}
    />
  )
})
