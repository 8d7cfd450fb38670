import { makeAutoObservable, observable, runInAction } from 'mobx'
import { rowsAgain } from '@/common/rowsAgain'
import type { Fault } from '@/components/forms/Check'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { lineKey } from '@/kit/form/lineKey'
import { MarineServiceApi } from '../MarineServiceApi'
import type { ServiceItem } from '../orders/records'
import { FieldEntry } from './FieldEntry'

interface ItemEntry {
  item: ServiceItem
  fields: readonly FieldEntry[]
}

/** Those that the user has named have no id. */
export const isSameItem = (one: ServiceItem, other: ServiceItem) =>
  one.isCustom || other.isCustom
    ? one.isCustom === other.isCustom && one.serviceName === other.serviceName
    : one.id === other.id

/** As requests have it: what the user has named has no id. */
export const asChosen = (item: ServiceItem): ServiceItem =>
  item.isCustom ? { ...item, serviceId: '' } : { ...item, isCustom: false }

/** Where a fault of a field shows. */
export const placeOf = (entry: FieldEntry) => `field ${lineKey(entry)}`

/** What is wanted of a service that consists of items, each with a small form of its own. */
export class RequestFormServicesStore {
  entries: readonly ItemEntry[] = []
  /** The surveys of bunkers that a service offers, joined by ",". */
  bunkerSurvey = ''
  /** As they came with a request. */
  private came: ServiceItem[] = []

  constructor() {
    makeAutoObservable<this, 'came'>(
      this,
      { entries: observable.ref, came: observable.ref },
      { autoBind: true },
    )
  }

  get items() {
    return this.entries.map(({ item }) => item)
  }

  /** From a request that was sent. Items that were changed here since it came stay. */
  fill(items: readonly ServiceItem[]) {
    const { entries, record } = this
    this.entries = []
    this.take(items)
    const { entries: fresh, record: now } = this
    const rows = rowsAgain(now, record, this.came, isSameItem)
    this.entries = rows.flatMap((row) => entries[record.indexOf(row)] ?? fresh[now.indexOf(row)] ?? [])
    this.came = now
  }

  /** What is there already stays as it is filled in. */
  take(items: readonly ServiceItem[]) {
    this.entries = items.map(
      (item) =>
        this.entries.find((entry) => isSameItem(entry.item, item)) ?? {
          item,
          fields: (item.fields ?? []).map((field) => new FieldEntry(field, item.multiSelects)),
        },
    )
  }

  remove(entry: ItemEntry) {
    this.entries = this.entries.filter((other) => other !== entry)
  }

  private get files() {
    return this.entries.flatMap(({ fields }) => fields.flatMap(({ files }) => files ?? []))
  }

  /** For a form that outlives the application. */
  get written() {
    const { record, came, files } = this
    return { record, came, files: files.map(({ written }) => written) }
  }

  takeBack({ record, came, files }: RequestFormServicesStore['written']) {
    this.entries = []
    this.take(record)
    this.came = came
    // Also those that had not arrived.
    for (const [place, store] of this.files.entries()) if (files[place]) store.takeBack(files[place])
  }

  async getServices(serviceCode: string) {
    const { data: items, ...answer } = await MarineServiceApi.getServices(serviceCode)
    if (!isDone(answer)) return Toast.fail(answer.errorMessage)
    runInAction(() => {
      this.bunkerSurvey = items?.[0]?.fields?.[0]?.fieldValue ?? ''
    })
  }

  get fault(): Fault | undefined {
    if (!this.entries.length) return { at: 'items', message: translate('PA_Please_select_on_the_service') }
    const faults = this.entries.flatMap(({ fields }) => fields.map((field) => field.faultAt(placeOf(field))))
    return faults.find(Boolean)
  }

  get record(): ServiceItem[] {
    return this.entries.map(({ item, fields }) => {
      const multiSelects = fields.flatMap((field) => field.multiSelects)
      return {
        ...asChosen(item),
        fields: fields.map(({ record }) => record),
        multiSelects: multiSelects.length ? multiSelects : undefined,
      }
    })
  }
}
