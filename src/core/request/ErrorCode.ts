/** The phone's own result codes, far from all that servers use. Those pass through unchanged. */
export const ErrorCode = {
  SUCCESS: 0,
  NETWORK_UNAVAILABLE: -90_001,
  NETWORK_UNKNOWN_ERROR: -90_002,
  LOGIN_EXPIRED: -90_003,
  /** The same call went out a moment ago, and this one was not sent. */
  REPEATED: -90_004,
  /** What the user has read is not true any more, or could not be read again. The call was not sent. */
  OUTDATED: -90_005,
} as const

/** What every server operation answers. It never rejects: callers ask `isDone(answer)`. */
export interface Result<Data = unknown> {
  errorCode: number
  data?: Data
  errorMessage?: string
  /** The server's reason, where it has one besides that. */
  errMsg?: string
  /** Who says so: the server, or nobody, when its answer has not come. Without it the phone, which has sent nothing. */
  from?: 'server' | 'nobody'
}

/** Whose word a failure is, by its status: a server that breaks down says nothing of what became of the call. */
export const whoSays = (status = 0) => (status >= 400 && status < 500 ? 'server' : 'nobody')

/** The call may have arrived, and nobody has said what became of it. */
export const isLost = ({ from }: Result) => from === 'nobody'

export const isDone = ({ errorCode }: Result) => errorCode === ErrorCode.SUCCESS

/** Some services say so in their reply, and not by the status of the call. */
export const isSessionOver = ({ errorCode }: Result) =>
  [ErrorCode.LOGIN_EXPIRED, 401, 403].includes(errorCode)

/** The server itself has said no, whoever asks. */
export const isRefused = (answer: Result) =>
  answer.from === 'server' && !isDone(answer) && !isSessionOver(answer)

/** The server has said what became of a call. */
export const isSaid = (answer: Result) => isDone(answer) || isRefused(answer)
