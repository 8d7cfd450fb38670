/*
 * Loads the data behind the calculator in a chain: the countries, then the ports of one country,
 * then the fields of one port. Each step selects the first entry it receives, so opening the
 * screen leads to a ready form without a tap. The steps share one loading flag and one failure,
 * whose retry repeats just the step that failed. Replies to choices that have since been replaced
 * are dropped. The store also searches vessels and sends the finished form, passing the costs on
 * to the result screen.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { ShowMessage } from '@/core/feedback/alerts'
import { getLanguage } from '@/core/language/language'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { PortCostApi } from './PortCostApi'
import { PortCostCurrencyStore } from './PortCostCurrencyStore'
import { type PortCostField, type PortCostFields, parseFields } from './portCostFields'

export interface PortCostCountry {
  name: string
  code: string
}

export interface PortCostPort {
  name: string
}

/** Its particulars have the names of the form's fields. */
export interface PortCostVessel {
  name: string
  imo: string
  [particular: string]: string | number | undefined
}

export interface CostItem {
  fieldName: string
  /** US dollars; as text to show on the page of the result. */
  value: number | string
  comment?: string
}

export const TOTAL = 'Grand Total'
/**
 * Shared by all resets, so it must be replaced and not filled in place.
 */
const NO_FIELDS: PortCostFields = { fixedData: [], formData: [] }

/** Without a name, nobody can choose it. */
const byName = <Row extends { name: string }>(rows: Row[]) =>
  rows.filter(({ name }) => name).sort((one, other) => one.name.localeCompare(other.name, getLanguage()))

/** The countries, ports and fields of the calculator: a choice loads what depends on it. */
export class PortCostCalculatorStore {
  countryList: PortCostCountry[] = []
  portList: PortCostPort[] = []
  selectedCountry?: PortCostCountry = undefined
  selectedPort?: PortCostPort = undefined
  fields = NO_FIELDS
  isLoading = false
  /** What did not come, and how it is loaded again. */
  failure?: { message: string; retry(): Promise<void> } = undefined

  /**
   * A wrapped call answers undefined once a newer one has overtaken it or it was cancelled. Ports,
   * fields and vessels have separate wrappers, so a vessel search does not drop a pending load of
   * fields.
   */
  private askPorts = latest(PortCostApi.portListInCountry)
  private askFields = latest(PortCostApi.field<PortCostField>)
  private askVessels = latest(PortCostApi.searchVessel<PortCostVessel>)

  constructor() {
    // The wrappers are excluded because MobX would turn them into actions, new functions without
    // the cancel method. Being private, they must be named in the type argument.
    makeAutoObservable<this, 'askPorts' | 'askFields' | 'askVessels'>(
      this,
      {
        countryList: observable.ref,
        portList: observable.ref,
        selectedCountry: observable.ref,
        selectedPort: observable.ref,
        fields: observable.ref,
        failure: observable.ref,
        askPorts: false,
        askFields: false,
        askVessels: false,
      },
      { autoBind: true },
    )
  }

  private begin() {
    // Clearing the failure here removes the error view as soon as a retry or a new choice starts.
    this.isLoading = true
    this.failure = undefined
  }

  private fail(textKey: string, retry: () => Promise<void>) {
    this.isLoading = false
    this.failure = { message: translate(textKey), retry }
  }

  async getCountryList(): Promise<void> {
    this.begin()
    const answer = await PortCostApi.allCountry()
    // A failed request arrives as an answer and not as an exception, so the code must be tested
    // before the data.
    if (!isDone(answer) || !Array.isArray(answer.data))
      return this.fail('lang_PDA_Alert_country_port_fail', this.getCountryList)
    const countries = answer.data.map(({ country, countryFullName }) => ({
      name: countryFullName,
      code: country,
    }))
    // After an await the code no longer runs inside the method's action, so these writes need one
    // of their own. The fail method is an action itself and can be called directly.
    runInAction(() => {
      this.countryList = byName(countries)
      this.isLoading = false
    })
    // The first is first by name in the current language. An empty list ends the chain here with
    // loading already off.
    if (this.countryList[0]) await this.selectCountry(this.countryList[0])
  }

