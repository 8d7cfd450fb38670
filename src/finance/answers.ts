import { ErrorCode, type Result } from '@/core/request/ErrorCode'

export const isDone = ({ errorCode }: Result) => errorCode === ErrorCode.SUCCESS

/** The call may have arrived, and nobody has said what became of it. */
export const isLost = ({ errorCode }: Result) =>
  errorCode === ErrorCode.NETWORK_UNKNOWN_ERROR || (errorCode >= 500 && errorCode < 600)

/** The server itself has said no, and not the phone: nothing was booked. */
export const isRefused = (answer: Result) => answer.errorCode > 0 && !isLost(answer)
