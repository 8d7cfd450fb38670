import { Role } from '@/core/roles/roles'
import { offers } from '../../home/offered'
import { addDeal, type Deal, open } from '../../market/deals'
import { exampleFor } from '../../market/kinds'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY, HOUR } from '../../market/times'
import { sampleId, turn } from '../../records/lists'
import { portAt } from '../../records/ports'
import { vessels } from '../../records/vessels'
import { goods } from '../catalogue/goods'
import { companyProduct } from '../companyProducts'
import type { CompanyOrderDetails } from './steps'

/** What has happened to an order: one for each status. No step leads to the last that some end with. */
const stories = (isCourse: boolean): { steps: string[]; ends?: string }[] => {
  const paid = ['price', 'confirm', 'pay']
  const handedOver = [...paid, isCourse ? 'enrol' : 'deliver']
  return [
    { steps: [] },
    { steps: ['price'] },
    { steps: ['price', 'confirm'] },
    { steps: paid },
    { steps: handedOver },
    { steps: handedOver, ends: 'DEL' },
    { steps: [...handedOver, 'finish'] },
    { steps: ['reject'] },
    { steps: ['price'], ends: 'CXD' },
  ]
}

type Account = 'buyer' | 'supplier' | 'both' | 'cargoOwner'

/** Where goods are brought, and who takes them there. */
function deliveryFor(account: Account, index: number) {
  const { name, email, phoneDialingCode, phoneNumber } = userNamed(account)
  const { id: portId, name: portName } = portAt('SGSIN')
  return {
    vesselName: vessels[index]?.name_of_ship,
    portId,
    portName,
    terminalName: `Berth ${index + 2}`,
    eta: Date.now() + 8 * DAY,
    etd: Date.now() + 9 * DAY,
    deliveryType: index % 2 ? 'ONSHORE' : 'ONBOARD',
    consigneeContactName: name,
    consigneeEmailAddress: email,
    consigneePhoneCountryCode: phoneDialingCode,
    consigneePhoneNumber: phoneNumber,
    consigneeCompanyName: 'Keel & Quay Port Agency',
    consigneeAddress: '18 Jalan Samulun',
    consigneeCity: 'Singapore',
    consigneePostCode: '629126',
    consigneeCountryName: 'Singapore',
  }
}

function play(order: Deal, { steps, ends }: ReturnType<typeof stories>[number], from: number) {
  let time = from
  for (const step of steps) {
    time += 2 * HOUR
    apply(order, step, exampleFor(order, step), time)
  }
  if (ends) {
    order.status = ends
    order.history.push({ step: 'operator', status: ends, time: time + HOUR })
  }
  // Only the latest is news to whoever signs in.
  if (steps.length > 1) for (const side of ['buyer', 'seller'] as const) open(order, side)
}

interface Catalogue {
  line: Role
  accounts: Account[]
  /** Links and tests know the orders by their ids, which have 12 characters. */
  first: string
  /** What is ordered, and of whom. */
  orderOf(index: number, account: Account): { companyId: string; lines: CompanyOrderDetails['lines'] }
}

const FIRST_PLACE = 8001

function add({ line, accounts, first, orderOf }: Catalogue) {
  const isCourse = line === Role.Crewing
  for (const [buyer, account] of accounts.entries())
    for (const [index, story] of stories(isCourse).entries()) {
      const place = buyer * stories(isCourse).length + index
      const { companyId, lines } = orderOf(index, account)
      const details: CompanyOrderDetails = {
        lines,
        ...(index % 3 ? { paymentMethod: 'CASH' } : { paymentMethod: 'CLS', paymentDescription: '60' }),
        ...(!isCourse && deliveryFor(account, index)),
        ...(story.steps.includes('reject') && { rejectReason: 'Not available before next month' }),
      }
      const time = Date.now() - (index * 4 + 1) * DAY
      const order = addDeal(
        line,
        {
          id: sampleId(first, place),
          place: FIRST_PLACE + place,
          kind: 'shipsupply.companyorder',
          status: 'NW',
          isSample: true,
          details,
          buyer: { userId: userNamed(account).id },
          seller: { companyId },
        },
        time,
      )
      play(order, story, time)
    }
}

/** Everybody who buys has one in each status, of supplies and of courses. */
export function companyOrderSamples() {
  const seller = companyNamed('Tide')
  const sold = goods.filter(
    ({ store, prices }) => store.company.id === seller && (prices[0]?.price ?? 0) >= 1,
  )
  add({
    line: Role.ShipSupply,
    accounts: ['buyer', 'both', 'cargoOwner'],
    first: '741000000001',
    // Who is on both sides sells too.
    orderOf: (index, account) => ({
      companyId: account === 'cargoOwner' ? companyNamed('Amber') : seller,
      lines: [...Array(1 + (index % 2)).keys()].map((no) => {
        const good = turn(sold, index * 2 + no)
        return { productId: good.id, qty: 20 + 5 * index, price: good.prices[0]?.price }
      }),
    }),
  })
  const courses = offers[Role.Crewing]?.() ?? []
  if (!courses.length) return
  add({
    line: Role.Crewing,
    accounts: ['buyer', 'supplier', 'both', 'cargoOwner'],
    first: '731000000001',
    orderOf(index) {
      const { id: productId, price } = turn(courses, index)
      const companyId = companyProduct(productId)?.company?.id ?? ''
      return { companyId, lines: [{ productId, qty: (index % 3) + 1, price }] }
    },
  })
}
