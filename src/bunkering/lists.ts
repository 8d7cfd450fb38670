import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import { listsApi } from '@/core/api/lists'
import { fillPort, type Port } from '@/core/api/ports'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeLists, PageBefore } from '@/rfq'

/** A grade at a port that sells it. */
interface SoldGrade {
  id: string
  port?: Partial<Port>
  grade?: string
}

const prices: PageBefore = {
  title: 'BU_prices',
  Page: lazy(patiently(() => import('./prices/PriceBoard'))),
  filter: async () => (await import('./prices/PortPricesStore')).bunkeringPricesStore.openModal(),
}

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
