import { isObservable } from 'mobx'
import { isPlainRecord } from '@/common/emptiness'
import type { Loaded as LoadedRecord } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'
import { together } from './carriedOn'

function frozen<Value>(value: Value): Value {
  const isRecord = Array.isArray(value) || isPlainRecord(value)
  if (!isRecord || isObservable(value) || Object.isFrozen(value)) return value
  Object.values(value).forEach(frozen)
  return Object.freeze(value)
}

/** What has been loaded is compared with what holds later: whoever types into it fails here. */
export const frozenLoaded = ({ Loaded }: { Loaded: typeof LoadedRecord }) => ({
  Loaded: new Proxy(Loaded, {
    construct: (target, [call, onData]: [(...args: unknown[]) => Promise<Result<unknown>>, () => void]) =>
      new target(async (...args: unknown[]) => frozen(await together(call)(...args)), onData),
  }),
})
