/*
 * Keeps a short form for each sector and charter type, checks the current one and sends it off as
 * a match query. `tab` and `curForm` together pick the form, the labels, the required fields and
 * the shape of the query. A match runs from `onMatch` through `faultOf` and `queryFor` to
 * `matchVessel`, which stores the query before it is sent and opens the results if there are any.
 * Apart from that, the store looks up cargo names for the input and can hold a match back until
 * `shouldGoMatch` is called. All that was entered is dropped at sign-out.
 */
import dayjs from 'dayjs'
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { once } from '@/common/once'
import { VESSEL_TYPES, VesselType } from '@/common/VesselTypes'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { CargoApi, type MatchQuery } from '../api/CargoApi'
import { getShipType, SHIP_TYPES_EN } from '../common/shipTypes'
import { staying } from '../common/staying'
import type { CharteringType } from '../records'
import { hasMatched } from './invitation'
import { keyOf } from './PostCargoFormStore'

/**
 * Only the id counts for the comparison of ports and for the query.
 */
interface QuickPort {
  id?: string
  name?: string
}

/** A cargo, or a vessel to be hired, in the words of one sector. */
export interface QuickForm {
  /**
   * The value that is sent; `shipTypeName` is its label from `getShipType` and stays out of the
   * query.
   */
  shipType: string
  shipTypeName: string
  cargoName?: string
  volume?: string
  volumeFrom?: string
  volumeTo?: string
  volumeUnit?: string
  stowageFactor?: string
  density?: string
  loadingPort?: QuickPort
  dischargingPort?: QuickPort
  deliveryPort?: QuickPort
  laycanFrom?: number
  laycanTo?: number
  duration?: string
  durationUnit?: string
  remark?: string
}

type Field = keyof QuickForm

/**
 * The place in this list is the sector, as in `VESSEL_TYPES`. Its length is also the limit in
 * `changeTab`: sectors from 4 on have no voyage form.
 */
const VOYAGES = ['drybulkForm', 'tankForm', 'chemicalForm', 'gasForm'] as const
/**
 * In the order of the sectors too, with all six of them.
 */
const HIRES = [
  ...(['tcDryBulkForm', 'tcTankerForm', 'tcChemicalForm'] as const),
  ...(['tcGas', 'tcContainer', 'tcYacht'] as const),
]
type FormName = (typeof VOYAGES | typeof HIRES)[number]
const NAMES = ['drybulkCargoNames', 'tankerCargoNames', 'chemicalCargoNames', 'gasCargoNames'] as const
type NamesList = (typeof NAMES)[number]

/**
 * Translation keys for the messages of `faultOf`. A field that becomes required or is checked as a
 * figure needs an entry here, or its message has no name in it.
 */
const LABELS: Partial<Record<Field, string>> = {
  shipType: 'CH_shipType',
  cargoName: 'CH_addcargo_details_cargoname',
  volume: 'CH_volume',
  volumeFrom: 'CH_Volume_From',
  volumeTo: 'CH_Volume_To',
  loadingPort: 'CH_financing_application_loadingp',
  dischargingPort: 'CH_dischargingport',
  deliveryPort: 'CH_deliveryPort',
  laycanFrom: 'CH_Laycan_From',
  laycanTo: 'CH_Laycan_To',
  duration: 'CH_duration',
  durationUnit: 'CH_duration_unit',
}
const HIRE_LABELS: typeof LABELS = {
  ...LABELS,
  laycanFrom: 'CH_deliveryLaycanFrom',
  laycanTo: 'CH_deliveryLaycanTo',
}

/**
 * The order decides which missing field is named first, as only one is reported at a time.
 */
const HIRE_NEEDS: Field[] = ['duration', 'durationUnit', 'laycanFrom', 'laycanTo', 'deliveryPort']
const VOYAGE_NEEDS: Field[] = [
  ...(['cargoName', 'volume', 'shipType', 'loadingPort', 'dischargingPort'] as const),
  ...(['laycanFrom', 'laycanTo'] as const),
]

const A_DAY = 86_400_000
/**
 * Accepts digits and points, so "1.5" passes and "1,5" does not. An absent or empty text passes as
 * well, since `needs` deals with what is missing.
 */
const isFigure = (text?: string) => /^[\d.]*$/.test(text ?? '')
/**
 * Without a time dayjs takes the present moment. `queryFor` does not come to that, as both laycan
 * days have been checked by then.
 */
const startOfDay = (time?: number) => dayjs(time).startOf('day').valueOf()

/**
 * Presets the first ship type of the sector. If there is none the value is empty, and `faultOf`
 * then reports the ship type as missing.
 */
