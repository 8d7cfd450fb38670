/*
 * Answers the calls around one vessel's page: counting a view, the detail in two wrappings,
 * similar sales, the address of a PDF and a web page for shared links. The routes for views,
 * details and the PDF go through shownTo, which decides whether the caller may read the posting.
 * Similar sales and the shared page look it up directly. Loading the module also stores the share
 * address and customer care contacts in the settings.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import {
  CUSTOMER_CARE_EMAIL,
  CUSTOMER_CARE_MESSENGER,
  CUSTOMER_CARE_PHONE,
  SOURCE_URL,
} from '@/core/settings/ApiEndpoints'
import { paths } from '@/shipsales/endpoints'
import type { SimilarSale, SimilarSales, VesselSettings } from '@/shipsales/vessel/records'
import { fileAddress } from '../../files'
import { DAY } from '../../market/times'
import { countryOf } from '../../records/countries'
import { settings } from '../../records/settings'
import { done, nameIn, refused, route } from '../../reply'
import { webPage } from '../../webPage'
import { detailOf } from './detail'
import { isChinese, listingOf, priceText, sectorOf } from './listing'
import { noteView, ownerOf } from './marks'
import { findPosting, isParty, shipOf, stateOf } from './records'
import { buyers } from './ships'
import { allSales, type Sale } from './sold'

interface Asked {
  id: string
  deviceId?: string
}

/** Buyers read what has been checked; its seller reads it before. */
function shownTo(owner: string, id: string | undefined) {
  // Callers get undefined both for an unknown id and for a pending posting of somebody else, and
  // so give one answer to both.
  const posting = findPosting(id)
  const mayRead = posting && (isParty(posting.seller, owner) || stateOf(posting) !== 'pending')
  return mayRead ? posting : undefined
}

const GONE = 'This vessel is not available'
const SHARED = '/ships-for-sale'

/** The page of a vessel for sale. */
export const vesselPage = new Hono()

vesselPage.on(...route(paths.addVesselView), async (c) => {
  const { id, deviceId } = await c.req.json<Asked>()
  const owner = ownerOf(c, deviceId)
  const posting = shownTo(owner, id)
  if (!posting) return refused(c, GONE)
  // Sellers look at their own vessels, too.
  const isOwn = isParty(posting.seller, owner)
  // noteView raises the count at each call, also for a repeated visitor, and answers the new
  // number. It must not run for the seller, who gets the count as it stands.
  return done(c, { view: isOwn ? posting.details.views : noteView(owner, posting) })
})

vesselPage.on(...route(paths.getVesselDetail), (c) => {
  const owner = ownerOf(c, c.req.query('deviceId'))
  const posting = shownTo(owner, c.req.param('id'))
  return posting ? done(c, detailOf(c, posting, owner)) : refused(c, GONE)
})

vesselPage.on(...route(paths.getSNPDetail), (c) => {
  // No device id is read here, so a guest counts as nobody: a guest who sells can read a pending
  // posting through the route above, but not through this one.
  const owner = ownerOf(c)
  const posting = shownTo(owner, c.req.param('id'))
  return posting ? done(c, { data: detailOf(c, posting, owner) }) : refused(c, GONE)
})

/** Of the same sector, and neither much larger, smaller, older nor younger. */
vesselPage.on(...route(paths.querySimilarSale), (c) => {
  const posting = findPosting(c.req.param('id'))
  if (!posting) return refused(c, GONE)
  const ship = shipOf(posting)
  // For a ship of 50000 dwt built in 2010 this keeps sales of 30000 to 70000 dwt, built from 2002
  // to 2018, within the last 92 days. A ship without dwt leaves no room for a difference, so only
  // sales without dwt match.
  const sales = allSales().filter(
    ({ id, type, dwt = 0, builtYear, time }) =>
      id !== posting.id &&
      time > Date.now() - 92 * DAY &&
      type?.vesselType === sectorOf(ship) &&
      Math.abs(dwt - (ship.dwt ?? 0)) <= 0.4 * (ship.dwt ?? 0) &&
      Math.abs(builtYear - ship.builtYear) <= 8,
  )
  const told = (sale: Sale): SimilarSale => {
    // An unknown country becomes an empty text, while an unknown buyer stays undefined.
    const [country, buyer] = [countryOf(sale.builtCountry), buyers[sale.buyer ?? '']]
    return {
      name: sale.name,
      year: sale.builtYear,
      built: country ? nameIn(c, country) : '',
      priceDisplay: priceText(sale.currency, sale.price) ?? '',
      deadweight: sale.dwt,
      buyer: buyer && nameIn(c, buyer),
      transactionTime: sale.time,
    }
  }
  // Prices in different currencies cannot be ranked, so only sales in dollars compete. Without
  // one, Math.min gives Infinity, no sale has that price and both results are undefined. Among
  // equal prices the first sale in the list is taken.
  const [lowest, highest] = [Math.min, Math.max].map((choose) => {
    const inDollars = sales.filter(({ currency }) => currency === 'USD')
    const price = choose(...inDollars.map((sale) => sale.price))
    return inDollars.find((sale) => sale.price === price)
  })
  // The total and the deals count all currencies, so they can be filled while minSale and maxSale
  // are missing.
  const answer: SimilarSales = {
    total: sales.length,
    minSale: lowest && told(lowest),
    maxSale: highest && told(highest),
    deals: sales.map(told),
  }
  return done(c, answer)
})

const onPages: VesselSettings = {
  shareUrl: SOURCE_URL + SHARED,
  customerCare: {
    hotLine: CUSTOMER_CARE_PHONE,
    email: CUSTOMER_CARE_EMAIL,
    whatsApp: CUSTOMER_CARE_MESSENGER,
    wechat: CUSTOMER_CARE_MESSENGER,
  },
}
// Both languages get the same content, under a key for each, written as JSON text.
for (const language of ['EN', 'ZH']) settings.set(`VESSEL_STATIC_INFO_${language}`, JSON.stringify(onPages))

vesselPage.on(...route(paths.getDownloadVesselPdf), (c) => {
  // The name is built like pdfName in the detail, so the two must change together.
  const posting = shownTo(ownerOf(c), c.req.param('id'))
  return posting
    ? done(c, { pdfUrl: fileAddress(`ship-sales/${shipOf(posting).name}.pdf`) })
    : refused(c, GONE)
})

/** Where a shared link leads whoever has no application. */
vesselPage.get(SHARED, (c) => {
  const posting = findPosting(c.req.query('vesselFormId'))
  // Only a vessel on sale is shown here, even to her own seller; a sold or withdrawn one gives the
  // short notice.
  if (!posting || stateOf(posting) !== 'onsale') return webPage(c, html`<p>${GONE}</p>`)
  // The empty owner has no marks. That costs nothing, as only title, price and picture are used.
  const { title, platformPriceDisplay, imagePath } = listingOf(c, posting, '')
  return webPage(
    c,
    html`<h1>${title}</h1><p>${platformPriceDisplay}</p><img src="${imagePath}" alt="" width="100%">`,
    isChinese(c) ? 'zh' : 'en',
  )
})
