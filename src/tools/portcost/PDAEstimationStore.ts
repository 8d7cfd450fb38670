/*
 * Keeps what the user enters for a quick port cost estimate, together with the estimate loaded for
 * it. Edits pass through one private method that writes the fields and drops the old estimate, so
 * a shown figure matches the form it was asked for. Submitting runs the check first and asks the
 * service only if it passes. The same choices can also be recast as the arguments of the
 * PDARequestScreen route. One instance is shared by whatever imports the module, which is why its
 * values outlive a screen.
 */
import { makeAutoObservable, observable } from 'mobx'
import { isNumber } from '@/common/numbers'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { PickedVessel } from '@/components/named/VesselNameField'
import { Loaded } from '@/components/page/Loaded'
import type { Port } from '@/components/select/PortPickerModal'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import type { RouteArguments } from '@/core/navigation/AppRoutes'
import { keepForOwner } from '@/core/user/userData'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'

interface PDAVessel extends PickedVessel {
  vesselType?: string
  shipType?: string
  /** Its deadweight. */
  volume?: number
}

/** In US dollars; the stay in days. */
interface PortCostEstimate {
  totalCost: number
  pilotage?: number
  towage?: number
  portStay?: number
}

/**
 * The keys are built here, so a search for a full key such as HM_tools_pda_option_purpose_loading
 * will not find it. The cast is needed because map yields string[], which does not promise three
 * entries.
 */
const [loading, discharging, bunkering] = ['loading', 'discharging', 'bunkering'].map(
  (purpose) => `HM_tools_pda_option_purpose_${purpose}`,
) as [string, string, string]

/**
 * The property names are what the form stores and sends, and the call getter searches them for
 * words, so renaming one changes both. The arrays hold only translation keys, joined with "+" for
 * the label.
 */
const PURPOSES = {
  Loading: [loading],
  Discharging: [discharging],
  Bunkering: [bunkering],
  'Loading+Discharging': [loading, discharging],
  'Loading+Bunkering': [loading, bunkering],
  'Discharging+Bunkering': [discharging, bunkering],
}

/** Why a vessel calls, in the current language. */
export const getPDAToolsPurposeArray = () =>
  Object.entries(PURPOSES).map(([value, texts]) => ({ value, label: texts.map(translate).join('+') }))

/** The estimate of a port call by the few things that are known early. What was entered stays for the next visit. */
class EstimationStore {
  selectedPort: Partial<Port> = {}
  selectedVessel: Partial<PDAVessel> = {}
  vesselType = ''
  dwt = ''
  purpose = ''
  /** The type is that of the chosen vessel. */
  disabledSelected = false
  readonly check = new Check(() => this.findFault())
  readonly estimate = new Loaded(BasicDataApi.apiPortV2Calculate<PortCostEstimate>)

  constructor() {
    // With observable.ref only the replacement of the port or vessel is noticed, so assign a new
    // object rather than changing one in place.
    makeAutoObservable(
      this,
      { selectedPort: observable.ref, selectedVessel: observable.ref },
      { autoBind: true },
    )
  }

  /** An estimate is one for what stands in the form. */
  private change(changes: Partial<Pick<this, 'selectedPort' | 'vesselType' | 'dwt' | 'purpose'>>) {
    // Runs as one MobX action, so observers see the new fields and the cleared estimate together.
    Object.assign(this, changes)
    this.estimate.clear()
  }

  onPortSelect(port: Port) {
    this.change({ selectedPort: port })
  }

  setSelectedVessel(vessel: PDAVessel) {
    this.selectedVessel = vessel
    if (vessel.vesselType) this.disabledSelected = true
    // Spreading undefined or 0 adds nothing, so a vessel without a volume leaves the typed
    // deadweight alone, while 50000 becomes '50000'. The call is made even with no changes,
    // because a different vessel must still drop the estimate.
    this.change({
      ...(vessel.vesselType && { vesselType: vessel.shipType }),
      ...(vessel.volume && { dwt: String(vessel.volume) }),
    })
  }

  setVesselType(type: string) {
    this.change({ vesselType: type })
  }

  setDwt(dwt: string) {
    this.change({ dwt })
  }

  setPurpose(purpose: string) {
    this.change({ purpose })
  }

  clearRequestForm() {
    this.check.told = undefined
    this.selectedVessel = {}
    this.disabledSelected = false
    this.change({ selectedPort: {}, vesselType: '', dwt: '', purpose: '' })
  }

  get isValid() {
    // Looks only for gaps. A deadweight that is filled in but not numeric passes here and is
    // caught by findFault on submitting.
    return !this.findMissing()
  }

  private findMissing(): Fault | undefined {
    // The order of these tests decides which gap is reported first when several fields are empty.
    if (!this.selectedPort.id) return missing('port', 'lang_Port')
    if (!this.selectedVessel.vesselName) return missing('vessel', 'lang_Vessel_Name')
    if (!this.vesselType) return missing('vesselType', 'lang_Vessel_Type')
    if (!this.dwt) return missing('dwt', 'lang_DWT')
    if (!this.purpose) return missing('purpose', 'HM_tools_pda_label_purpose')
  }

  private findFault(): Fault | undefined {
    const lack = this.findMissing()
    // When nothing is lacking and the deadweight is a number, lack is undefined, which stands for
    // no fault.
    if (lack || isNumber(this.dwt)) return lack
    return { at: 'dwt', message: phrase(translate('lang_DWT'), translate('CH_should_be_number')) }
  }

  /** The same call, as agencies are asked about it. */
  get call(): RouteArguments<'PDARequestScreen'>[0] {
    // The words are found by substring: 'Loading+Bunkering' gives operations ['LOADING'] and
    // purposes ['CARGO_OPERATIONS', 'BUNKERING_OPERATIONS'], while 'Bunkering' alone gives no
    // operations and so no cargo purpose.
    const { purpose, selectedVessel } = this
    const { vesselId = '', vesselName = '', imo, mmsi } = selectedVessel
    const { portId = '', name = '', display = '' } = this.selectedPort
    const operations = [
      ...(purpose.includes('Loading') ? (['LOADING'] as const) : []),
      ...(purpose.includes('Discharging') ? (['DISCHARGING'] as const) : []),
    ]
    return {
      port: { portId, name, display },
      vessel: { vesselId, vesselName, imo, mmsi },
      operations,
      purposes: [
        ...(operations.length > 0 ? (['CARGO_OPERATIONS'] as const) : []),
        ...(purpose.includes('Bunkering') ? (['BUNKERING_OPERATIONS'] as const) : []),
      ],
    }
  }

  getForm() {
    const { selectedPort, vesselType, dwt, purpose } = this
    // The estimate takes the port's id, whereas the call getter passes on its portId; the two are
    // separate properties of the port.
    return { portId: selectedPort.id, vesselType, dwt, purpose }
  }

  validate() {
    return this.check.passes()
  }

  async submit() {
    if (this.validate()) await this.estimate.load(this.getForm())
  }
}

export const PDAEstimationStore = new EstimationStore()

// The method can be handed over bare because autoBind ties it to the store.
keepForOwner(PDAEstimationStore.clearRequestForm)
