/** Result codes of the request layer. Servers' own codes pass through unchanged, and none is negative. */
export const ErrorCode = {
  SUCCESS: 0,
  NETWORK_UNAVAILABLE: -1,
  NETWORK_UNKNOWN_ERROR: -2,
  LOGIN_EXPIRED: -3,
  /** The same call went out a moment ago, and this one was not sent. */
  REPEATED: -4,
  /** What the user has read is not true any more, or could not be read again. The call was not sent. */
  OUTDATED: -5,
} as const

/** What every server operation answers. It never rejects: callers ask `isDone(answer)`. */
export interface Result<Data = unknown> {
  errorCode: number
  data?: Data
  errorMessage?: string
}

/** The call may have arrived, and nobody has said what became of it. */
export const isLost = ({ errorCode }: Result) =>
  errorCode === ErrorCode.NETWORK_UNKNOWN_ERROR || (errorCode >= 500 && errorCode < 600)

export const isDone = ({ errorCode }: Result) => errorCode === ErrorCode.SUCCESS

/** The server itself has said no, and not the phone. */
export const isRefused = (answer: Result) => answer.errorCode > 0 && !isLost(answer)

/** The service has said what became of a call. Codes below 600 are the network's, which has not asked it. */
export const isSaid = (answer: Result) => isDone(answer) || answer.errorCode >= 600

/** Some services say so in their reply, and not by the status of the call. */
export const isSessionOver = ({ errorCode }: Result) =>
  [ErrorCode.LOGIN_EXPIRED, 401, 403].includes(errorCode)
