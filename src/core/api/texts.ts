import { axios } from '@/core/request/axios'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'

/** A long text, of which a record has only the address. */
export async function loadText(address: string): Promise<Result<string>> {
  if (!/^https?:/.test(address)) return { errorCode: ErrorCode.SUCCESS }
  try {
    const { data } = await axios.get<string>(address, { responseType: 'text', timeout: 20_000 })
    return { errorCode: ErrorCode.SUCCESS, data }
  } catch (error) {
    return failure(error)
  }
}
