/** "Nothing was done, nor will be." Only one question is answered so. */
export const NOTHING_DONE = 1001

/** Ends a call that has changed nothing yet. */
export class Refusal extends Error {
  constructor(
    reason: string,
    readonly errorCode = 1002,
  ) {
    super(reason)
  }
}

/** The user reads the reason: one of the application's own texts, by its key, or plain words. */
export function refuse(reason: string, errorCode?: number): never {
  throw new Refusal(reason, errorCode)
}
