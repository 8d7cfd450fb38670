import { makeObservable, observable, runInAction } from 'mobx'
import { unsent } from '@/core/navigation/unsent'
import { applicationVersion } from '@/platform/model'
import { onOtherTab } from '@/platform/otherTabs'
import { updates } from '@/platform/updates'
import { serverTime } from '../session/serverTime'
import { loadValue, saveValue } from '../storage/stored'
import { currentUser } from './currentUser'
import { packed, unpacked } from './packed'
import { keepForOwner } from './userData'

// What a user writes is one record, from the first letter until it has arrived: where it is written, what has gone out of it,
// and the store that holds it. Screens only point to it. When a session expires, the store waits for its owner. When the
// application ends, the phone has what was typed, where the store is `Lasting`.

/** What the record of a form says by now, in sums. */
export interface Standing {
  /** All that its press stands on. */
  all: number
  /** What the own side has offered there, once it has. */
  own?: number
}

/** The store of a form that outlives the application. */
export interface Lasting {
  /**
   * What was typed and chosen, and the record that it was typed into: then all else can follow the record of now. Nothing secret,
   * no consent, and nothing that moves money.
   */
  readonly written: object | undefined
  /** The record that it answers or changes, as its press is told of it: an `asRead`. What only adds something has none. */
  readonly read?: { says?(): Standing | undefined }
  /** After that record has come. */
  takeBack(written: unknown): void
}

export const isLasting = (store?: object): store is Lasting => store !== undefined && 'takeBack' in store

/** What went out last, as long as nobody has said what became of it. */
interface Sent {
  thing: string
  time: number
  /** Something was entered since. */
  isChanged?: boolean
}

interface Kept extends Partial<Standing> {
  written: unknown
  time: number
  /** Another version may read it in another way. */
  version: string
}

const NAME = 'HalfWritten'
/** Offers take days. After that, prices may not hold any more, and nobody can say whether what went out has arrived. */
const A_WEEK = 604_800_000

const version = () => [applicationVersion, updates.runningPackage()?.label].join()

/** Whatever has an owner and is half written, or waits for that owner: by its place. */
const forms = new Map<string, WrittenForm>()
const onScreens = new Map<string, WrittenForm>()

const shared = new WeakMap<object, WrittenForm>()

/** What its user has there, and nobody else. */
export function formAt(place: string) {
  const form = forms.get(place)
  return form?.owner === currentUser.userInformation.userId ? form : undefined
}
export const formOn = (screen: string) => onScreens.get(screen)

type OnPhone = Pick<WrittenForm, 'owner' | 'sent' | 'kept'>

function save() {
  const kept = [...forms].filter(([, form]) => form.kept)
  void saveValue(
    NAME,
    Object.fromEntries(kept.map(([place, { owner, sent, kept }]) => [place, { owner, sent, kept }])),
  )
}

/** One form, wherever its user has got to with it. */
export class WrittenForm {
  /** A guest's has none: it is in memory alone. */
  owner?: string = undefined
  /** On which it is open. */
  screen?: string = undefined
  /** Something was entered that has not arrived. */
  isHalfWritten = false
  sent?: Sent = undefined
  kept?: Kept = undefined

  constructor(
    /** A page, and what that is for. */
    readonly place: string,
    public store?: object,
    /** Several screens write it: it needs none of them. */
    private readonly isShared = false,
  ) {
    if (store && isShared) shared.set(store, this)
    makeObservable(this, { isHalfWritten: observable })
  }

  /** Answers what closes it. */
  open(screen: string) {
    this.screen = screen
    onScreens.set(screen, this)
    this.mark(this.isHalfWritten)
    return () => {
      // Nobody waits for a pause before the way back.
      this.keep()
      this.screen = undefined
      if (formOn(screen) === this) onScreens.delete(screen)
      // Its store waits over an expired session alone. Otherwise, what the phone has of it comes back.
      if (!currentUser.isLogin || this.isShared) return
      this.store = undefined
      if (!this.kept && forms.get(this.place) === this) forms.delete(this.place)
    }
  }

  noteEntered() {
    this.mark(true)
    if (this.sent) this.sent.isChanged = true
  }

  /** The application may end before the answer comes. */
  noteSent(sent: Sent) {
    this.sent = sent
    this.keep()
  }

