import { plainly, type Said, saysTheSame } from '@/common/said'
import type { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { sumOf } from '@/core/request/sendKey'
import type { Thing } from '@/core/user/sends'
import type { Standing } from '@/core/user/writtenForms'
import { translate } from '@/i18n/translate'

/** What a step answers: it is sent only while that still holds. */
export interface Read {
  /** Why it may not be sent. The user has been told then, and the page shows what holds now. */
  objection(): Promise<Result | undefined>
  /** Shows what holds now, after the server has refused. */
  renew(): Promise<unknown>
  /** The same for what shows in this moment: while its user signs in again or types a code, the page may renew itself. */
  held?(): Read
  /** How the record shows that it has arrived. */
  arrival?(): Pick<Thing, 'record' | 'find'>
  /** Whether the page shows it by now. */
  shows?(record?: number): boolean
  /** For a form that outlives the application. Nothing until the record has come. */
  says?(): Standing | undefined
}

interface How<Data> {
  /**
   * What `tells` will answer once this has arrived. A record that says so is enough when the answer is lost, unless it said so
   * before.
   */
  sent?(read: Data): Said
  /** What the record has of it, where that is not what matters. */
  tells?(now: Data): Said
  /** Where it does not say all that: whether it shows that this has arrived, as a step that is taken once. */
  isSent?(now: Data): unknown
  /** What the own side has offered there. After an end of the application, a newer offer makes void what was typed for the next. */
  own?(now: Data): Said
  /** For pages that show more than this record. */
  renew?(): Promise<unknown>
}

/** The same for the same, whoever has written it. */
export const sumOfSaid = (said: Said) => sumOf(plainly(said))

/**
 * The record of a page, as its user has read it. `matters` answers what the press stands on: what the other side has set in
 * it, and in a form also what colleagues may change there. A page that is typed into keeps that when its record comes
 * again.
 */
export function asRead<Data>(
  page: Pick<Loaded<[], Data>, 'data' | 'peek' | 'reload'> & Partial<Pick<Loaded<[], Data>, 'read'>>,
  matters: (record: Data) => Said,
  how: How<Data> = {},
): Read {
  const { sent, tells = matters, isSent, own, renew = page.reload } = how
  const shown = () => page.read?.() ?? page.data
  const saysNow = (now: Data) => sumOfSaid(isSent ? Boolean(isSent(now)) : tells(now))
  return {
    renew,
    held: () => asRead({ data: shown(), peek: () => page.peek(), reload: page.reload }, matters, how),
    arrival() {
      const read = page.data
      const said = isSent ? true : read && sent?.(read)
      if (!read || said === undefined) return {}
      const record = sumOfSaid(said)
      return {
        record: saysNow(read) === record ? undefined : record,
        async find(last) {
          const now = last.record === undefined ? undefined : (await page.peek())?.data
          return now && saysNow(now) === last.record
        },
      }
    },
    shows: (record) => page.data !== undefined && saysNow(page.data) === record,
    says() {
      const { data } = page
      if (data === undefined) return undefined
      const offered = plainly(own?.(data))
      return { all: sumOfSaid(matters(data)), own: offered === undefined ? undefined : sumOf(offered) }
    },
    async objection() {
      const carryOn = carryingOn()
      const read = shown()
      const now = await page.peek()
      if (!read || !now) return undefined
      if (isSessionOver(now)) return now
      // Whatever kept it from being read, nothing has been sent. Most pages read silently, so that it is said here.
      if (!isDone(now)) {
        Toast.fail(now.errorMessage, Toast.LONG)
        return { errorCode: ErrorCode.OUTDATED, errorMessage: now.errorMessage }
      }
      if (now.data && saysTheSame(matters(read), matters(now.data))) return undefined
      await carryOn(renew)
      Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
      return { errorCode: ErrorCode.OUTDATED }
    },
  }
}
