import { isPlainRecord } from '@/common/emptiness'
import { applicationVersion } from '@/platform/model'
import { updates } from '@/platform/updates'
import { serverTime } from '../session/serverTime'
import { loadValue, saveValue } from '../storage/stored'
import { currentUser } from './currentUser'
import { keepForOwner } from './userData'

/** What was typed into a form that takes long. The system may end the application behind the camera or the mail. */
interface KeptForm {
  owner: string
  /** Another version may read it in another way. */
  version: string
  time: number
  /** The sum of what had been sent for its record by then. */
  sent: number
  written: unknown
}

const NAME = 'HalfWritten'
const MOST = 5
/** Prices of before may not hold any more. */
const A_DAY = 86_400_000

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

/** Without anything written, the phone keeps none any more. */
export function keepForm(
  place: string,
  written?: object,
  sent = 0,
  owner = currentUser.userInformation.userId,
) {
  const { [place]: before, ...others } = kept
  if (!before && !written) return
  const form = { owner, version: version(), time: serverTime(), sent, written: packed(written) }
  kept = Object.fromEntries(Object.entries(written ? { ...others, [place]: form } : others).slice(-MOST))
  void saveValue(NAME, kept)
}

const isValid = (form?: KeptForm) =>
  form?.version === version() && isPlainRecord(form.written) && serverTime() - form.time < A_DAY

/** What its user has written there. Where that does not hold any more, nothing is `written`. */
export function keptForm(place: string) {
  const form = kept[place]
  if (form?.owner !== currentUser.userInformation.userId) return undefined
  return { sent: form.sent, written: isValid(form) ? unpacked(form.written) : undefined }
}

/** Another version would not take it. */
export const isAnyKept = () => Object.values(kept).some(isValid)

keepForOwner(() => {
  kept = {}
  void saveValue(NAME, null)
})
