import type { ScriptErrorHandler } from './scriptErrors'

/** A browser writes uncaught errors to its console by itself. */
let current: ScriptErrorHandler = () => {}

globalThis.addEventListener('error', ({ error }) => current(error, true))

export const scriptErrors = {
  getHandler: () => current,
  setHandler(handler: ScriptErrorHandler) {
    current = handler
  },
}
