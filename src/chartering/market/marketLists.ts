import { trimHoursMinutesSeconds } from '@/common/dates'
import { CargoApi } from '../api/CargoApi'
import type { PageQuery } from '../api/calls'
import { VesselApi } from '../api/VesselApi'
import type { CargoEnquiry, OpenVessel } from '../records'
import { MarketList, type MarketQuestion } from './MarketList'
import { mixed } from './mixed'
import { cargoOrder, mixedOrder, vesselOrder } from './sortOrders'

/** Vessels may be free from an hour on, as of their arrival: all of the first day counts. */
const getVessels = ({ from, to, ...question }: MarketQuestion, page: PageQuery) =>
  VesselApi.getVesselList({ ...question, openDate: trimHoursMinutesSeconds(from) ?? undefined, page })

const getCargoes = ({ from, to, ...question }: MarketQuestion, page: PageQuery) =>
  CargoApi.getCargoList({ ...question, laycanFrom: from, laycanTo: to, page })

export const openVessels = () => new MarketList<OpenVessel>(vesselOrder(), getVessels, ({ id }) => id)
export const openCargoes = () =>
  new MarketList<CargoEnquiry>(cargoOrder(), getCargoes, ({ enquiryId }) => enquiryId)

export type Posting = CargoEnquiry | OpenVessel
export const isCargo = (posting: Posting): posting is CargoEnquiry => 'enquiryId' in posting

const idOf = (posting: Posting) => (isCargo(posting) ? posting.enquiryId : posting.id)
/** These lists have no filter, whatever sector is chosen elsewhere. */
const whole =
  <Row>(load: (question: MarketQuestion, page: PageQuery) => Row) =>
  (question: MarketQuestion, page: PageQuery) =>
    load({ ...question, vesselType: 'ALL' }, page)

/** Both sides together, the cargoes, and the vessels. */
export const wholeMarket = () => [
  new MarketList<Posting>(mixedOrder(), mixed(whole(getCargoes), whole(getVessels)), idOf),
  new MarketList<Posting>(cargoOrder(), whole(getCargoes), idOf),
  new MarketList<Posting>(vesselOrder(), whole(getVessels), idOf),
]
