export type ScriptErrorHandler = (error: unknown, isFatal?: boolean) => void

/** The handler of script errors that nothing else caught. */
export const scriptErrors = {
  getHandler: (): ScriptErrorHandler => ErrorUtils.getGlobalHandler(),
  setHandler: (handler: ScriptErrorHandler) => ErrorUtils.setGlobalHandler(handler),
}
