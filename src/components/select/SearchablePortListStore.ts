/*
 * Loads ports by keyword and country into a `Pages` list that starts over with each search.
 */
import { makeAutoObservable } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { type LocationPort, LocationPortApi } from '@/core/api/places'
import { isDone } from '@/core/request/ErrorCode'

/** The ports whose name holds a text, of one country or of all. */
export class SearchablePortListStore {
  keyword = ''
  readonly pages = new Pages<LocationPort>(
    async () => {
      const answer = await LocationPortApi.getPortList({ name: this.keyword, id: this.countryId })
      // A failure gives undefined, which keeps it distinct from a search that found no rows.
      return isDone(answer) ? { rows: answer.data } : undefined
    },
    { more: false, idOf: ({ id }) => id },
  )

  constructor(private countryId?: string) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get portList() {
    return this.pages.list
  }

  onSearch(text: string) {
    // Set before the restart, because the loader reads the keyword when it runs.
    this.keyword = text.trim()
    void this.pages.restart()
  }
}
