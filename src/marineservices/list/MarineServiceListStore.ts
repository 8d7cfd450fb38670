import { makeAutoObservable } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { MarineServicePortStore } from '../service/servicePort'
import { findServices, type ListedService } from './findServices'

/** The services of a category, or those of one of its groups at a time. */
export class MarineServiceListStore {
  /** The group that shows, where there are any. */
  thirdSelected = 0
  readonly services = new Pages<ListedService>(
    ({ page }) => findServices({ categoryId: this.categoryId }, page),
    { idOf: ({ id }) => id },
  )
  private portId = ''

  constructor(
    private readonly id: string,
    private readonly groupIds: readonly string[] = [],
  ) {
    makeAutoObservable<this, 'id' | 'groupIds' | 'portId'>(
      this,
      { id: false, groupIds: false, portId: false },
      { autoBind: true },
    )
  }

  private get categoryId() {
    return this.groupIds[this.thirdSelected] ?? this.id
  }

  /** Of a former port, nothing stays. */
  async load() {
    const { portId } = MarineServicePortStore.selectPort
    if (portId !== this.portId) this.services.replace([])
    this.portId = portId
    await this.services.refresh()
  }

  select(group: number) {
    this.thirdSelected = group
    this.services.replace([])
    void this.services.refresh()
  }
}
