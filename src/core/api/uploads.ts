import type { AxiosRequestConfig } from 'axios'
import { CLIENT } from '@/common/device'
import { encodeAddress } from '@/common/files/names'
import { axios } from '@/core/request/axios'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { parseReply } from '@/core/request/parseReply'
import { Endpoint, RestClient } from '@/core/request/RestClient'
import { getToken } from '@/core/session/loginInformation'
import { OSS_TOKEN_URL, TIMEOUT } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'

type Options = Pick<AxiosRequestConfig, 'timeout' | 'signal' | 'onUploadProgress'>

export interface StoreCredentials {
  securityToken: string
  accessKeyId: string
  accessKeySecret: string
}

const CREDENTIALS_TIMEOUT = 3000

const tokens = new RestClient({ baseURL: OSS_TOKEN_URL, timeout: CREDENTIALS_TIMEOUT })

/**
 * A page of a proxy, an error record or a sentence is no address, whatever its status says. An address can have the blanks of
 * the file's name.
 */
function addressIn(body: unknown) {
  const text = typeof body === 'string' ? body.trim() : ''
  return /^(https?:\/\/[^<>\r\n]+|[^\s<>{]+)$/i.test(text) ? encodeAddress(text) : undefined
}

export const uploadsApi = {
  /** Sends a form with a file, and answers the address under which it is stored. */
  async postImage(address: string, form: FormData, options: Options = {}): Promise<Result<string>> {
    const token = getToken()
    try {
      const { data } = await axios.post(address, form, {
        params: { client: CLIENT },
        headers: token ? { Authorization: token } : {},
        timeout: TIMEOUT,
        transformResponse: parseReply,
        ...options,
      })
      const stored = addressIn(data)
      if (stored) return { errorCode: ErrorCode.SUCCESS, data: stored }
      return { errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR, errorMessage: translate('lang_DATA_ERROR') }
    } catch (error) {
      return failure(error)
    }
  },

  /** Short-lived keys for one upload straight into the object store. */
  getAliAcount: () => tokens.call<StoreCredentials>(Endpoint('GET', '/oss/token/crew')),
}
