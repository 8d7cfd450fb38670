import { getServiceProviderFilter, getServiceSellingFilter } from '@/core/settings/ApiEndpoints'
import * as paths from '@/home/endpoints'
import { companyList, homeLists } from '../home/lists'
import { offer, offeredHit, type Sample, sellersIn, sellingList } from '../home/offered'

const SERVICES: Sample[] = [
  ['Hull cleaning afloat', '水下船体清洗', 6800, 'vessel'],
  ['Main engine overhaul', '主机大修'],
  ['Life raft inspection', '救生筏检验', 420, 'raft'],
  ['Compass adjustment', '罗经校正', 650, 'vessel'],
  ['Launch boat, 12 seats', '交通艇（12座）', 180, 'hour'],
  ['Waste reception', '船舶垃圾接收', 95, 'm³'],
  ['Radar repair on board', '雷达登轮维修'],
  ['Underwater inspection', '水下检验', 2900, 'vessel'],
  ['Fire extinguisher service', '灭火器检修', 18, 'piece'],
  ['Cargo hold cleaning', '货舱清洗', 3400, 'hold'],
  ['Crew transport by van', '船员用车', 140, 'trip'],
  ['Ballast water sampling', '压载水取样'],
]

const sellers = () => sellersIn('MS')
const services = offer('MS', '1873000000000000001', SERVICES, sellers)

export const listsAtHome = homeLists(
  sellingList({
    ...{ id: 2, path: paths.getServiceMore, name: ['Services', '服务'] },
    rows: services,
    filter: { path: getServiceSellingFilter },
  }),
  companyList({
    ...{ id: 3, path: paths.getServiceProvider, name: ['Providers', '服务商'] },
    companies: sellers,
    filter: getServiceProviderFilter,
  }),
)

export const hits = () => services().map((one) => ({ ...offeredHit(one), tag: 'details' }))