const firstForm = (sector: number): QuickForm => {
  const { value = '' } = SHIP_TYPES_EN[sector]?.[0] ?? {}
  return { shipType: value, shipTypeName: getShipType(value) }
}
const firstHire = (sector: number): QuickForm => ({ ...firstForm(sector), durationUnit: 'Years' })

/** A cargo or a vessel for hire is described in a few words, each sector in a form of its own, and matched at once. */
export class MatchFormStore {
  /** 1: a vessel is hired. */
  tab = 0
  /** The sector, by its place in `VESSEL_TYPES`. */
  curForm = 0

  drybulkForm = firstForm(0)
  tankForm = firstForm(1)
  chemicalForm = firstForm(2)
  gasForm = firstForm(3)
  tcDryBulkForm = firstHire(0)
  tcTankerForm = firstHire(1)
  tcChemicalForm = firstHire(2)
  tcGas = firstHire(3)
  tcContainer = firstHire(4)
  tcYacht = firstHire(5)

  drybulkCargoNames: string[] = []
  tankerCargoNames: string[] = []
  chemicalCargoNames: string[] = []
  gasCargoNames: string[] = []
  shouldShowList = false
  /** A match waits until its user is back from a detour. */
  goToMatch = false
  matchParams?: MatchQuery = undefined
  /**
   * Shared by all sectors, so a search in one takes the place of a search in another.
   */
  private readonly findNames = latest(CargoApi.searchCargoName)

  constructor() {
    // The query is replaced as a whole and never changed inside, so a reference is enough to
    // observe. `autoBind` lets methods be handed over as plain callbacks.
    makeAutoObservable<this, 'findNames'>(
      this,
      { matchParams: observable.ref, findNames: false },
      { autoBind: true },
    )
    // Has to follow `makeAutoObservable`, which binds `forget`; before that it would lose its
    // `this`.
    forgetAtSignOut(this.forget)
  }

  private get isHire() {
    return this.tab === 1
  }

  private get type(): CharteringType {
    return this.isHire ? 'TC' : 'VC'
  }

  /** Some sectors know no voyages. */
  changeTab(tab: number) {
    this.tab = tab
    // Coming from a hired yacht, sector 5, the voyage tab starts at 0, dry bulk. What was typed
    // for the yacht stays in its own form.
    if (!this.isHire && this.curForm >= VOYAGES.length) this.curForm = 0
  }

  changeCurForm(sector: number) {
    this.curForm = sector
  }

  onTimeCharterTabChange({ i }: { i: number }) {
    this.changeCurForm(i)
  }

  setFormData<Name extends Field>(form: FormName, field: Name, value: QuickForm[Name]) {
    // The change is tried on a copy first. If both ports would have the same id, the user is told
    // and the form keeps its former value; ports without an id are not compared.
    const ports = { ...this[form], [field]: value }
    if (ports.loadingPort?.id && ports.loadingPort.id === ports.dischargingPort?.id)
      return Toast.info(translate('CH_loadingDischargingPortNotSame'))
    Object.assign(this[form], { [field]: value })
  }

  /**
   * Puts new objects in place of the forms, so a reference kept from before no longer belongs to
   * the store. The index of each name serves as its sector.
   */
  clearFormData() {
    VOYAGES.forEach((name, sector) => {
      this[name] = firstForm(sector)
    })
    HIRES.forEach((name, sector) => {
      this[name] = firstHire(sector)
    })
  }

  /** Also what was asked for, and a match that still waits. */
  private forget() {
    this.clearFormData()
    this.goToMatch = false
    this.matchParams = undefined
    // Cancelled before the lists are emptied, so that a search under way does not fill them again.
    this.findNames.cancel()
    for (const list of NAMES) this[list] = []
    this.hideList()
  }

  getForm(): QuickForm {
    const name = (this.isHire ? HIRES : VOYAGES)[this.curForm] ?? 'drybulkForm'
    // A copy, so that edits made while a match is running do not reach the form being sent.
    return { ...this[name] }
  }

  showListIfHasData(list: NamesList) {
    if (this[list].length > 0) this.shouldShowList = true
  }

  hideList() {
    this.shouldShowList = false
  }

  async searchCargoName(text: string, vesselType: string, list: NamesList) {
    // An emptied input ends the search, clears the names and hides the list, without a request.
    if (!text) {
      this.findNames.cancel()
      this[list] = []
      return this.hideList()
    }
    const found = await this.findNames(text, vesselType)
    // No result leaves the names as they are; a failed one shows its message and leaves them too.
    if (!found) return
    if (!isDone(found)) return Toast.fail(found.errorMessage)
    // After an `await` the code is no longer inside the action, so the change needs one of its
    // own.
    runInAction(() => {
      this[list] = (found.data ?? []).map(({ cargoName }) => cargoName)
    })
  }

