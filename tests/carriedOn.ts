import { AsyncLocalStorage } from 'node:async_hooks'
import type * as lists from '@/components/lists/Pages'
import type * as quietly from '@/core/request/quietly'
import type * as requests from '@/core/request/serverApi'

/** What calls belong to. Node still knows it after an `await`, where the application has to carry it on. */
const begun = new AsyncLocalStorage<object>()

/** A call that waited for another, and no longer belongs to the same. */
let lost: Error | undefined

export function noneIsLost() {
  const first = lost
  lost = undefined
  if (first) throw first
}

/** Of the application. It is kept: what still runs after a test can load no module any more. */
let origin: typeof quietly.origin

export function watchOrigin(module: typeof quietly) {
  origin = module.origin
  const { within } = origin
  origin.within = (its, call) => begun.run(its, () => within(its, call))
  return module
}

export function watchRequests(module: typeof requests) {
  const { serverApi } = module
  const watched: typeof serverApi = (to, data, call = {}) => {
    const { loading = true, errors = true, unasked } = call
    const its = begun.getStore()
    if (its && its !== origin.now && !unasked && (loading || errors))
      lost ??= new Error(`"${to.path}" waits for another call: that belongs into \`after\``)
    return serverApi(to, data, call)
  }
  return Object.assign(module, { serverApi: watched })
}

/** Whatever loads belongs together, as if it renewed itself. */
export const together =
  <Args extends unknown[], Answer>(load: (...args: Args) => Answer) =>
  (...args: Args) =>
    origin.within({ ...origin.now }, () => load(...args))

export const watchPages = (module: typeof lists) =>
  Object.assign(module, {
    Pages: new Proxy(module.Pages, {
      construct: (target, [load, options]: ConstructorParameters<typeof lists.Pages>) =>
        new target(together(load), options),
    }),
  })
