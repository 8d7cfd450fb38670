import { fillPort, type Port } from '@/components/select/ports'
import { listsApi } from '@/core/api/lists'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeLists } from '@/rfq'

/** A grade at a port that sells it. */
interface SoldGrade {
  id: string
  port?: Partial<Port>
  grade?: string
}

export const lists: HomeLists = {
  // Bunkers.
  4: {
    path: paths.getBunkeringSelling,
    filter: () => listsApi.getBunkeringSellingFilter(),
    page: ({ port, grade }: SoldGrade) => [
      'BunkeringAddEnquiry',
      { port: port && fillPort(port), grades: grade ? [grade] : [] },
    ],
  },
  // Who sells them.
  5: {
    path: paths.getBunkeringSupplier,
    filter: () => listsApi.getBunkeringProviderFilter(),
  },
}
