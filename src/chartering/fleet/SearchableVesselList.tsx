import { makeAutoObservable, observable } from 'mobx'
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

/** The whole fleet, which is read once and searched on the phone. */
class FleetSearch {
  private keyword = ''
  private fleet?: FleetVesselRow[] = undefined
  readonly pages = new Pages<FleetVesselRow>(() => this.find(), {
    more: false,
    idOf: ({ vesselId }) => vesselId,
  })

  constructor() {
    makeAutoObservable<this, 'fleet'>(this, { fleet: observable.ref }, { autoBind: true })
  }

  private async find() {
    if (!this.fleet) {
      const answer = await getOwnFleet()
      if (!isDone(answer)) return undefined
      this.fleet = answer.data ?? []
    }
    const wanted = this.keyword.toLowerCase()
    return { rows: this.fleet.filter(({ vesselName = '' }) => vesselName.toLowerCase().includes(wanted)) }
  }

  onSearch(text: string) {
    this.keyword = text.trim()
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
