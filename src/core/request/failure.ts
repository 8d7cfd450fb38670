import type { AxiosError } from 'axios'
import { translate } from '@/i18n/translate'
import { ErrorCode, type Result, whoSays } from './ErrorCode'

const REASONS: Record<string, string | undefined> = {
  ERR_NETWORK: 'lang_NETWORK_UNAVAILABLE',
  ECONNABORTED: 'lang_TIMEOUT',
  ETIMEDOUT: 'lang_TIMEOUT',
  ERR_CANCELED: 'lang_request_canceled',
}

/** What an operation answers whose call failed, with a text for the user. */
export function failure(error?: unknown): Result<never> {
  const { code = '', response } = (error ?? {}) as Partial<AxiosError>
  return {
    errorCode: response?.status ?? ErrorCode.NETWORK_UNKNOWN_ERROR,
    errorMessage: translate(REASONS[code] ?? 'lang_NETWORK_UNKNOWN_ERROR'),
    from: whoSays(response?.status),
  }
}
