import { listsApi } from '@/core/api/lists'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeListKind, HomeLists } from '@/rfq'

const page: HomeListKind['page'] = ({ id }) => ['MarineProductDetailScreenNew', { id }]

export const lists: HomeLists = {
  // Services.
  2: {
    from: paths.getServiceMore,
    filter: () => listsApi.getServiceSellingFilter(),
    page,
  },
  // Who offers them.
  3: {
    from: paths.getServiceProvider,
    filter: () => listsApi.getServiceProviderFilter(),
  },
  // Insurances.
  16: {
    from: paths.getServiceMore,
    filter: () => listsApi.getInsuranceServiceSellingFilter(),
    page,
  },
  // Who offers them.
  17: {
    from: paths.getServiceProvider,
    filter: () => listsApi.getInsuranceServiceProviderFilter(),
  },
}
