import { type Context, Hono } from 'hono'
import { find2dCountryCode } from '@/components/select/countries'
import { SubCategory } from '@/core/roles/roles'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import type { Operation } from '@/core/settings/operations'
import { paths } from '@/shipsales/endpoints'
import type {
  ContactPerson,
  OwnRecord,
  PurchaseForm,
  PurchaseRecord,
  SaleRecord,
  SaleVesselType,
} from '@/shipsales/own/records'
import { type Deal, dealsOf, findDeal } from '../../market/deals'
import { isSide } from '../../market/parties'
import { take } from '../../market/steps'
import { textsIn } from '../../market/texts'
import { companyOf, type User } from '../../records/users'
import { done, doneUnless, nameIn, pageOf, refused, route } from '../../reply'
import { signedIn } from '../../session'
import { sellStatusOf } from '../market/listing'
import { findPosting } from '../market/records'
import { shipTypes } from '../market/ships'
import { timelineOf } from './changes'
import { enterSale, enterWish, KINDS, type WrittenSale } from './enter'
import { filesOf, ownStatusOf, type Sale, type Wish } from './records'

type Part = keyof typeof KINDS
const { SNP, SNPP } = SubCategory.SP

/** What a form brings along besides the record. */
interface Formal {
  id?: string
  sourceType?: unknown
  tc?: unknown
  cpAgree?: unknown
}

const ownDeal = <Kept extends object>(user: User | undefined, part: Part, id: unknown) => {
  const deal = findDeal<Kept>(id)
  return deal?.kind === KINDS[part] && isSide(deal, 'buyer', user) ? deal : undefined
}

function save<Form extends object>(
  c: Context,
  part: Part,
  { id, sourceType, tc, cpAgree, ...form }: Form & Formal,
  enter: (userId: string, form: Omit<Form & Formal, keyof Formal>) => Deal,
) {
  const user = signedIn(c)
  if (!user) return refused(c, 'Please sign in', 401)
  const known = ownDeal(user, part, id)
  if (id) return doneUnless(c, take(user, known, 'edit', form), { id, rfqNo: known?.no })
  const made = enter(user.id, form)
  return done(c, { id: made.id, rfqNo: made.no })
}

const recordOf = (c: Context, deal: Deal<Sale | Wish>): OwnRecord => ({
  id: deal.id,
  seqNum: deal.no,
  orderStatus: ownStatusOf(deal.status),
  wip: deal.details.wip,
  timeline: timelineOf(deal, textsIn(c.req.header('language'))),
})

function saleOf(c: Context, deal: Deal<Sale>): SaleRecord {
  const { changes, letters, listingId, vesselImages, vesselAttachment, ...form } = deal.details
  const listing = findPosting(listingId)
  return {
    ...form,
    ...recordOf(c, deal),
    // The number by which buyers name her.
    seqNum: listing?.no ?? deal.no,
    vesselFormId: listingId,
    sellStatus: listing && sellStatusOf(listing),
    vesselImages: filesOf(vesselImages).map(({ name, url }) => ({ fileName: name, imagePath: url })),
    vesselAttachment: filesOf(vesselAttachment),
  }
}

function wishOf(c: Context, deal: Deal<Wish>): PurchaseRecord {
  const { changes, letters, ...form } = deal.details
  return { ...form, ...recordOf(c, deal) }
}

/** What users write of vessels to sell and to buy. */
export const ownRecords = new Hono()

const saveSale = async (c: Context) => save(c, SNP, await c.req.json<WrittenSale & Formal>(), enterSale)
ownRecords.on(...route(paths.addSale), saveSale)
ownRecords.on(...route(shared.vessel4Sale), saveSale)

ownRecords.on(...route(paths.addPurchase), async (c) =>
  save(c, SNPP, await c.req.json<PurchaseForm & Formal>(), enterWish),
)
/** The general request names the phone in two fields. */
ownRecords.on(...route(shared.vesselPurchase), async (c) => {
  const { details } = await c.req.json<{ details: PurchaseForm & Formal & { cpPhoneCode2D?: string } }>()
  const { cpPhoneCode2D = '', cpPhoneCode = '', ...form } = details
  return save(c, SNPP, { ...form, cpPhoneCode: cpPhoneCode2D + cpPhoneCode.replace('+', '_') }, enterWish)
})

function serve<Kept extends Sale | Wish>(
  part: Part,
  calls: { list: Operation; detail: Operation; withdraw: Operation },
  show: (c: Context, deal: Deal<Kept>) => OwnRecord,
) {
  ownRecords.on(...route(calls.list), async (c) => {
    const user = signedIn(c)
    if (!user) return refused(c, 'Please sign in', 401)
    const { startPage, pageSize } = await c.req.json<{ startPage: number; pageSize: number }>()
    const mine = dealsOf<Kept>(KINDS[part]).filter((deal) => isSide(deal, 'buyer', user))
    const { content } = pageOf(mine, { pageNo: startPage, pageSize })
    return done(c, { data: content.map((deal) => show(c, deal)) })
  })
  ownRecords.on(...route(calls.detail), (c) => {
    const deal = ownDeal<Kept>(signedIn(c), part, c.req.param('id'))
    return deal ? done(c, { data: show(c, deal) }) : refused(c, 'There is no such record')
  })
  ownRecords.on(...route(calls.withdraw), async (c) => {
    const { id } = await c.req.json<{ id: string }>()
    return doneUnless(c, take(signedIn(c), ownDeal(signedIn(c), part, id), 'withdraw'), { id })
  })
}

serve<Sale>(
  SNP,
  { list: paths.getSellList, detail: paths.getSNPSellDetail, withdraw: paths.snpWithDraw },
  saleOf,
)
serve<Wish>(
  SNPP,
  { list: paths.getPurchaseList, detail: paths.getSNPPurchaseDetail, withdraw: paths.snpWithDrawPurchase },
  wishOf,
)

ownRecords.on(...route(paths.snpContactPerson), (c) => {
  const user = signedIn(c)
  if (!user) return refused(c, 'Please sign in', 401)
  const company = companyOf(user)
  const contact: ContactPerson = {
    cpName: user.name,
    cpEmail: user.email,
    cpMobileNumber: user.phoneNumber,
    cpPhoneCode: `${find2dCountryCode(user.phoneCountryCode)}_${user.phoneDialingCode}`,
    cpCompanyName: company?.name,
    cpCity: company?.city,
    cpCountry: company?.countryCode3d,
  }
  return done(c, { data: contact })
})

const TYPES = ['DRY BULK', 'TANKER', 'CONTAINER', 'GAS', 'CHEMICAL', 'OFFSHORE', 'YACHT', 'OTHERS']

ownRecords.on(...route(paths.vesselTypeList), (c) => {
  const codeOf = ({ vesselType }: { vesselType: string }) =>
    TYPES.includes(vesselType) ? vesselType : 'OTHERS'
  const types: SaleVesselType[] = TYPES.map((code) => ({
    code,
    data: shipTypes.filter((type) => codeOf(type) === code).map((type) => ({ label: nameIn(c, type) })),
  }))
  return done(c, types)
})
