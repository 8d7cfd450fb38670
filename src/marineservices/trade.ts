/*
 * Describes marine service requests to the shared trade code under the key MS: title, form fields
 * and permission.
 */
import { FunctionName } from '@/core/roles/permissions'
import type { Trade } from '@/rfq/trade'
import { MarineServiceRfqForm } from './requestForm'

export const trade: Trade = {
  requests: {
    MS: {
      title: 'ME_mybusiness_biz_ConfigData_MarineServices_title',
      fields: MarineServiceRfqForm,
      action: FunctionName.MarineService,
    },
  },
}
