/*
 * Answers the requests for the marine services catalogue and for the cart. The lists for a port
 * take services from `./services`, keep those offered there and turn them into summaries, which
 * `summariesOf` cuts into pages where paging is asked for. The cart handlers share `carts`, where
 * a user's cart is created when it is first needed; `added` and `changed` work out new lines,
 * which must be stored before the cart is answered.
 */
import { type Context, Hono } from 'hono'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { paths } from '@/marineservices/endpoints'
import type { CartLine, ServiceCategory, ServicePort, ServiceSummary } from '@/marineservices/records'
import { drawingOf } from '../../drawings'
import { sceneOf } from '../../pictures'
import { sampleList } from '../../records/lists'
import { done, nameIn, pageOf, route, status } from '../../reply'
import { isGuest, userOf } from '../../session'
import { lastPortOf } from '../orders/lastPort'
import { added, changed } from './cart'
import { itemsOffered } from './items'
import {
  type CategoryNode,
  categoryWith,
  codedServices,
  detailsOf,
  isOfferedAt,
  isStandard,
  type Service,
  serviceByCode,
  services,
  servicesIn,
  serviceWith,
  shelves,
} from './services'

const isChinese = (c: Context) => c.req.header('language') === 'zh'

export const catalogue = new Hono()

/** Its price is the lowest at which it is to be had. */
export function summaryOf(c: Context, service: Service, portId: string): ServiceSummary {
  // Where the service is not offered at the port there are no details: price and unit stay
  // undefined, and `isRfq` becomes 1, as for a service that has to be quoted.
  const { price, uom, isRfq } = detailsOf(service, portId, isChinese(c)) ?? {}
  return {
    id: service.id,
    serviceCode: service.code,
    serviceName: nameIn(c, service),
    currency: 'USD',
    price,
    uom,
    isRfq: isRfq ?? 1,
    photos: [{ fileUrl: service.image }],
  }
}

interface Paged {
  pagination?: { pageIndex: number; pageSize: number }
}

/**
 * Without `pagination` this is the first page of ten. The services must come filtered and in
 * order, since they are cut into pages first and only those of the page are priced.
 */
function summariesOf(
  c: Context,
  found: readonly Service[],
  portId: string,
  { pagination: { pageIndex: pageNo, pageSize } = { pageIndex: 1, pageSize: 10 } }: Paged,
) {
  const { content, total, current } = pageOf([...found], { pageNo, pageSize })
  return done(c, { data: content.map((service) => summaryOf(c, service, portId)), total, current })
}

const ENDORSEMENT = '8001'
const SINGAPORE = '193815923449200000'

/**
 * Goes down until a node has no children, whose `children` then stay undefined. `hasSpu` counts
 * everything beneath a node, so a group has 1 as soon as one of its deeper groups has a service at
 * this port.
 */
function categoryOf(c: Context, node: CategoryNode, portId: string): ServiceCategory['children'] {
  return node.children?.map((child) => ({
    id: child.id,
    name: nameIn(c, child),
    children: categoryOf(c, child, portId),
    appIcon: child.picture && drawingOf(child.picture),
    // The crew endorsement has a page of its own.
    hasSpu: Number(
      child.id === ENDORSEMENT || servicesIn(child).some((service) => isOfferedAt(service, portId)),
    ),
  }))
}

catalogue.on(...route(paths.getBusiness), async (c) => {
  const { portId } = await c.req.json<{ portId: string }>()
  // The shelves go out without an id; ids begin with their children.
  const categories: Omit<ServiceCategory, 'id'>[] = shelves.map((shelf) => ({
    name: nameIn(c, shelf),
    serviceName: nameIn(c, shelf),
    children: categoryOf(c, shelf, portId),
  }))
  return done(c, categories)
})

/** What stands out there comes first. */
const bestAt = (portId: string) =>
  services
    .filter((service) => isOfferedAt(service, portId))
    .sort((one, other) => Number(other.recommended ?? 0) - Number(one.recommended ?? 0))

catalogue.on(...route(paths.msRecommend), async (c) => {
  const { excludeIds, portId, ...page } = await c.req.json<Paged & { excludeIds: string[]; portId: string }>()
  // Left out before the page is cut, so that excluded services leave no gaps in it.
  const best = bestAt(portId).filter(({ code }) => !excludeIds.includes(code))
  return summariesOf(c, best, portId, page)
})

catalogue.on(...route(paths.getRecommendedServicesData), async (c) => {
  const { size, portId } = await c.req.json<{ size: number; portId: string }>()
  return done(
    c,
    bestAt(portId)
      .slice(0, size)
      .map((service) => summaryOf(c, service, portId)),
  )
})

/**
 * A missing or blank keyword gives no words, and then `every` holds for each service: the whole
 * category is found.
 */
const wordsOf = (text = '') => text.toLowerCase().split(/\s+/).filter(Boolean)

catalogue.on(...route(paths.getMaineServicesList), async (c) => {
  const { categoryId, keyword, portId, ...page } = await c.req.json<
    Paged & { categoryId?: string; keyword?: string; portId: string }
  >()
  const category = categoryWith(categoryId ?? '')
  // No category means all services, but an unknown category finds nothing.
  const within = categoryId ? (category ? servicesIn(category) : []) : services
  // Both languages are searched, whatever the reader's own. The words need not stand together:
  // “hull clean” finds a text with “cleaning of the hull”.
  const says = ({ name, nameZh, text, textZh }: Service) =>
    [name, nameZh, text, textZh].join(' ').toLowerCase()
  const found = within.filter(
    (service) =>
      isOfferedAt(service, portId) && wordsOf(keyword).every((word) => says(service).includes(word)),
  )
  return summariesOf(c, found, portId, page)
})

