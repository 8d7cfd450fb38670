import { isPlainRecord } from '@/common/emptiness'
import { applicationVersion } from '@/platform/model'
import { onOtherTab } from '@/platform/otherTabs'
import { updates } from '@/platform/updates'
import { serverTime } from '../session/serverTime'
import { loadValue, saveValue } from '../storage/stored'
import { currentUser } from './currentUser'
import { keepForOwner } from './userData'

/** What was typed into a form that takes long. The system may end the application behind the camera or the mail. */
interface KeptForm {
  owner: string
  /** Another version may read it in another way. Bare texts have none, and hold as long as their user wants. */
  version: string
  time: number
  /** The sum of what had been sent for its record by then. */
  sent?: number
  /** That of what its record asked for. */
  asked?: number
  /** As what it went out, and when, while nobody has said what became of that. It may say something else by now. */
  gone?: { thing: string; time: number; isChanged: boolean }
  /** See `Lasting`. */
  alike?: string
  written: unknown
}

const NAME = 'HalfWritten'
const MOST = 5
/** Offers take days. After that, their prices may not hold any more. */
const A_WEEK = 604_800_000

const version = () => [applicationVersion, updates.runningPackage()?.label].join()

/** By the place of each form, the newest last. */
let kept: Record<string, KeptForm> = {}

const eachOf = (record: object, change: (field: unknown) => unknown) =>
  Object.entries(record).map(([key, field]) => [key, change(field)] as const)

/** Also says what is open, and dates: forms compare it with what comes again. Stores in it are left out: they are made anew. */
function packed(value: unknown): unknown {
  if (value === undefined) return { $: null }
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof Date) return { $: value.getTime() }
  if (Array.isArray(value)) return value.map(packed)
  if (!isPlainRecord(value)) return undefined
  return Object.fromEntries(eachOf(value, packed).filter(([, field]) => field !== undefined))
}

function unpacked(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(unpacked)
  if (!isPlainRecord(value)) return value
  if ('$' in value) return value.$ === null ? undefined : new Date(value.$ as number)
  return Object.fromEntries(eachOf(value, unpacked))
}

/** For the start of the application. */
export async function readKeptForms() {
  kept = (await loadValue<typeof kept>(NAME)) ?? {}
}

// All tabs write down the same forms.
onOtherTab(NAME, readKeptForms)

/** Without anything written, the phone keeps none any more. */
export function keepForm(
  place: string,
  written?: object,
  { owner = currentUser.userInformation.userId, ...known }: Partial<KeptForm> = {},
) {
  const { [place]: before, ...others } = kept
  if (!before && !written) return
  const form = { version: version(), ...known, owner, time: serverTime(), written: packed(written) }
  const all = Object.entries(written ? { ...others, [place]: form } : others)
  const isBare = ([, one]: (typeof all)[number]) => one?.version === ''
  kept = Object.fromEntries([...all.filter(isBare), ...all.filter((one) => !isBare(one)).slice(-MOST)])
  void saveValue(NAME, kept)
}

/** When those went out that stand open again, or wait for their owner. */
const openAgain = new Set<number | undefined>()
export const noteOpenAgain = (time?: number) => void openAgain.add(time)

/** What went out then has arrived, and its user has the form all the same: the next press there has to ask. */
export const isLeft = (time: number) =>
  openAgain.has(time) || Object.values(kept).some((form) => form?.gone?.time === time)

/** What went out then has arrived, be it that its answer was lost: it must not come back. What was changed since stays. */
export function forgetSentForm(time: number) {
  const left = Object.entries(kept).filter(([, form]) => form?.gone?.time !== time || form.gone.isChanged)
  if (left.length === Object.keys(kept).length) return
  kept = Object.fromEntries(left)
  void saveValue(NAME, kept)
}

/** Of what went out longer ago, nobody can say any more whether it has arrived. */
const isOfNow = ({ version: writtenBy, time, gone }: KeptForm) =>
  writtenBy === version() && serverTime() - (gone?.time ?? time) < A_WEEK

const isValid = (form: KeptForm) => isPlainRecord(form.written) && (form.version === '' || isOfNow(form))

/** What its user has written there. Where that does not hold any more, nothing is `written`. */
export function keptForm(place: string) {
  const form = kept[place]
  if (form?.owner !== currentUser.userInformation.userId) return undefined
  return { ...form, written: isValid(form) ? unpacked(form.written) : undefined }
}

/** Where a form finds what was written: at its own place, or else at that of one that is `alike`. */
export function keptPlace(
  place: string,
  alike: string | undefined,
  isFree: (place: string, thing?: string) => boolean,
) {
  if (kept[place] || !alike) return place
  const others = Object.entries(kept).filter(
    ([other, form]) => form.alike === alike && isFree(other, form.gone?.thing),
  )
  return others.at(-1)?.[0] ?? place
}

/** Another version would not take it. */
export const isAnyKept = () => Object.values(kept).some((form) => form && isOfNow(form))

keepForOwner(() => {
  openAgain.clear()
  kept = {}
  void saveValue(NAME, null)
})
