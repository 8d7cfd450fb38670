import { makeObservable, observable, reaction, runInAction } from 'mobx'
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
  readonly read?: { says?(): Standing | undefined; shows?(record?: number): boolean }
  /** After that record has come. */
  takeBack(written: unknown): void
}

export const isLasting = (store?: object): store is Lasting => store !== undefined && 'takeBack' in store

/** What went out last, whatever became of it: `sends.ts` knows. */
interface Sent {
  thing: string
  time: number
  /** The sum of what its record says once it has arrived. */
  record?: number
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

/** Those that are open, and those that wait for their user. */
const forms = new Map<string, WrittenForm>()
const onScreens = new Map<string, WrittenForm>()
const shared = new WeakMap<object, WrittenForm>()

const user = () => currentUser.userInformation.userId || undefined

export const formOn = (screen: string) => onScreens.get(screen)

/** What its user has written there, and nobody else: the oldest first. */
export const writtenAt = (place: string) =>
  [...forms.values()].filter((form) => form.place === place && form.owner === user())

/** What was left of it. */
export const waitingAt = (place: string) => writtenAt(place).filter((form) => !form.isOpen)

type OnPhone = Pick<WrittenForm, 'place' | 'owner' | 'sent' | 'kept'>

function save() {
  const kept = [...forms].filter(([, form]) => form.kept)
  void saveValue(
    NAME,
    Object.fromEntries(
      kept.map(([id, { place, owner, sent, kept }]): [string, OnPhone] => [id, { place, owner, sent, kept }]),
    ),
  )
}

/** One form, wherever its user has got to with it. */
export class WrittenForm {
  /** A guest's has none, and is in memory alone. */
  owner?: string = undefined
  /** Something was entered in its store that has not arrived. */
  isHalfWritten = false
  sent?: Sent = undefined
  kept?: Kept = undefined

  constructor(
    /** A page, and what that is for. */
    readonly place: string,
    public store?: object,
    /** Several screens write it: it needs none of them. */
    readonly isShared = false,
    /** Other tabs know it by that. */
    private readonly id = Math.random().toString(36).slice(2),
  ) {
    if (store && isShared) shared.set(store, this)
    makeObservable(this, { owner: observable, isHalfWritten: observable })
  }

  private get screens() {
    return [...onScreens].filter(([, form]) => form === this).map(([screen]) => screen)
  }

  get isOpen() {
    return this.screens.length > 0
  }

  /** Answers what closes it. */
  open(screen: string) {
    onScreens.set(screen, this)
    forms.set(this.id, this)
    this.mark(this.isHalfWritten)
    return () => {
      // Nobody waits for a pause before the way back.
      this.keep()
      onScreens.delete(screen)
      // A store waits over an expired session alone. Otherwise, what the phone has of it goes on in another.
      const waits = this.isShared || (this.owner && !currentUser.isLogin)
      if (this.isOpen || (waits && this.isHalfWritten)) return
      if (!this.kept) forms.delete(this.id)
      if (this.isShared) return
      this.store = undefined
      this.mark(false)
    }
  }

  noteEntered() {
    this.mark(true)
    if (this.sent) this.sent.isChanged = true
  }

  /** The application may end before the answer comes. */
  noteLeaving(sent: Sent) {
    this.sent = sent
    this.keep()
  }

  /** While it cannot be sent, nobody is kept on its screen. */
  shelve(isOver: boolean) {
    if (this.isHalfWritten) this.tellScreens(!isOver)
  }

  /** It has arrived, or its user has given it up. */
  forget() {
    const wasKept = this.kept !== undefined
    this.mark(false)
    Object.assign(this, { owner: undefined, sent: undefined, kept: undefined })
    if (!this.isOpen) forms.delete(this.id)
    if (wasKept) save()
  }

