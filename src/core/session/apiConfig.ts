import { paths } from '@/core/settings/ApiEndpoints'

export interface SignOnEndpoint {
  method: 'GET' | 'POST'
  uri: string
}

const Endpoint = (method: SignOnEndpoint['method'], uri: string): SignOnEndpoint => ({ method, uri })

export const apiConfigInit = { baseURL: '' }

export const apiConfig = {
  login: Endpoint('POST', '/usercenter/u/v2/login?client={client}'),
  hrbLogin: Endpoint('POST', '/hrb/u/login?client={client}'),
  mobileLogin: Endpoint('POST', '/usercenter/u/v2/login?client={client}'),
  mobileDomesticLogin: Endpoint('POST', '/usercenter/domestic/login?client={client}'),
  logout: Endpoint('POST', `/${paths.logout.path}`),
  register: Endpoint('POST', '/usercenter/u/register?client={client}'),
  refreshToken: Endpoint('GET', '/usercenter/u/refresh-token'),
}

/** Puts the sign-on base in front of a relative address, once. */
export function envEndpoint(endpoint: SignOnEndpoint) {
  if (endpoint.uri && !/https?:\/\//.test(endpoint.uri)) endpoint.uri = apiConfigInit.baseURL + endpoint.uri
  return endpoint
}
