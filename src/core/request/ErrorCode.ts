/** Result codes of the request layer. Servers' own codes pass through unchanged, and none is negative. */
export const ErrorCode = {
  SUCCESS: 0,
  NETWORK_UNAVAILABLE: -1,
  NETWORK_UNKNOWN_ERROR: -2,
  LOGIN_EXPIRED: -3,
  /** The same call went out a moment ago, and this one was not sent. */
  REPEATED: -4,
} as const

/** What every server operation answers. It never rejects: callers branch on `errorCode`. */
export interface Result<Data = unknown> {
  errorCode: number
  data?: Data
  errorMessage?: string
}

/** The call may have arrived, and nobody has said what became of it. */
export const isLost = ({ errorCode }: Result) =>
  errorCode === ErrorCode.NETWORK_UNKNOWN_ERROR || (errorCode >= 500 && errorCode < 600)
