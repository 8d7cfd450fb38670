/*
 * Joins a `SearchablePortListStore` to the `SearchPickerPage` that draws it, and hands the chosen
 * port to the callback from the route.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { LocationPort } from '@/core/api/places'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { SearchablePortListStore } from './SearchablePortListStore'
import { SearchPickerPage } from './SearchPickerPage'

export interface SearchablePortParams {
  onPortSelect?(port: LocationPort): void
  /** Only ports of this country. */
  countryId?: string
  hint?: string
}

export default observer(function SearchablePortList({
  navigation,
  route,
}: ScreenProps<SearchablePortParams | undefined>) {
  const { onPortSelect, countryId, hint } = route.params ?? {}
  // Created once per mounted screen, which keeps the keyword and rows between renders. A
  // `countryId` that changes later does not reach it.
  const [store] = useState(() => new SearchablePortListStore(countryId))
  return (
    <SearchPickerPage
      navigation={navigation}
      hint={hint}
      searchDelay={800}
      store={store}
      textOf={({ display }) => display}
      onSelect={onPortSelect}
    />
  )
})
