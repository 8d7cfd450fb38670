import { dealsOf } from '../market/deals'
import { sendRequest } from '../market/enquiries'
import { buyerOf, userNamed } from '../market/parties'
import type { Request } from '../market/request/terms'
import { DAY, inDays, writeTime } from '../market/times'
import { companies } from '../records/companies'
import { sampleId, turn } from '../records/lists'
import { portAt } from '../records/ports'
import { companyOf } from '../records/users'

/** A cargo that is open to all goes to every ship owner. */
export const ownersFor = ({ sentToPublic }: Partial<Request>, ownCompany?: string) =>
  sentToPublic
    ? companies.filter(({ id, bizType }) => bizType === 'shipowner' && id !== ownCompany).map(({ id }) => id)
    : []

/** Names in English and Chinese, and tonnes. */
const CARGOES: [name: string, nameZh: string, quantity: number][] = [
  ['Soybeans', '大豆', 60_000],
  ['Iron ore', '铁矿石', 170_000],
  ['Steam coal', '动力煤', 75_000],
  ['Urea in bulk', '散装尿素', 30_000],
  ['Wheat', '小麦', 55_000],
  ['Steel coils', '钢卷', 22_000],
  ['Bauxite', '铝土矿', 50_000],
  ['Palm oil', '棕榈油', 18_000],
]

const WAYS = [
  ['BRSSZ', 'CNTAO'],
  ['AUPHE', 'CNNGB'],
  ['IDSUB', 'INMUN'],
  ['SADMM', 'BRSSZ'],
  ['USMSY', 'EGALY'],
  ['CNSHA', 'VNSGN'],
  ['CIABJ', 'NLAMS'],
] as const

const WAITING = 8

/** A cargo as its form sends it, open to all ship owners. */
function cargoAt(index: number) {
  const [cargoName, , quantity] = turn(CARGOES, index)
  const [from, to] = turn(WAYS, index).map(portAt)
  return {
    ...{ category: 'CH', subCategory: 'CHCVC', sentToPublic: true },
    ...{ cargoName, quantity: quantity - (index % 5) * 500, quantitySuffix: 'MT' },
    ...{ loadingPort: from?.name, dischargingPort: to?.name },
    laycan: writeTime(Date.now() + (12 + index * 2) * DAY),
    laycanEnd: writeTime(Date.now() + (17 + index * 2) * DAY),
    ovDateWithTz: writeTime(Date.now() + (3 + index) * DAY),
  }
}

export function samples() {
  for (let index = WAITING - 1; index >= 0; index--) {
    const buyer = userNamed(turn(['cargoOwner', 'both'] as const, index))
    const details = cargoAt(index)
    sendRequest(
      {
        ...{ line: 'CH', kind: 'request', bidKind: 'request.bid', isSample: true },
        ...{ buyer: { userId: buyer.id }, details, companyIds: ownersFor(details, buyer.companyId) },
      },
      Date.now() - (index + 1) * DAY,
    )
  }
}

const nameZhOf = (cargoName: unknown) => CARGOES.find(([name]) => name === cargoName)?.[1]

/** What is on the market for all to see. */
const openCargoes = () =>
  dealsOf<Request>('request')
    .filter(({ no, status, details }) => no.startsWith('CH') && status === 'O' && details.sentToPublic)
    .map((deal) => {
      const { loadingPort, dischargingPort, ovDateWithTz, hideOwner, ...details } = deal.details
      const buyer = buyerOf(deal)
      const company = buyer && !hideOwner ? companyOf(buyer) : undefined
      return {
        ...{ id: deal.id, rfqNo: deal.no, quotable: true, nameZh: nameZhOf(details.cargoName) },
        ...{ companyName: company?.name, companyLogoUrl: company?.logoUrl },
        details: {
          cargoName: String(details.cargoName ?? ''),
          quantity: Number(details.quantity ?? 0),
          potentialLoadingPort: String(loadingPort ?? ''),
          potentialDischargingPort: String(dischargingPort ?? ''),
          laycan: String(details.laycan ?? ''),
          laycanEnd: String(details.laycanEnd ?? ''),
          validityDttm: ovDateWithTz,
        },
      }
    })

/** Older ones, which have found their vessel. */
const dealtCargoes = () =>
  Array.from({ length: 16 }, (_, index) => {
    const { loadingPort = '', dischargingPort = '', ovDateWithTz, ...cargo } = cargoAt(index + 3)
    const { name: companyName, logoUrl: companyLogoUrl } = turn(posters, index)
    return {
      ...{
        id: sampleId('1870000000000000001', index),
        rfqNo: `CH0009${String(90 - index)}`,
        quotable: false,
      },
      ...{ companyName, companyLogoUrl, nameZh: nameZhOf(cargo.cargoName) },
      details: {
        ...{ cargoName: cargo.cargoName, quantity: cargo.quantity },
        ...{ potentialLoadingPort: loadingPort, potentialDischargingPort: dischargingPort },
        ...{
          laycan: inDays(-3 * index - 9),
          laycanEnd: inDays(-3 * index - 4),
          validityDttm: inDays(-20 - index),
        },
      },
    }
  })

const posters = companies.filter(({ categories }) => categories.includes('CHCVC'))

export const cargoes = () => [...openCargoes(), ...dealtCargoes()]
