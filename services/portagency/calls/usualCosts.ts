/*
 * Works out what a call at a port usually costs, from a table of tariffs, and supplies the
 * agencies that offer it. Loading the module also adds those agencies to the shared list of
 * companies. `usualCosts` finds the port's tariff, prices its lines by the vessel's size and the
 * length of stay, and adds the husbandry services asked for. `readAs` translates the texts of the
 * same table both ways, so stored lines can be shown in either language.
 */
import { Big } from 'big.js'
import type { ExpenseLine, HusbandryService, PortCall, Purpose, UsualCosts } from '@/portagency/records'
import { badgeOf } from '../../pictures'
import { addCompanies, type Company, companies } from '../../records/companies'
import { countryOf } from '../../records/countries'
import { sampleId } from '../../records/lists'
import { portAt, ports } from '../../records/ports'
import { vessels } from '../../records/vessels'
import data from './port-costs.json'
import { toDollars, toLocal } from './sums'

// What a call costs at fifteen ports, and who looks after vessels there.

interface CostLine {
  item: string
  title: string
  titleZh: string
  purposes: string[]
  /**
   * Multiplies the whole line, the fixed part included.
   */
  times: number
  fixed?: number
  perGt?: number
  perNt?: number
  perMetre?: number
  /**
   * "day" multiplies by the days of the stay and "tug" by the tugs needed. Anything else counts
   * once.
   */
  each?: string
  note?: string
  noteZh?: string
}

interface PortCosts {
  currency: string
  /**
   * Local currency for one dollar: dollars are local amounts divided by it.
   */
  exchangeRate: number
  /**
   * Stands in for the stay when the call gives no hours.
   */
  usualDays: number
  /**
   * Prices by service key, in dollars, unlike `lines`, which are in local currency. For
   * CASH_TO_MASTER the figure is a percentage.
   */
  husbandry: Record<string, number | undefined>
  lines: CostLine[]
  agencies: {
    name: string
    contactName: string
    email: string
    since: number
    /**
     * Applies only to lines whose item starts with AGENCY_FEE: at 1.1 a fee of 500 becomes 550.
     */
    feeFactor: number
    rating: number
    introduction: string
  }[]
}

const costsByPort = data.ports as unknown as Record<string, PortCosts | undefined>

/** Where each agency is, and how its fee compares. */
const agencies = Object.entries(costsByPort).flatMap(([code, costs]) =>
  (costs?.agencies ?? []).map((agency) => ({ ...agency, port: portAt(code) })),
)

/**
 * Keeps the order of `agencies`, because `agencyOf` matches the two lists by position. Filtering
 * or sorting one alone would give companies another agency's port and fee.
 */
const added = agencies.map(
  ({ name, contactName, email, since, rating, introduction, port }, index): Company => {
    const { iso3 = '', name: countryName = '', phonecode = '' } = countryOf(port.countryCode) ?? {}
    return {
      id: sampleId('2203850000000000801', index),
      name,
      contactName,
      email,
      rating,
      introduction,
      bizType: 'supplier',
      categories: ['PAPAS'],
      status: 'A',
      logoUrl: badgeOf(name),
      countryCode: port.countryCode,
      countryCode3d: iso3,
      countryName,
      city: port.name,
      address: `${index + 3} Agents' Row`,
      postcode: String(30_000 + index * 17),
      registerDate: `${since}-02-01`,
      phoneDialingCode: phonecode,
      phoneNumber: `7300${String(index).padStart(3, '0')}`,
    }
  },
)
addCompanies(...added)

/**
 * For a company from elsewhere `findIndex` gives -1, and the result is undefined.
 */
const agencyOf = (companyId?: string) => agencies[added.findIndex(({ id }) => id === companyId)]

/** Those at the port, and who is at every port. */
export const agenciesAt = (portId: string) =>
  companies.filter((company) => {
    // An agency from the table appears only at its own port. Other suppliers in the PAPAS category
    // have no port here and appear everywhere.
    const agency = agencyOf(company.id)
    if (agency) return agency.port.portId === portId
    return company.bizType.endsWith('supplier') && company.categories.includes('PAPAS')
  })

const OTHERWISE = 'SGSIN'
/**
 * A port without a tariff takes that of `OTHERWISE`, including its currency and exchange rate.
 */
const costsAt = (portId: string) =>
  costsByPort[ports.find((port) => port.portId === portId)?.portCode ?? ''] ??
  (costsByPort[OTHERWISE] as PortCosts)

export const singaporeDollar = () => ({ rate: costsByPort[OTHERWISE]?.exchangeRate })

/**
 * Ids come from the position in the list, and calls refer to services by them. Add new services at
 * the end, or existing calls will point to others.
 */
export const husbandryServices = data.husbandryServices.map((service, index) => ({
  ...service,
  serviceId: sampleId('1883000000000000001', index),
}))

/**
 * Takes the first row whose limit reaches the length, so the rows must go from short to long.
 * Vessels longer than every limit get 4.
 */
const tugsFor = (length: number) => data.tugs.find(([upTo = 0]) => length <= upTo)?.[1] ?? 4

/** Nobody writes down the tonnage: bulk carriers have about this much for their deadweight. */
function sizeOf({ vesselId, imo }: PortCall) {
  const vessel = vessels.find((one) => one.vessel_id === vesselId || one.imo === imo)
  // A vessel that is not found is taken as 36,000 tonnes deadweight and 180 long, which gives
  // 20,880 gross and 12,240 net.
  const deadweight = vessel?.deadweight ?? 36_000
  return { gt: deadweight * 0.58, nt: deadweight * 0.34, length: vessel?.length ?? 180 }
}

