import { makeAutoObservable, observable } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { CargoApi, type DealFilter } from '../api/CargoApi'
import { pageAt } from '../api/calls'
import { OfferApi } from '../api/OfferApi'
import type { DealTab } from '../records'
import * as terms from './terms'

type OpenCargoFilter = Omit<Parameters<typeof CargoApi.getOpenCargoList>[0], 'page'>

/** A page that has failed is one without rows. */
const pageIn = async <Data extends object>(call: Promise<Result<Data>>): Promise<Partial<Data>> =>
  (await call).data ?? {}

/** The data of an answer. What went wrong stays in sight for longer than usual. */
const dataOf =
  <Args extends unknown[], Data>(call: (...args: Args) => Promise<Result<Data>>) =>
  async (...args: Args) => {
    const { data, ...answer } = await call(...args)
    if (isDone(answer)) return data
    Toast.fail(answer.errorMessage, Toast.LONG)
  }

/** What is shown of cargoes and offers, and which of them is in front. */
class CurrentCargo {
  cargo: terms.CharterRecord = {}
  listCurTab: DealTab = 'OPEN'
  /** Both count up: whoever watches them loads again. */
  reload = 0
  offerListReload = 0
  modalLiftSubVisible = false

  constructor() {
    makeAutoObservable(this, { cargo: observable.ref }, { autoBind: true })
    forgetAtSignOut(() => this.setCargo({}))
  }

  setCargo(cargo: terms.CharterRecord) {
    this.cargo = cargo
  }

  reloadOfferList() {
    this.offerListReload++
  }

  changeListCurTab(tab: DealTab) {
    this.listCurTab = tab
    this.reload++
  }

  changeModalLiftSubVisible(isVisible: boolean) {
    this.modalLiftSubVisible = isVisible
  }

  getDailyHire(record = this.cargo) {
    return terms.getDailyHire(record)
  }
}

/** `loaded`: how many rows the list has. */
const lists = {
  getMyCagoList: (loaded: number, tag: DealTab, filter: DealFilter = {}) =>
    pageIn(CargoApi.getMyCargoList({ page: pageAt(loaded), tag, ...filter })),
  getMyOrderList: (loaded: number, tag: DealTab, filter: DealFilter = {}) =>
    pageIn(OfferApi.getMyOrderList({ page: pageAt(loaded), tag, ...filter })),
  getOpenCargoList: (loaded: number, filter: OpenCargoFilter) =>
    pageIn(CargoApi.getOpenCargoList({ page: pageAt(loaded), ...filter })),
}

const requests = {
  cargoListCount: dataOf(CargoApi.cargoListCount),
  cargoList: dataOf(CargoApi.cargoList),
  enquiryDetails: dataOf(CargoApi.enquiryDetails),
  invitedVesselList: dataOf(CargoApi.invitedVesselList),
  offerRecapSendAction: dataOf(OfferApi.uploadRecap),
  liftSubAction: dataOf(OfferApi.liftSubAction),
  offerList: dataOf(CargoApi.offerList),
  offerListByEnquiryId: dataOf(CargoApi.offerListByEnquiryId),
  offerDetail: dataOf(CargoApi.offerDetail),
  offerDetailByOfferId: dataOf(CargoApi.offerDetailByOfferId),
  rejectOfferAction: dataOf(CargoApi.rejectOfferAction),
  closeCargoAction: dataOf(CargoApi.closeCargoAction),
}

const { getDailyHire: _, isCancelledType, ...texts } = terms

/** Cargoes and offers under the names of designs: their texts, their lists and their steps. */
export const CharteringCargoStore = Object.assign(new CurrentCargo(), texts, lists, requests, {
  isCancalledType: isCancelledType,
})