  /** While it cannot be sent, nobody is kept on its screen. */
  shelve(isOver: boolean) {
    const { screen, isHalfWritten } = this
    if (!screen || !isHalfWritten) return
    runInAction(() => (isOver ? unsent.delete(screen) : unsent.add(screen)))
  }

  /** It has arrived, or its user has given it up. */
  forget() {
    this.mark(false)
    Object.assign(this, { sent: undefined, kept: undefined })
    if (forms.get(this.place) !== this) return
    forms.delete(this.place)
    save()
  }

  /**
   * Takes its place, with what waits there, unless something newer was typed. Answers false for a guest, and above another one
   * that is open: that keeps the place.
   */
  claim() {
    if (currentUser.isLogin) this.owner = currentUser.userInformation.userId
    const last = forms.get(this.place)
    if (last === this) return true
    if (!this.owner || (last && (last.screen || last.owner !== this.owner))) return false
    if (last && !this.isHalfWritten) Object.assign(this, { sent: last.sent, kept: last.kept })
    forms.set(this.place, this)
    return true
  }

  /** Writes down what stands there now. */
  keep() {
    const { store } = this
    const written = this.isHalfWritten && isLasting(store) && store.written
    if (!written || !this.claim()) return
    const isShelved = this.screen !== undefined && !unsent.has(this.screen)
    // What its record says while nothing can be sent is not what it was typed for.
    if (!isShelved || !this.kept)
      this.kept = {
        ...store.read?.says?.(),
        written: packed(written),
        time: serverTime(),
        version: version(),
      }
    save()
  }

  /** Another version would not take it. */
  get isOfNow() {
    const { kept, sent } = this
    return kept?.version === version() && serverTime() - (sent?.time ?? kept.time) < A_WEEK
  }

  /** Goes on as it was when the application ended. Answers the key of what its user has to know. */
  goOn() {
    const { store, kept, sent, isOfNow } = this
    if (!kept || !isLasting(store)) return undefined
    // The phone keeps it again in a moment: one that breaks the form does so once.
    this.forget()
    const now = store.read?.says?.()
    if (!isOfNow) return 'lang_written_is_gone'
    // A newer offer, from another phone or by a colleague: older amounts must not take its place. One that was refused is none.
    if (now?.own === undefined || now.own === kept.own) {
      store.takeBack(unpacked(kept.written))
      Object.assign(this, { sent, kept })
      this.mark(true)
    }
    return now?.all === kept.all ? undefined : 'lang_changed_meanwhile'
  }

  private mark(isHalfWritten: boolean) {
    runInAction(() => {
      this.isHalfWritten = isHalfWritten
      if (!this.screen) return
      if (isHalfWritten) unsent.add(this.screen)
      else unsent.delete(this.screen)
    })
  }
}

export const formFor = (place: string, store: object) => shared.get(store) ?? new WrittenForm(place, store)

/** What the phone has, also of other tabs. What is open here stays. */
async function readKept() {
  const kept = Object.entries((await loadValue<Record<string, OnPhone | null>>(NAME)) ?? {})
  for (const [place, { screen }] of forms) if (!screen) forms.delete(place)
  for (const [place, form] of kept)
    if (form?.kept && !forms.has(place)) forms.set(place, Object.assign(new WrittenForm(place), form))
}
onOtherTab(NAME, readKept)

/** For the start of the application. */
export async function readWrittenForms() {
  forms.clear()
  await readKept()
}

/** Its owner's session has expired: the phone must not keep it for anybody else. */
export const waitsForOwner = (store: object) =>
  !currentUser.isLogin && [...forms.values()].some((form) => form.store === store)

/** Closed, and not given up. */
export const isAnyWaiting = () =>
  [...forms.values()].some(({ screen, store, isOfNow }) => !screen && (store !== undefined || isOfNow))

/**
 * What went out then has arrived, maybe without an answer: it must not come back. Answers whether its user has it all the same,
 * in memory or changed since: then the next press there has to ask.
 */
export function noteArrived(time: number) {
  const form = [...forms.values()].find(({ sent }) => sent?.time === time)
  const isLeft = Boolean(form?.store || form?.sent?.isChanged)
  if (!isLeft) form?.forget()
  return isLeft
}

// What one user has written is nothing for the next.
keepForOwner(() => {
  for (const form of forms.values()) form.forget()
})
