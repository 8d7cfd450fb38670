import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Pages } from '@/components/lists/Pages'
import { SearchPickerPage } from '@/components/select/SearchPickerPage'
import type { FleetVesselRow } from '@/core/api/vessels'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { getOwnFleet } from '@/vessels'

export interface SearchableVesselParams {
  onVesselSelect?(vessel: FleetVesselRow): void
  hint?: string
}

/** The whole fleet, which is searched on the phone. */
class FleetSearch {
  private keyword = ''
  /** As it was read last, or is being read. */
  private fleet?: ReturnType<typeof getOwnFleet> = undefined
  private isSearching = false
  readonly pages = new Pages<FleetVesselRow>(() => this.find(), {
    more: false,
    idOf: ({ vesselId }) => vesselId,
  })

  constructor() {
    makeAutoObservable<this, 'fleet' | 'isSearching'>(
      this,
      { fleet: false, isSearching: false },
      { autoBind: true },
    )
  }

  private async find() {
    // A search asks nothing of the server. All else, as a pull, reads the fleet anew.
    const fleet = (this.isSearching && this.fleet) || getOwnFleet()
    this.fleet = fleet
    this.isSearching = false
    const answer = await fleet
    if (!isDone(answer)) {
      this.fleet = undefined
      return undefined
    }
    const wanted = this.keyword.toLowerCase()
    const rows = (answer.data ?? []).filter(({ vesselName = '' }) =>
      vesselName.toLowerCase().includes(wanted),
    )
    return { rows }
  }

  onSearch(text: string) {
    this.keyword = text.trim()
    this.isSearching = true
    void this.pages.restart()
  }
}

export default observer(function SearchableVesselList({
  navigation,
  route,
}: ScreenProps<SearchableVesselParams | undefined>) {
  const { onVesselSelect, hint } = route.params ?? {}
  const [store] = useState(() => new FleetSearch())
  return (
    <SearchPickerPage
      navigation={navigation}
      hint={hint}
      searchDelay={100}
      store={store}
      textOf={({ vesselName }) => vesselName}
      flagOf={({ vesselFlagCode2d }) => vesselFlagCode2d}
      onSelect={onVesselSelect}
    />
  )
})
