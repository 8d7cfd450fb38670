import { listsApi } from '@/core/api/lists'
import { fillPort, type Port } from '@/core/api/ports'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeListKind, HomeLists } from '@/rfq'

/** A grade at a port that sells it. */
interface SoldGrade {
  id: string
  port?: Partial<Port>
  grade?: string
}

const prices: HomeListKind['pageBefore'] = { title: 'BU_prices', link: ['BunkeringPrices'] }

export const lists: HomeLists = {
  // Bunkers.
  4: {
    from: paths.getBunkeringSelling,
    filter: () => listsApi.getBunkeringSellingFilter(),
    pageBefore: prices,
    page: ({ port, grade }: SoldGrade) => [
      'BunkeringAddEnquiry',
      { port: port && fillPort(port), grades: grade ? [grade] : [] },
    ],
  },
  // Who sells them.
  5: {
    from: paths.getBunkeringSupplier,
    filter: () => listsApi.getBunkeringProviderFilter(),
    pageBefore: prices,
  },
}
