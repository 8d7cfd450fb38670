/** States of a credit account, as servers number them; records have the words. */
export const CreditAccountStatus = {
  New_Apply: 3,
  Pending_Activate: 6,
  Activated: 9,
  Rejected: 12,
  Frozen: 16,
  Expired: 18,
} as const

const SENT = 'CreditSubmissionSuccessScreen'
const LIMIT = 'CreditActiveContactScreen'

interface Step {
  /** The screen that tells how the application stands. */
  opens?: typeof SENT | typeof LIMIT | 'MyWalletScreen'
  /** What stands in place of the credit account until there is one. */
  shows: 'introduction' | 'limit' | 'pending'
}

/** How far an application for the credit line has come. The server knows with (B) or without (C) a limit, or by documents alone (A). */
const steps = {
  A1: { opens: SENT, shows: 'limit' },
  A4: { opens: SENT, shows: 'limit' },
  A10: { opens: SENT, shows: 'pending' },
  A11: { shows: 'pending' },
  B1: { opens: LIMIT, shows: 'limit' },
  B4: { opens: LIMIT, shows: 'pending' },
  B6: { opens: LIMIT, shows: 'limit' },
  B8: { opens: LIMIT, shows: 'pending' },
  B10: { opens: LIMIT, shows: 'pending' },
  B11: { shows: 'pending' },
  C2: { opens: SENT, shows: 'introduction' },
  C4: { opens: SENT, shows: 'limit' },
  C6: { opens: SENT, shows: 'introduction' },
  C8: { opens: SENT, shows: 'pending' },
  C10: { opens: SENT, shows: 'pending' },
  C11: { shows: 'pending' },
  AC20: { opens: 'MyWalletScreen', shows: 'pending' },
} satisfies Record<string, Step>

export type CreditApplicationState = keyof typeof steps

const isState = (code = ''): code is CreditApplicationState => Object.hasOwn(steps, code)

/** Servers tell it under one of two names, or not at all. A newer one may know more codes. */
export const stateIn = ({ state, mainStatus }: { state?: string; mainStatus?: string }) =>
  [state, mainStatus].find(isState)

export const screenOfState = (state?: CreditApplicationState) => {
  const step: Step | undefined = state && steps[state]
  return step?.opens
}

/** Of whoever has applied, it may not be known how far that is: all steps are open then. */
export const viewOfState = (state?: CreditApplicationState, hasApplied = false): Step['shows'] =>
  state ? steps[state].shows : hasApplied ? 'limit' : 'introduction'
