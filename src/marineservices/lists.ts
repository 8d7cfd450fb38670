import { listsApi } from '@/core/api/lists'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeListKind, HomeLists } from '@/rfq'

const page: HomeListKind['page'] = ({ id }) => ['MarineProductDetailScreenNew', { id }]

export const lists: HomeLists = {
  // Services.
  2: {
    path: paths.getServiceMore,
    filter: () => listsApi.getServiceSellingFilter(),
    page,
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
    page,
  },
  // Who offers them.
  17: {
    path: paths.getServiceProvider,
    filter: () => listsApi.getInsuranceServiceProviderFilter(),
  },
}
