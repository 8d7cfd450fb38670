/*
 * Supplies the port agency's part of the home page, a list of agents and a list of their services,
 * and the same services as search hits. Both lists and the hits draw on `agents`, so they agree on
 * who sells.
 */
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { PurposeEnum } from '@/core/settings/codes'
import { companyList, homeLists } from '../home/lists'
import { offer, type Sample, sellersIn, sellingList } from '../home/offered'

/** Under which purpose the application asks for each. */
const { CARGO_OPERATIONS, BUNKERING_OPERATIONS, HUSBANDRY } = PurposeEnum
/**
 * Matched to `AGENCY` by position: “Crew change” is the fourth there and takes the fourth purpose
 * here. A service added or moved there needs the same here, or its hit gets a wrong category or
 * none.
 */
const PURPOSES = [CARGO_OPERATIONS, BUNKERING_OPERATIONS, HUSBANDRY, HUSBANDRY, HUSBANDRY]

/**
 * The last service has neither price nor unit, which the type allows.
 */
const AGENCY: Sample[] = [
  ['Cargo operations', '货物作业', 2800, 'call'],
  ['Bunkering operations', '加油作业', 1200, 'call'],
  ['Husbandry', '船东事务', 950, 'call'],
  ['Crew change', '船员换班', 600, 'call'],
  ['Cash to master', '船长借支'],
]

const agents = () => sellersIn('PA')
/**
 * Gets `agents` as a function, so the companies are looked up when the services are needed and not
 * while modules load.
 */
const services = offer('PA', '1874000000000000001', AGENCY, agents)

export const listsAtHome = homeLists(
  companyList({
    id: 8,
    from: shared.getSupplierLocal,
    name: ['Agents', '代理'],
    companies: agents,
    filter: shared.getPortAgencyLocalProviderFilter,
  }),
  sellingList({
    id: 9,
    from: shared.getSupplierSelling,
    name: ['Services', '服务'],
    rows: services,
    filter: { from: shared.getPortAgencytSellingFilter },
  }),
)

/**
 * Relies on `services()` keeping the order of `AGENCY`, since only the index links a row to its
 * purpose.
 */
export const hits = () =>
  services().map(({ id, name, nameZh }, index) => ({
    dataId: id,
    name,
    nameZh,
    category: PURPOSES[index],
  }))
