import { listsApi } from '@/core/api/lists'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeLists } from '@/rfq'

export const lists: HomeLists = {
  // Services.
  2: {
    path: paths.getServiceMore,
    filter: () => listsApi.getServiceSellingFilter(),
  },
  // Who offers them.
  3: {
    path: paths.getServiceProvider,
    filter: () => listsApi.getServiceProviderFilter(),
  },
  // Insurances.
  16: {
    path: paths.getServiceMore,
    filter: () => listsApi.getInsuranceServiceSellingFilter(),
  },
  // Who offers them.
  17: {
    path: paths.getServiceProvider,
    filter: () => listsApi.getInsuranceServiceProviderFilter(),
  },
}
