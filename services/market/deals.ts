import { randomInt } from 'node:crypto'
import { onReset } from '../records/lists'

/** Whose a record is: a user's or a guest's device's; a company's, when it sells. */
export interface Party {
  userId?: string
  deviceId?: string
  /** With which a guest has sent it. */
  email?: string
  /** The user has signed in only after sending it. */
  wasGuest?: boolean
  companyId?: string
}

export type Side = 'buyer' | 'seller'

/** A request, one seller's bid for it (invitation, then offer), an order or a listing. */
export interface Deal<Details extends object = object> {
  id: string
  /** "BU000041", the same for all that belongs to one request. */
  no: string
  /** Whose steps it follows: "bunkering.offer". */
  kind: string
  /** What it is a bid for. */
  requestId?: string
  buyer?: Party
  seller?: Party
  /** As it travels. */
  status: string
  /** What happened, oldest first. */
  history: { step: string; status: string; time: number }[]
  /** Who has not opened it since the other side changed it. */
  unseen: Record<Side, boolean>
  /** How much of its history each side has read. */
  read: Partial<Record<Side, number>>
  /** Nobody has touched it since the start: nobody is told of it, and the desk leaves it alone. */
  isSample?: boolean
  details: Details
}

export const deals: Deal[] = []
onReset(() => deals.splice(0))

/** Knowing an id is enough for guests, so nobody may guess one. The first digit is not 0: some travel as numbers. */
const newDealId = () => `${randomInt(1, 10)}${[...Array(17)].map(() => randomInt(10)).join('')}`

/** "bunkering", of its enquiries and of the offers for them. */
const businessOf = (kind: string) => kind.split('.')[0]

const numberOf = ({ no }: Deal) => Number(no.slice(2))
const placeOf = ({ id }: Deal) => Number(id.slice(-12))
const after = (numbers: number[]) => Math.max(0, ...numbers) + 1

/** Links and tests know the samples by their ids: those of one business do not move when another gets more. */
function newSampleId(line: string, place: number) {
  const code = [...line].map((letter) => letter.charCodeAt(0)).join('')
  const id = `41${code}${String(place).padStart(12, '0')}`
  if (findDeal(id)) throw new Error(`Another business has the sample ${line} ${place}: name a later place`)
  return id
}

type NewDeal<Details extends object> = Pick<Deal<Details>, 'kind' | 'status' | 'details'> &
  Partial<Deal<Details>> & {
    /** Where the samples of a business begin to count, when another one has the first of its line. */
    place?: number
  }

/** Puts a record on the market. A request gets a number that begins with its line of business. */
export function addDeal<Details extends object>(
  line: string,
  { place, ...entry }: NewDeal<Details>,
  time = Date.now(),
) {
  const business = businessOf(entry.kind)
  const own = deals.filter(
    ({ no, kind, isSample }) =>
      no.startsWith(line) && (!entry.isSample || (isSample && businessOf(kind) === business)),
  )
  const number = place ?? after(own.filter(({ requestId }) => !requestId).map(numberOf))
  const deal: Deal<Details> = {
    id: entry.isSample ? newSampleId(line, place ?? after(own.map(placeOf))) : newDealId(),
    no: `${line}${String(number).padStart(6, '0')}`,
    history: [{ step: 'send', status: entry.status, time }],
    unseen: { buyer: false, seller: false },
    read: {},
    ...entry,
  }
  deals.push(deal)
  return deal
}

/** Of a kind, newest first. Here and below the caller names what its kind keeps in `details`. */
export const dealsOf = <Details extends object>(kind: string) =>
  deals.filter((deal) => deal.kind === kind).reverse() as Deal<Details>[]

export function findDeal<Details extends object>(id: unknown) {
  const wanted = String(id)
  return deals.find((deal) => deal.id === wanted) as Deal<Details> | undefined
}
export const requestOf = <Details extends object>(bid: Deal) =>
  deals.find(({ id }) => id === bid.requestId) as Deal<Details> | undefined
export const bidsOf = <Details extends object>(request: Deal) =>
  deals.filter(({ requestId }) => requestId === request.id) as Deal<Details>[]

/** A request with all its bids, whichever of them is given. */
export function wholeOf(deal: Deal) {
  const request = requestOf(deal) ?? deal
  return [request, ...bidsOf(request)]
}

/** When it came to its status. */
export const since = ({ history }: Deal) =>
  history.findLast(({ status }, index) => status !== history[index - 1]?.status)?.time ?? 0

/** When a step was last taken. */
export const timeOf = ({ history }: Deal, wanted: string) =>
  history.findLast(({ step }) => step === wanted)?.time

/** A buyer's request is new to the buyer while one of its bids is. */
export const isNew = (deal: Deal, side: Side) => [deal, ...bidsOf(deal)].some(({ unseen }) => unseen[side])

/** The reader has opened it, and with a request all its bids. */
export function open(deal: Deal, side: Side) {
  for (const { unseen, read, history } of [deal, ...bidsOf(deal)]) {
    unseen[side] = false
    read[side] = history.length
  }
}

/** What servers call a record by besides its `id`. There can be eight. */
const OTHER_IDS = [
  ...(['quotationId', 'supplyId', 'orderId', 'realRfqId', 'chatBizId'] as const),
  ...(['visitorRfqId', 'visitorId'] as const),
]
export type OtherId = (typeof OTHER_IDS)[number]

/** Each name has a value of its own, in which another first digit stands: whoever sends the wrong one finds nothing. */
export const idAs = (name: OtherId, { id }: Deal) =>
  `${((Number(id[0]) + OTHER_IDS.indexOf(name)) % 9) + 1}${id.slice(1)}`

/** By the id of that name alone. */
export const dealBy = <Details extends object>(name: OtherId, id: unknown) =>
  deals.find((deal) => idAs(name, deal) === String(id)) as Deal<Details> | undefined
