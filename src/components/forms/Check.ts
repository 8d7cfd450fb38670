import { makeAutoObservable, observable } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'

/** What keeps a form from being sent, and in which of its rows. */
export interface Fault {
  at: string
  message: string
}

/** `says` is the key of what is said behind the name of the row. */
export const missing = (at: string, label: string, says = 'can_not_be_null'): Fault => ({
  at,
  message: phrase(translate(label), translate(says)),
})

/**
 * Whether a form may be sent. `find` answers the first fault there is, in the order of the rows: a press tells it,
 * marks its row and brings that into sight.
 */
export class Check {
  /** What the last press found. A new record each time, since a second press shows the row again. */
  told?: Fault = undefined

  constructor(
    private find: () => Fault | undefined,
    private tell: (message: string) => void = Toast.info,
  ) {
    makeAutoObservable<this, 'find' | 'tell'>(
      this,
      { find: false, tell: false, told: observable.ref, faultAt: false },
      { autoBind: true },
    )
  }

  passes() {
    const fault = this.find()
    this.told = fault && { ...fault }
    if (fault) this.tell(fault.message)
    return !fault
  }

  /** What is wrong in a row, from the press until it is put right. */
  faultAt(at: string) {
    if (this.told?.at !== at) return undefined
    const fault = this.find()
    return fault?.at === at ? fault.message : undefined
  }
}
