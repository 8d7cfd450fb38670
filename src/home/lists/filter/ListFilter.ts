import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { Loaded } from '@/components/page/Loaded'
import type { FilterOption, FilterSection } from '@/core/api/lists'
import { placesApi } from '@/core/api/places'
import { type FilterSelection, HomeListSelectionStore } from '../HomeListSelectionStore'
import { kindOf } from '../kinds'
import { finerSections, isBelow, leadsOn } from './finerSections'

export interface FilterParams {
  /** Of the list. */
  id: number
  supplierAllCategory?: boolean
}

const isSame = (one: FilterOption) => (other: FilterOption) => one.id === other.id && one.name === other.name

/** A field in which something is chosen, not a group of chips. */
export const isSelection = ({ fieldType }: FilterSection) => fieldType === 'Selection'

/** No list takes what is typed into a filter: such a field would narrow nothing. */
const isTyped = ({ fieldType }: FilterSection) => fieldType === 'Input'

/** What a home list can be narrowed by. It holds for the list once the user confirms. */
export class ListFilter {
  /** As the server sent them, with nothing chosen. */
  readonly loaded: Loaded<[allCategories?: boolean], FilterSection[]>
  /** With what is chosen in them. */
  sections: FilterSection[] = []
  /** 1: only what the platform's own store sells. */
  isHarborly = 0

  private finer = latest(finerSections)
  private countries = latest(placesApi.getCountryByRegion)
  private ports = latest(placesApi.getPortByRegionCountry)

  constructor(private readonly params: FilterParams) {
    const load = async (allCategories?: boolean) => {
      const answer = await kindOf(params.id).filter(allCategories)
      return { ...answer, data: answer.data?.filter((section) => !isTyped(section)) }
    }
    this.loaded = new Loaded(load, (sections) => this.restore(sections))
    makeAutoObservable<this, 'params' | 'finer' | 'countries' | 'ports'>(
      this,
      { params: false, finer: false, countries: false, ports: false },
      { autoBind: true },
    )
  }

  /** Two of the lists tell the platform's own store from the others. */
  get hasStore() {
    return kindOf(this.params.id).hasStore === true
  }

  load() {
    return this.loaded.load(this.params.supplierAllCategory)
  }

  showStore(tab: number) {
    this.isHarborly = tab
  }

  clear() {
    this.cancel()
    this.isHarborly = 0
    this.sections = this.loaded.data ?? []
  }

  /** A chip was pressed: some bring finer sections, in place of those of the choice before. */
  async narrow(section: FilterSection) {
    if (!leadsOn(section)) return
    this.finer.cancel()
    this.sections = this.sections.filter((other) => other === section || !isBelow(other, section))
    const chosen = section.buttonOptions?.find(({ checked }) => checked)
    const finer = chosen && (await this.finer(section, chosen))
    if (!finer) return
    runInAction(() => {
      const place = this.sections.length
      this.sections.push(...finer)
      this.tick(this.sections.slice(place))
    })
  }

  /** Another region has other countries and ports, and another country other ports. */
  choose(section: FilterSection, entry: FilterOption) {
    section.selectedItem = entry
    for (const place of this.placesBelow(section)) {
      place.selectedItem = undefined
      place.defaultDataSources = []
    }
    void this.loadPlaces(section)
  }

  confirm() {
    const chosen: FilterSelection = this.sections.map((section) =>
      isSelection(section)
        ? section.selectedItem && { ...section.selectedItem }
        : (section.buttonOptions ?? []).filter(({ checked }) => checked).map((option) => ({ ...option })),
    )
    if (this.hasStore) chosen.push({ isHarborly: this.isHarborly })
    HomeListSelectionStore.setSelectionById(this.params.id, chosen)
  }

  private get stored() {
    return HomeListSelectionStore.getSelectionById(this.params.id)
  }

  /** Shows what holds for the list now. */
  private restore(loaded: FilterSection[]) {
    this.cancel()
    this.sections = loaded
    const { sections } = this
    sections.forEach((section, index) => {
      if (isSelection(section))
        section.selectedItem = (this.stored[index] as FilterOption | null) ?? undefined
    })
    for (const section of sections) if (section.selectedItem) void this.loadPlaces(section)
    this.tick(sections)
    if (this.hasStore) this.isHarborly = (this.stored.at(-1) as { isHarborly?: number })?.isHarborly ?? 0
  }

  private tick(sections: FilterSection[]) {
    const ticked = this.stored.flatMap((entry) => (Array.isArray(entry) ? (entry as FilterOption[]) : []))
    for (const section of sections) {
      for (const option of section.buttonOptions ?? []) option.checked = ticked.some(isSame(option))
      void this.narrow(section)
    }
  }

  /** The server puts the country below its region, and the port below its country. */
  private placesBelow(section: FilterSection) {
    const place = this.sections.indexOf(section) + 1
    const count = { region: 2, country: 1, port: 0 }[section.selectedItem?.type ?? 'port']
    return this.sections.slice(place, place + count)
  }

  private async loadPlaces(section: FilterSection) {
    const [region, country] = ['region', 'country'].map(
      (type) => this.sections.find(({ selectedItem }) => selectedItem?.type === type)?.selectedItem?.id,
    )
    const below = this.placesBelow(section)
    if (below.length === 0) return
    const [countries, ports] = await Promise.all([
      below.length > 1 ? this.countries(region ?? '') : undefined,
      this.ports(region, country),
    ])
    runInAction(() => {
      if (countries && below[0]) below[0].defaultDataSources = [countries.data ?? []]
      const port = below.at(-1)
      if (ports && port) port.defaultDataSources = [ports.data ?? []]
    })
  }

  /** What is still under way belongs to choices that are gone. */
  private cancel() {
    for (const call of [this.finer, this.countries, this.ports]) call.cancel()
  }
}
