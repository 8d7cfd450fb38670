import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Pages } from '@/components/lists/Pages'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { CrewingApi } from '../CrewingApi'
import { Ticks } from '../ticks/Ticks'
import type { SavedCv } from './records'

const PAGE = 10

/** The CVs that the user has kept. */
export class SavedCvs {
  keyword = ''
  readonly ticks = new Ticks()
  readonly pages = new Pages<SavedCv>(({ loaded }) => this.load(loaded), { idOf: ({ id }) => id })

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get chosen() {
    return this.pages.list.filter(this.ticks.has)
  }

  search(keyword: string) {
    this.keyword = keyword
    this.ticks.startAnew()
    void this.pages.restart()
  }

  /** Takes the ticked ones off the list. */
  remove = once(async () => {
    const answer = await CrewingApi.unsavedCVs(this.chosen.map(({ id }) => id))
    if (!isDone(answer)) return Toast.fail(answer.errorMessage, Toast.LONG)
    this.ticks.clear()
    Toast.success(translate('lang_unsaved_cv_successfully'), Toast.LONG)
    await this.pages.refresh()
  })

  private async load(loaded: number) {
    const answer = await CrewingApi.getSavedCvs(this.keyword, PAGE, loaded)
    if (!isDone(answer)) return undefined
    const { data = [] } = answer
    this.ticks.meet(data)
    return { rows: data, total: data.length < PAGE ? loaded + data.length : undefined }
  }
}