  setGoToMatch(isWanted: boolean) {
    this.goToMatch = isWanted
  }

  shouldGoMatch() {
    if (!this.goToMatch) return
    // Reset before the match starts, so that a second call does not start it again.
    this.goToMatch = false
    void this.onMatch()
  }

  /**
   * Sends nothing while the form has a fault, and shows just the first one.
   */
  onMatch = once(async () => {
    const form = this.getForm()
    const fault = this.faultOf(form)
    if (fault) return Toast.info(fault)
    await this.matchVessel(this.queryFor(form))
  })

  async matchVessel(query: MatchQuery) {
    // Stored first, because `getVessels` takes the query from there and not as an argument.
    this.matchParams = query
    const { vesselType } = query
    // Taken before the request, to tell afterwards whether the user is still here. Someone who has
    // moved on is not pulled to the results.
    const isHere = staying()
    if (hasMatched(await this.getVessels()) && isHere())
      NavigationService.navigate('MatchedVesselsScreen', { vesselType })
  }

  private getVessels() {
    return CargoApi.matchVessel(this.matchParams as MatchQuery)
  }

  /**
   * Containers are hired by a range of volumes, the other sectors by a single volume. Voyages have
   * one fixed list.
   */
  private get needs(): Field[] {
    if (!this.isHire) return VOYAGE_NEEDS
    const isContainer = VESSEL_TYPES[this.curForm] === VesselType.CONTAINER
    return [
      'shipType',
      ...(isContainer ? (['volumeFrom', 'volumeTo'] as const) : (['volume'] as const)),
      ...HIRE_NEEDS,
    ]
  }

  /**
   * Returns the text of the first fault, or undefined for a form that may be sent. What is missing
   * comes first, so the later steps can count on both laycan days.
   */
  private faultOf(form: QuickForm) {
    const labels = this.isHire ? HIRE_LABELS : LABELS
    const labelOf = (field: Field) => translate(labels[field] ?? '')
    const between = (one: Field, key: string, other: Field) =>
      phrase(labelOf(one), translate(key), labelOf(other))

    const missing = this.needs.find((field) => !form[field])
    if (missing) return phrase(labelOf(missing), translate('CH_can_not_be_null'))
    const figures = [...(this.isHire ? (['duration'] as const) : []), 'volumeFrom', 'volumeTo'] as const
    const wrong = figures.find((field) => !isFigure(form[field]))
    if (wrong) return labelOf(wrong) + translate('CH_Number_Error')
    // Equal ends pass: 3000 to 3000 is fine, 5000 to 3000 is not. In forms without a range both
    // sides are NaN, the comparison is false and the step has no effect.
    if (Number(form.volumeFrom) > Number(form.volumeTo))
      return between('volumeFrom', 'CH_not_more_than', 'volumeTo')
    // Compares the times as picked, before `queryFor` cuts them to whole days. From 23:00 to 22:59
    // on the next day is less than 86,400,000 ms and is refused, although the dates differ.
    if (Number(form.laycanTo) - Number(form.laycanFrom) < A_DAY)
      return between('laycanTo', 'CH_shouldMoreThan', 'laycanFrom')
  }

  private queryFor(form: QuickForm): MatchQuery {
    const vesselType = VESSEL_TYPES[this.curForm] ?? VesselType.DRY_BULK
    const { shipType, remark, volume } = form
    const common = {
      shipType,
      remark,
      laycanFrom: startOfDay(form.laycanFrom),
      laycanTo: startOfDay(form.laycanTo),
    }
    const size =
      vesselType === VesselType.CONTAINER
        ? { volumeFrom: form.volumeFrom, volumeTo: form.volumeTo }
        : { volume }
    const hire = {
      duration: form.duration,
      durationUnit: form.durationUnit,
      deliveryPortId: form.deliveryPort?.id ?? '',
    }
    // Dry bulk is described by its stowage factor, the other sectors by density; the unused one is
    // left out even if it was filled in.
    const voyage = {
      cargoName: form.cargoName,
      loadingPortId: form.loadingPort?.id ?? '',
      dischargingPortId: form.dischargingPort?.id ?? '',
      ...(vesselType === VesselType.DRY_BULK
        ? { stowageFactor: form.stowageFactor }
        : { density: form.density }),
    }
    // The details go under a key that depends on the sector, such as `drybulkInfo` or
    // `containerInfo`. Just the first page is asked for, with up to 100 entries.
    return {
      charteringType: this.type,
      vesselType,
      [keyOf(vesselType)]: { ...common, ...size, ...(this.isHire ? hire : voyage) },
      page: { pageNo: 1, pageSize: 100 },
    }
  }
}