/** What a service is, in a few lines of Markdown. */
catalogue.get('/texts/services/:language/:id', (c) => {
  // The language is part of the address, where the details handler puts it, so loading the text
  // does not depend on the `language` header. Anything but `zh` gives English.
  const { language, id } = c.req.param()
  const service = serviceWith(id)
  if (!service) return status(c, 404, 'There is no such text')
  const text = language === 'zh' ? service.textZh : service.text
  const name = language === 'zh' ? service.nameZh : service.name
  return c.text(`${text}\n\n![${name}](${sceneOf(name, 710, 360)})\n`)
})

catalogue.on(...route(paths.getMaineServicesDetails), async (c) => {
  const { serviceId, portId } = await c.req.json<{ serviceId: string; portId: string }>()
  const service = serviceWith(serviceId)
  // An unknown service and one that is not offered at the port both end as undefined here, and are
  // answered with null.
  const details = service && detailsOf(service, portId, isChinese(c))
  const language = isChinese(c) ? 'zh' : 'en'
  return done(
    c,
    details ? { ...details, serviceDesc: `${SOURCE_URL}/texts/services/${language}/${service.id}` } : null,
  )
})

/**
 * Here `serviceDesc` is the text itself, while the details handler puts the address of a text into
 * the field of that name.
 */
const codedOf = (c: Context, service: Service) => ({
  id: service.id,
  serviceCode: service.code,
  serviceName: nameIn(c, service),
  serviceDesc: nameIn(c, { name: service.text, nameZh: service.textZh }),
})

catalogue.on(...route(paths.msByCodes), (c) =>
  done(
    c,
    // In this order, whatever was asked.
    ['1-D', '1-OS', '1-TB', '3-CS'].flatMap((code) => {
      const service = serviceByCode(code)
      // An empty list makes `flatMap` drop the code.
      if (!service) return []
      const { name: serviceName, nameZh: serviceNameZh } = service
      // The English name must come after the spread, since it replaces the one in the reader's
      // language.
      return { ...codedOf(c, service), serviceName, serviceNameZh }
    }),
  ),
)

catalogue.on(...route(paths.getServicesInfo), async (c) => {
  const { type } = await c.req.json<{ type: number[] }>()
  // By the numbers in `type`. `3-CS` is kept out of kind 3, and an unknown number adds nothing.
  // The answer follows the order of the request: `[4, 2]` gives the standard services first.
  const kinds: Record<number, readonly Service[]> = {
    2: codedServices.filter(({ code }) => code.startsWith('2-')),
    3: codedServices.filter(({ code }) => code.startsWith('3-') && code !== '3-CS'),
    4: services.filter(({ code }) => isStandard(code)),
  }
  const found = type.flatMap((kind) => kinds[kind] ?? [])
  // No port is read from the request, so the prices are those at `SINGAPORE`.
  return done(c, {
    data: found.map((service) => ({
      ...summaryOf(c, service, SINGAPORE),
      ...codedOf(c, service),
      servicePicUrls: [service.image],
    })),
  })
})

catalogue.on(...route(paths.getServices), async (c) => {
  const { serviceCode } = await c.req.json<{ serviceCode: string }>()
  return done(c, { data: itemsOffered(c, serviceCode) })
})

catalogue.on(...route(paths.getMaineServicesRecentPort), (c) => {
  const port = lastPortOf(userOf(c))
  // The name goes out as `portName` too, the field that the contract lists. Without a last port
  // the answer is null.
  const recent: ServicePort | undefined = port && { ...port, portName: port.name }
  return done(c, recent ?? null)
})

/** One for each user. */
const carts = sampleList<{ userId: string; lines: CartLine[] }>(() => [])

/**
 * Handlers change a cart by assigning `lines` on what this returns, so it has to be the object in
 * the list and not a copy.
 */
function cartOf(userId: string) {
  const known = carts.find((cart) => cart.userId === userId)
  if (known) return known
  const cart = { userId, lines: [] }
  carts.push(cart)
  return cart
}

/** As they were sent. */
const cartFor = (c: Context) => done(c, cartOf(userOf(c).id).lines)

/** Whoever has no account keeps the lines on the phone. */
catalogue.on(...route(paths.getMarineServiceCartList), (c) => (isGuest(c) ? done(c, []) : cartFor(c)))

catalogue.on(...route(paths.addToMarineServiceCart), async (c) => {
  const cart = cartOf(userOf(c).id)
  cart.lines = added(cart.lines, await c.req.json<CartLine>())
  return cartFor(c)
})

catalogue.on(...route(paths.updateMarineServiceCart), async (c) => {
  const cart = cartOf(userOf(c).id)
  // The quantity sent is the new total and not an increase; zero or less removes the line.
  cart.lines = changed(cart.lines, await c.req.json<CartLine>())
  return cartFor(c)
})

catalogue.on(...route(paths.emptyMarineServiceCartList), (c) => {
  // The cart itself stays in the list, and only its lines go.
  cartOf(userOf(c).id).lines = []
  return done(c)
})