function costOf(line: CostLine, call: PortCall, usualDays: number) {
  const { gt, nt, length } = sizeOf(call)
  // A day begun counts in full: 25 hours make 2 days, and 0 hours still make 1.
  const days = Math.max(1, Math.ceil((call.portStayHours ?? usualDays * 24) / 24))
  const each = line.each === 'day' ? days : line.each === 'tug' ? tugsFor(length) : 1
  // Example: 100 fixed plus 0.01 for each of 20,880 gross tons is 308.80. Over 4 days, with
  // `times` at 1, that is 1,235.20, rounded to 1,235.
  return new Big(line.fixed ?? 0)
    .plus(new Big(line.perGt ?? 0).times(gt))
    .plus(new Big(line.perNt ?? 0).times(nt))
    .plus(new Big(line.perMetre ?? 0).times(length))
    .times(line.times * each)
    .round(0)
    .toNumber()
}

/** So many persons, tonnes or visits, for which the price is. */
function amountOf({ fields = [] }: HusbandryService, key?: string) {
  // Drops text, blanks and zeros. If no number is left, the price is charged once.
  const entered = fields.flatMap(({ fieldInputValue }) => Number(fieldInputValue) || [])
  if (!entered.length) return 1
  // Each person stays each night.
  if (key === 'HOTEL') return entered.reduce((product, one) => product * one)
  // The numbers of all fields are added up, so 600 kg of spares count as 3 shipments. For a hotel
  // they were multiplied above: 2 persons for 3 nights make 6.
  const sum = entered.reduce((total, one) => total + one)
  // By shipments of up to 250 kg.
  return key === 'SPARES' ? Math.ceil(sum / 250) : sum
}

/** What an agency estimates when nobody types it. */
export function usualCosts(call: PortCall, companyId?: string): UsualCosts {
  const { currency: selectedCurrency, exchangeRate, usualDays, lines, husbandry } = costsAt(call.optPort)
  const { feeFactor = 1 } = agencyOf(companyId) ?? {}
  const priced = (local: number) => ({ pdaLocal: local, pdaUsd: toDollars(local, exchangeRate) })
  // `others` prevents charging twice. A line meant for both cargo and bunkering is listed under
  // cargo if the call has both purposes, and under bunkering if that is the only one.
  const linesFor = (purpose: Purpose, others: readonly Purpose[] = []): ExpenseLine[] =>
    call.purposes.includes(purpose)
      ? lines
          .filter(
            ({ purposes }) =>
              purposes.includes(purpose) &&
              !others.some((other) => call.purposes.includes(other) && purposes.includes(other)),
          )
          .map((line) => ({
            expenseId: line.item,
            expenseItem: line.title,
            expenseItemLabel: line.note,
            ...priced(
              Math.round(
                costOf(line, call, usualDays) * (line.item.startsWith('AGENCY_FEE') ? feeFactor : 1),
              ),
            ),
          }))
      : []
  const services = call.husbandryJobInfo?.services ?? []
  // Priced the other way round from the port lines: dollars first, then local currency. A service
  // not in the list keeps its own name and gets no price.
  const looked = services.map((service): ExpenseLine => {
    const known = husbandryServices.find(({ serviceId }) => serviceId === service.serviceId)
    const price = known && husbandry[known.key]
    const isShare = known?.key === 'CASH_TO_MASTER'
    // For cash to the master the price is a percentage of the sum: 10,000 at 1.5 comes to 150.
    const total = new Big(price ?? 0)
      .times(amountOf(service, known?.key))
      .div(isShare ? 100 : 1)
      .round(2)
      .toNumber()
    return {
      expenseId: known?.key,
      expenseItem: known?.serviceName ?? service.serviceName,
      // What has no usual price is not free: the agency names it.
      ...(price !== undefined && { pdaUsd: total, pdaLocal: toLocal(total, exchangeRate) }),
      expenseItemFields: service.fields?.flatMap(({ fieldName, fieldInputValue, fieldUnit: filedUnit }) =>
        fieldInputValue ? [{ fieldName, fieldValue: fieldInputValue, filedUnit }] : [],
      ),
    }
  })
  const { bunkerSupplier = '', bunkerSurveyor = '' } = call.bunkeringOperationsJobInfo ?? {}
  return {
    selectedCurrency,
    exchangeRate,
    cargoOperationsJobInfo: { services: linesFor('CARGO_OPERATIONS') },
    bunkeringOperationsJobInfo: {
      bunkerSupplier,
      bunkerSurveyor,
      services: linesFor('BUNKERING_OPERATIONS', ['CARGO_OPERATIONS']),
    },
    husbandryJobInfo: { services: looked },
  }
}

/**
 * Maps the usual texts to their Chinese. If a text occurs twice, the later entry wins, with
 * `choicesZh` last.
 */
const titles = new Map([
  ...Object.values(costsByPort)
    .flatMap((costs) => costs?.lines ?? [])
    .flatMap(({ title, titleZh, note, noteZh }) => [
      [title, titleZh] as const,
      ...(note && noteZh ? [[note, noteZh] as const] : []),
    ]),
  ...husbandryServices.flatMap(({ serviceName, serviceNameZh, fields }) => [
    [serviceName, serviceNameZh] as const,
    ...fields.map(({ fieldName, fieldNameZh }) => [fieldName, fieldNameZh] as const),
  ]),
  ...Object.entries(data.choicesZh),
])

/**
 * The reverse map needs distinct translations: if two English texts share one, only the later can
 * be read back.
 */
const english = new Map([...titles].map(([title, titleZh]) => [titleZh, title]))

/** Each side names usual lines and services in its own language; the other may have another. */
export const readAs = (language = 'en', text = '') =>
  language === 'zh' ? (titles.get(text) ?? text) : (english.get(text) ?? text)
