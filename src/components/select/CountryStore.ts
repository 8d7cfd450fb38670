/*
 * Holds the one list of countries that the pickers and forms share, grouped by letter in the
 * language in use. It starts from the built-in countries, and `loadIds` later puts the server's
 * ids into them. Lookups by `find` work at once for codes, but for an id only when the list has
 * it.
 */
import { computed, makeAutoObservable, observable, runInAction } from 'mobx'
import { groupByLetter } from '@/components/lists/SectionIndexList'
import { send, unasked } from '@/core/api/calls'
import { isChinese } from '@/core/language/language'
import { paths } from '@/core/settings/ApiEndpoints'
import { type Country, offeredCountries } from './countries'

/**
 * The countries on top of the list, in this order.
 */
const FREQUENT = ['CN', 'SG', 'HK', 'GR', 'AE', 'GB']

/** Behind the country lists. They are there at once; only the ids come from the server. */
class Countries {
  private list = offeredCountries
  private hasIds = false

  constructor() {
    makeAutoObservable<this, 'list'>(
      this,
      { list: observable.ref, filteredSections: computed({ keepAlive: true }) },
      { autoBind: true },
    )
  }

  get filteredSections() {
    return groupByLetter(this.list, ({ name, nameZh }) => (isChinese() ? nameZh : name), {
      pinyin: isChinese(),
    })
  }

  get hotData() {
    // A code that is not among the offered countries drops out, since an empty array flattens to
    // nothing.
    return FREQUENT.flatMap((code) => this.find(code) ?? [])
  }

  get indexArray() {
    return [{ key: '#' }, ...this.filteredSections.map(({ key }) => ({ key }))]
  }

  /** By id or code. */
  find(key?: string) {
    // Without this, undefined would equal the missing id of a country and find that one.
    if (!key) return undefined
    return this.list.find(({ id, iso, iso3 }) => key === id || key === iso || key === iso3)
  }

  /** For forms that send the id. Without an answer of the server, most countries have none. */
  async withId<Given extends Partial<Country>>(country: Given): Promise<Given> {
    // A country that has its id, or has no code to look it up by, comes back as the same object
    // without a request.
    if (country.id || !country.iso) return country
    await this.loadIds()
    return { ...country, id: this.find(country.iso)?.id }
  }

  async loadIds() {
    // Set only after a usable answer, so a later call asks again if this one brings none.
    if (this.hasIds) return
    const { data } = await send<Country[]>(paths.countryCodeNew, {}, { raw: true, ...unasked })
    if (!Array.isArray(data)) return
    const ids = new Map(data.map(({ iso, id }) => [iso, id]))
    runInAction(() => {
      // The array and its countries are replaced, not changed in place: `list` is observed by
      // reference only. A country that the server does not name keeps the id it had.
      this.list = this.list.map((country) => ({ ...country, id: ids.get(country.iso) ?? country.id }))
      this.hasIds = true
    })
  }
}

export const CountryStore = new Countries()
