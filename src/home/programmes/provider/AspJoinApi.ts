import { axios } from '@/core/request/axios'
import { NEWS_SITE_URL } from '@/core/settings/ApiEndpoints'

/** The news site has a handler for the forms of its pages, and knows this one by its numbers. */
const FORM = { post_id: '1953', form_id: '3dfaf07', queried_id: '1953' }
const HANDLER = '/wp-admin/admin-ajax.php'
const ACTION = 'elementor_pro_forms_send_form'

/** The page about the programme. */
export const PAGE = `${NEWS_SITE_URL}/index.php/authorized-service-provider-aspmobile/`

/** Under these names it takes what is typed, in the order of the form. */
const FIELDS = [
  'CompanyName',
  'email',
  'message',
  'field_c557d16',
  'field_befa199',
  'field_f331f48',
  'field_16bef8d',
]

const BOUNDARY = '----WebKitFormBoundaryeHHBNFYPCLTAQZcK'
const TIMEOUT = 10_000

/** A text that holds the boundary would end its own field. */
const part = ([name, value]: [string, string]) =>
  `--${BOUNDARY}\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${value.replaceAll(BOUNDARY, '')}\r\n`

function bodyOf(inputs: readonly string[]) {
  const fields = FIELDS.map((name, index): [string, string] => [`form_fields[${name}]`, inputs[index] ?? ''])
  const parts: [string, string][] = [
    ...Object.entries(FORM),
    ...fields,
    ['action', ACTION],
    ['referrer', PAGE],
  ]
  return `${parts.map(part).join('')}--${BOUNDARY}--\r\n`
}

export interface JoinAnswer {
  success: boolean
  /** Why it was refused. */
  data?: { message?: string }
}

export const AspJoinApi = {
  /** It goes to another site than all other calls, so without token and language. Fails like any web request. */
  async request(inputs: readonly string[]) {
    const headers = { 'Content-Type': `multipart/form-data; boundary=${BOUNDARY}` }
    const { data } = await axios.post<JoinAnswer>(NEWS_SITE_URL + HANDLER, bodyOf(inputs), {
      headers,
      timeout: TIMEOUT,
    })
    return data
  },
}
