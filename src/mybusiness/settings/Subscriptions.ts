import { makeAutoObservable } from 'mobx'
import { myChatId } from '@/chat'
import { isAndroid } from '@/common/device'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { keyValueStore } from '@/platform/keyValueStore'
import { readAsUser } from '../ownCompany'

const PUSH = 'Push'
const RECOMMENDATIONS = 'Personalized_Recommendation'

export interface Subscription {
  typeName: string
  title: string
  note?: string
}

const push = { typeName: PUSH, title: 'lang_Subscription_Push_lable' }
const recommendations = {
  typeName: RECOMMENDATIONS,
  title: 'ME_Personalized_Recommendation',
  note: 'ME_Personalized_Recommendation_desc',
}

/** What the user wants to hear of. The switches count once they are sent. */
export class Subscriptions {
  readonly kinds: Subscription[] = isAndroid() ? [push, recommendations] : [push]
  readonly saved = new Loaded(
    async () => {
      const { data: kinds, ...answer } = await readAsUser(REVIZERodirad.subscriptionList)
      // The server may say nothing where all are off.
      return { ...answer, data: { kinds } }
    },
    ({ kinds }) => this.take(kinds),
  )
  private on = new Set<string>()

  constructor() {
    makeAutoObservable(this, { kinds: false }, { autoBind: true })
  }

  isOn(typeName: string) {
    return this.on.has(typeName)
  }

  turn(typeName: string, isOn: boolean) {
    if (isOn) this.on.add(typeName)
    else this.on.delete(typeName)
  }

  update = once(() => this.save())

  private async save() {
    const chosen = this.kinds.filter(({ typeName }) => this.isOn(typeName))
    const pushed = await REVIZERodirad.imbrokerPushable({
      imUserName: myChatId() || undefined,
      pushable: this.isOn(PUSH),
    })
    const updated = await REVIZERodirad.updateSubscription(chosen.map(({ typeName }) => ({ typeName })))
    if (isDone(pushed) && isDone(updated)) Toast.success(translate('lang_Subscription_Toast_Success_lable'))
  }

  private take(kinds?: { typeName: string }[]) {
    this.on.clear()
    for (const { typeName } of kinds ?? []) this.on.add(typeName)
    if (kinds) void this.recommendAtFirst()
  }

  /** Recommendations are on until the user turns them off: once for each phone. */
  private async recommendAtFirst() {
    if (!isAndroid() || (await keyValueStore.get(RECOMMENDATIONS)) !== null) return
    this.turn(RECOMMENDATIONS, true)
    void keyValueStore.set(RECOMMENDATIONS, 'true')
    await this.save()
  }
}
