/** Ends a call that has changed nothing yet. */
export class Refusal extends Error {}

/** The user reads the reason: one of the application's own texts, by its key, or plain words. */
export function refuse(reason: string): never {
  throw new Refusal(reason)
}