  /** Writes down what stands there now. */
  keep() {
    const { store, owner, screens } = this
    const written = owner && this.isHalfWritten && isLasting(store) && store.written
    if (!written) return
    const isShelved = screens.length > 0 && !screens.some((screen) => unsent.has(screen))
    // What its record says while nothing can be sent is not what it was typed for.
    if (!isShelved || !this.kept)
      this.kept = {
        ...store.read?.says?.(),
        written: packed(written),
        time: serverTime(),
        version: version(),
      }
    forms.set(this.id, this)
    save()
  }

  /** Another version would not take it. */
  get isOfNow() {
    const { kept, sent } = this
    return kept?.version === version() && serverTime() - (sent?.time ?? kept.time) < A_WEEK
  }

  /** Takes over what the phone has of the last one. Answers the key of what its user has to know. */
  goOnWith(last: WrittenForm) {
    const { store } = this
    const { kept, sent, isOfNow } = last
    if (!kept || !isLasting(store)) return undefined
    // The phone keeps it again in a moment: one that breaks the form does so once.
    last.forget()
    if (!isOfNow) return 'lang_written_is_gone'
    const hasArrived = sent && store.read?.shows?.(sent.record)
    if (hasArrived && !sent.isChanged) return 'lang_sent_successfully'
    const now = () => store.read?.says?.()
    const own = now()?.own
    // A newer offer, from another phone or by a colleague: older amounts must not take its place. One that was refused is none.
    if (!hasArrived && own !== undefined && own !== kept.own) return 'lang_changed_meanwhile'
    store.takeBack(unpacked(kept.written))
    // Some presses stand only on what was changed.
    const all = now()?.all
    // Its user hears of it once.
    Object.assign(this, { sent, kept: { ...kept, all } })
    this.mark(true)
    return hasArrived || all === kept.all ? undefined : 'lang_changed_meanwhile'
  }

  private mark(isHalfWritten: boolean) {
    runInAction(() => {
      this.isHalfWritten = isHalfWritten
      if (isHalfWritten) this.owner ||= user()
      this.tellScreens(isHalfWritten)
    })
  }

  private tellScreens(isUnsent: boolean) {
    runInAction(() => {
      for (const screen of this.screens) isUnsent ? unsent.add(screen) : unsent.delete(screen)
    })
  }
}

export const formFor = (place: string, store: object) => shared.get(store) ?? new WrittenForm(place, store)

/** What the phone has, also of other tabs. What is open here stays. */
async function readKept() {
  const kept = Object.entries((await loadValue<Record<string, OnPhone | null>>(NAME)) ?? {})
  for (const [id, form] of forms) if (form.kept && !form.isOpen) forms.delete(id)
  for (const [id, form] of kept)
    if (form?.kept && !forms.has(id))
      forms.set(id, Object.assign(new WrittenForm(form.place, undefined, false, id), form))
}
onOtherTab(NAME, readKept)

/** For the start of the application. */
export async function readWrittenForms() {
  forms.clear()
  await readKept()
}

/** Its owner's session has expired: the phone must not keep it for anybody else. */
export const waitsForOwner = (store: object) =>
  !currentUser.isLogin && [...forms.values()].some((form) => form.owner && form.store === store)

/** Closed, and not given up. */
export const isAnyWaiting = () =>
  [...forms.values()].some(({ isOpen, isHalfWritten, isOfNow }) => !isOpen && (isHalfWritten || isOfNow))

/**
 * What went out then has arrived, maybe without an answer: it must not come back. Answers whether its user has it all the same,
 * open or changed since: then the next press there has to ask.
 */
export function noteArrived(time: number) {
  const form = [...forms.values()].find(({ sent }) => sent?.time === time)
  const isLeft = Boolean(form?.isOpen || form?.isShared || form?.sent?.isChanged)
  if (!isLeft) form?.forget()
  return isLeft
}

// What a guest has written belongs to whoever signs in there.
reaction(user, (owner) => {
  for (const form of forms.values()) if (form.isHalfWritten) form.owner ||= owner
})

// What one user has written is nothing for the next.
keepForOwner(() => {
  for (const form of forms.values()) if (form.owner) form.forget()
})
