/*
 * Turns the service catalogue into rows for the lists at home and for search. Both start from
 * best, which puts recommended services first and pairs them with sellers, while offered works out
 * the price. The search hits rename id and url to dataId and imageUrl, then add the coded services
 * and the items under them.
 */
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { companyList, homeLists } from '../home/lists'
import { sellersIn, sellingList } from '../home/offered'
import type { Hit } from '../home/search'
import { codedServices, detailsOf, itemsUnder, type Service, services } from './catalogue/services'

const SINGAPORE = '193815923449200000'
const sellers = () => sellersIn('MS')

function offered({ id, name, nameZh, image, quote, ...service }: Service) {
  // Without details for this place, or with a price of 0, the row becomes QUOTE instead of FIXED.
  const { price, uom } = detailsOf({ id, name, nameZh, image, quote, ...service }, SINGAPORE) ?? {}
  return { id, name, nameZh, url: image, price, uom, priceType: price ? 'FIXED' : 'QUOTE' }
}

/** The best first. */
const best = () =>
  [...services]
    .sort((one, other) => Number(other.recommended ?? 0) - Number(one.recommended ?? 0))
    .map((service, index) => {
      // Sellers are dealt out in turn: with 3 sellers, the service at index 4 gets the one at
      // index 1. With no sellers the index is NaN, and companyName and rating stay undefined.
      const { name: companyName, rating } = sellers()[index % sellers().length] ?? {}
      return { ...offered(service), companyName, rating }
    })

export const listsAtHome = homeLists(
  sellingList({
    id: 2,
    from: shared.getServiceMore,
    name: ['Services', '服务'],
    rows: best,
    filter: { from: shared.getServiceSellingFilter },
  }),
  companyList({
    id: 3,
    from: shared.getServiceProvider,
    name: ['Providers', '服务商'],
    companies: sellers,
    filter: shared.getServiceProviderFilter,
  }),
)

/** A page of the catalogue, or the form that a service has of its own, also by what can be wanted of it. */
export const hits = (): Hit[] => [
  ...best().map(({ id, url, ...rest }) => ({
    ...rest,
    dataId: id,
    imageUrl: url,
    currency: rest.price ? 'USD' : undefined,
    tag: 'details',
  })),
  ...codedServices.map((service) => {
    const { id, url, ...rest } = offered(service)
    const tag = service.code.startsWith('2-') ? 'standard_service' : 'service'
    return { ...rest, dataId: id, imageUrl: url, serviceCode: service.code, tag }
  }),
  ...codedServices.flatMap(({ code: serviceCode, name: tagName, nameZh: tagNameZh }) =>
    itemsUnder(serviceCode).map(({ id, name, nameZh }) => ({
      dataId: id,
      dataId2: id,
      name,
      nameZh,
      tagName,
      tagNameZh,
      serviceCode,
      tag: 'service',
    })),
  ),
]