  async selectCountry(country: PortCostCountry): Promise<void> {
    this.begin()
    // Fields of the port before would belong to no port.
    this.askFields.cancel()
    this.selectedCountry = country
    this.selectedPort = undefined
    this.portList = []
    // Emptied before the request goes out, so the fields of the old port cannot be filled in under
    // the new country.
    this.fields = NO_FIELDS
    // The currencies are not awaited: they report their own failures and must not hold up the
    // ports.
    void PortCostCurrencyStore.getCurrency(country.code)
    void PortCostCurrencyStore.getAllCurrencies()
    const answer = await this.askPorts(country.code)
    // A newer choice has taken over and now owns the loading flag, so nothing may be touched here.
    if (!answer) return
    const { data } = answer
    // The retry keeps the country of this call, so it asks for the same ports again.
    if (!isDone(answer) || !Array.isArray(data))
      return this.fail('lang_PDA_Alert_request_port_fail', () => this.selectCountry(country))
    runInAction(() => {
      this.portList = byName(data.map(({ port }) => ({ name: port })))
      this.isLoading = false
    })
    if (this.portList[0]) await this.selectPort(this.portList[0])
  }

  async selectPort(port: PortCostPort): Promise<void> {
    this.begin()
    this.selectedPort = port
    this.fields = NO_FIELDS
    const answer = await this.askFields(this.selectedCountry?.code ?? '', port.name)
    if (!answer) return
    // Gives false for a failed request and undefined for an unreadable description; both end in
    // the same failure with a retry.
    const fields = isDone(answer) && readFields(answer.data)
    if (!fields) return this.fail('lang_PDA_Alert_request_field_fail', () => this.selectPort(port))
    runInAction(() => {
      this.fields = fields
      this.isLoading = false
    })
  }

  /** Answers nothing when a newer search has overtaken this one, or when it failed. */
  async searchVessel(name: string) {
    const answer = await this.askVessels({ name })
    const vessels = answer?.data?.data
    // Adds the line shown in the picker, for example "Aurora (IMO: 9000001)".
    return vessels?.map((vessel) => ({ ...vessel, display: `${vessel.name} (IMO: ${vessel.imo})` }))
  }

  async calculate(form: object, navigation: Pick<ScreenNavigation, 'navigate' | 'isFocused'>) {
    const answer = await PortCostApi.calculate<CostItem & { label?: string }>(form)
    // Whoever has left the form meanwhile does not want its result.
    if (!navigation.isFocused()) return
    const items = Array.isArray(answer.data) ? answer.data : []
    // A refusal can still carry items. The label of the first then completes the message about
    // what to fill in; without one the general message is shown.
    if (!isDone(answer) || items.length === 0) {
      const label = items[0]?.label
      return ShowMessage(
        label
          ? translate('lang_PDA_Alert_please_fill_in') + label
          : translate('lang_PDA_Alert_calculate_failed'),
      )
    }
    // If several rows bear this name, the last one counts. The row also stays in the result, as
    // formatted text, while total is passed as a parsed value.
    const total = items.findLast(({ fieldName }) => fieldName === TOTAL)
    navigation.navigate('portEstimationScreen', {
      total: MyParseFloat(total?.value),
      result: items.map((item) => ({ ...item, value: formatCurrency(MyParseFloat(item.value)) })),
    })
  }
}

/** A description that cannot be read counts as none. */
function readFields(data?: PortCostField[]) {
  try {
    // Undefined data passes straight through, so a reply without a description fails just like one
    // that cannot be parsed.
    return data && parseFields(data)
  } catch {
    return undefined
  }
}
