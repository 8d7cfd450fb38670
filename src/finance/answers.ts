import { ErrorCode, isLost, type Result } from '@/core/request/ErrorCode'

export const isDone = ({ errorCode }: Result) => errorCode === ErrorCode.SUCCESS

/** The server itself has said no, and not the phone: nothing was booked. */
export const isRefused = (answer: Result) => answer.errorCode > 0 && !isLost(answer)

export { isLost }
