import { makeAutoObservable, runInAction } from 'mobx'
import { ConversationStore } from '@/chat'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { CrewingApi } from '../CrewingApi'

/** One CV, whether the user has kept it, and the way to whoever has posted it. */
export class CvStore {
  readonly cv = new Loaded(async (id: string) => {
    const { data, ...answer } = await CrewingApi.getCVDetail(id)
    return { ...answer, data: data?.[0] }
  })

  constructor(readonly id: string) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get isSaved() {
    return this.cv.data?.saved === 1
  }

  load() {
    return this.cv.load(this.id)
  }

  toggleSaved = once(async () => {
    if (!this.cv.data) return
    const isSaving = !this.isSaved
    const answer = await (isSaving ? CrewingApi.savedCVs : CrewingApi.unsavedCVs)([this.id])
    if (!isDone(answer)) return Toast.fail(answer.errorMessage, Toast.LONG)
    runInAction(() => {
      // It may have come anew meanwhile, as after a sign-in.
      if (this.cv.data) this.cv.data = { ...this.cv.data, saved: isSaving ? 1 : 0 }
    })
    Toast.success(
      translate(isSaving ? 'lang_saved_cv_successfully' : 'lang_unsaved_cv_successfully'),
      Toast.LONG,
    )
  })

  chat = once(() => ConversationStore.getCrewingDetailChat('', this.cv.data?.userId))
}
